import { ActivityIndicator, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { t } from '../../i18n';
import { Pressable } from '../../platform/Pressable';
import { lightTheme as theme } from '../../theme/palettes';
import { GUTTER, ofHeight } from '../../theme/sizes';
import { BodyText_13 } from '../../theme/text';
import { KorPlaceSearchBox } from '../forms/KorPlaceSearchBox';
import { Icon } from '../Icon';

const pin: number = require('../../../assets/images/find-a-stores/ic-mirel-stores.png');

interface Props {
  title: string;
  placeholder: string;
  /** Gets the id by which the map service knows the place. */
  onChoose: (placeId: string) => void;
  /** The page shows what is near the shopper. */
  isNearShopper: boolean;
  isLocating: boolean;
  onLocate: () => void;
  style?: StyleProp<ViewStyle>;
}

const TITLE = ofHeight(3.3);
const BOX = ofHeight(7);
/** The room that the page below leaves to it. */
export const SEARCH_HEIGHT = TITLE + BOX;

/** Looks around a place that the shopper names, or where they are. Its suggestions stand above the page. */
export function KorLocationSearch({
  title,
  placeholder,
  onChoose,
  isNearShopper,
  isLocating,
  onLocate,
  style,
}: Props) {
  const colour = isNearShopper ? theme.btn_text : theme.btn_bg;
  return (
    <View testID="brsd_korlocationsearch_component" style={[styles.whole, style]}>
      <BodyText_13 numberOfLines={1} style={styles.title}>
        {title}
      </BodyText_13>
      <KorPlaceSearchBox label={title} placeholder={placeholder} onChoose={onChoose} style={styles.box} />
      <Pressable
        role="button"
        aria-label={t('select_my_location')}
        aria-pressed={isNearShopper}
        aria-busy={isLocating}
        onPress={isLocating ? undefined : onLocate}
        style={[styles.button, isNearShopper && styles.active]}
      >
        {isLocating ? (
          <ActivityIndicator aria-hidden color={colour} />
        ) : (
          <Icon source={pin} color={colour} style={styles.pin} />
        )}
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  whole: { position: 'absolute', top: 0, start: GUTTER, end: GUTTER, pointerEvents: 'box-none' },
  title: { height: TITLE, color: theme.primary },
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
