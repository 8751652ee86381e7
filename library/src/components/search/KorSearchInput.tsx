import { View } from 'react-native';
import searchIcon from '../../../assets/images/search/search-light.png';
import { t } from '../../i18n';
import { Pressable } from '../../platform/Pressable';
import { BodyText_13, BodyText_14 } from '../../theme/text';
import { Icon } from '../Icon';
import { fieldStyles as styles } from './fieldStyles';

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
