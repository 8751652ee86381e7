import { StyleSheet, View } from 'react-native';
import searchIcon from '../../../assets/images/search/search-light.png';
import { t } from '../../i18n';
import { Pressable } from '../../platform/Pressable';
import { lightTheme as theme } from '../../theme/palettes';
import { GUTTER } from '../../theme/sizes';
import { BodyText_13, BodyText_14 } from '../../theme/text';
import { Icon } from '../Icon';

interface Props {
  lable: string;
  onPress: () => void;
  searchSource?: number;
  /** Adds a cancel button. */
  onCancel?: () => void;
}

/** A button that looks like a search field. On the results page it shows the search text. */
export function KorSearchInput({ lable, onPress, searchSource = searchIcon, onCancel }: Props) {
  return (
    <View style={styles.row}>
      <Pressable testID="brsd_searchinput_touchable" role="button" onPress={onPress} style={styles.field}>
        <Icon testID="brsd_searchIcon" source={searchSource} style={styles.icon} />
        <BodyText_13 testID="brsd_searchTextinput" numberOfLines={1} style={styles.text}>
          {lable}
        </BodyText_13>
      </Pressable>
      {onCancel && (
        <Pressable testID="brsd_Cancelview" role="button" hitSlop={8} onPress={onCancel}>
          <BodyText_14 testID="brsd_CancelText" style={styles.text}>
            {t('cancel')}
          </BodyText_14>
        </Pressable>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, marginHorizontal: GUTTER },
  field: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    height: 44,
    paddingHorizontal: 14,
    borderRadius: 22,
    backgroundColor: theme.white,
  },
  icon: { width: 18, height: 18 },
  text: { flexShrink: 1, color: theme.primary },
});
