import { StyleSheet } from 'react-native';
import { Pressable } from '../../platform/Pressable';
import { lightTheme as theme } from '../../theme/palettes';
import { GUTTER } from '../../theme/sizes';
import { BodyText_13 } from '../../theme/text';
import { Icon } from '../Icon';

const resourceSearchIcon: number = require('../../../assets/images/search/search-light.png');

interface Props {
  lable: string;
  onPress: () => void;
  searchSource?: number;
}

/** Looks like a search field; a press opens the search. */
export function KorSearchInput({ lable, onPress, searchSource = resourceSearchIcon }: Props) {
  return (
    <Pressable testID="brsd_searchinput_touchable" role="button" onPress={onPress} style={styles.field}>
      <Icon testID="brsd_searchIcon" source={searchSource} style={styles.icon} />
      <BodyText_13 testID="brsd_searchTextinput" numberOfLines={1} style={styles.text}>
        {lable}
      </BodyText_13>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  field: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    height: 44,
    marginHorizontal: GUTTER,
    paddingHorizontal: 14,
    borderRadius: 22,
    backgroundColor: theme.white,
  },
  icon: { width: 18, height: 18 },
  text: { flexShrink: 1, color: theme.primary },
});
