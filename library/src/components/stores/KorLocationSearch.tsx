import { useReducer } from 'react';
import { ActivityIndicator, type StyleProp, View, type ViewStyle } from 'react-native';
import pinIcon from '../../../assets/images/find-a-stores/ic-mirel-stores.png';
import { t } from '../../i18n';
import { Pressable } from '../../platform/Pressable';
import { lightTheme as theme } from '../../theme/palettes';
import { GUTTER, ofHeight } from '../../theme/sizes';
import { styleSet } from '../../theme/styleSets';
import { BodyText_13 } from '../../theme/text';
import { KorPlaceSearchBox } from '../forms/KorPlaceSearchBox';
import { Icon } from '../Icon';

interface Props {
  title: string;
  placeholder: string;
  /** Called with the map service's id of the place. */
  onChoose: (placeId: string) => void;
  onUnmatched?: (text?: string) => void;
  /** The stores near the shopper are shown. */
  isNearShopper: boolean;
  isLocating: boolean;
  onLocate: () => void;
  style?: StyleProp<ViewStyle>;
}

const TITLE = ofHeight(4.5);
const BOX = ofHeight(7);
/** The search lies over the page, which has to leave this height free. */
export const SEARCH_HEIGHT = TITLE + BOX;

/** Searches stores around a place or around the shopper. Its suggestions cover the page below. */
export function KorLocationSearch({
  title,
  placeholder,
  onChoose,
  onUnmatched,
  isNearShopper,
  isLocating,
  onLocate,
  style,
}: Props) {
  const [box, clearBox] = useReducer((count: number) => count + 1, 0);
  function locate() {
    clearBox();
    onLocate();
  }
  const colour = isNearShopper ? theme.btn_text : theme.btn_bg;
  return (
    <View testID="brsd_korlocationsearch_component" style={[styles.whole, style]}>
      <BodyText_13 testID="brsd_korlocationsearch_header" numberOfLines={1} style={styles.title}>
        {title}
      </BodyText_13>
      <KorPlaceSearchBox
        key={box}
        label={title}
        placeholder={placeholder}
        onChoose={onChoose}
        onUnmatched={onUnmatched}
        style={styles.box}
      />
      <Pressable
        role="button"
        aria-label={t('select_my_location')}
        aria-pressed={isNearShopper}
        aria-busy={isLocating}
        onPress={isLocating ? undefined : locate}
        style={[styles.button, isNearShopper && styles.active]}
      >
        {isLocating ? (
          <ActivityIndicator aria-hidden color={colour} />
        ) : (
          <Icon testID="brsd_find_store_locationIcon" source={pinIcon} color={colour} style={styles.pin} />
        )}
      </Pressable>
    </View>
  );
}

const styles = styleSet('KorLocationStyles', {
  whole: { position: 'absolute', top: 0, start: GUTTER, end: GUTTER, pointerEvents: 'box-none' },
  title: { height: TITLE, paddingTop: ofHeight(1.2), color: theme.primary },
  box: { top: TITLE, start: 0, end: BOX + 8 },
  button: {
    position: 'absolute',
    top: TITLE,
    end: 0,
    width: BOX,
    height: BOX,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: theme.btn_border,
    backgroundColor: theme.white,
  },
  active: { backgroundColor: theme.btn_bg },
  pin: { width: 24, height: 24 },
});
