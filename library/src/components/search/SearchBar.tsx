import { View } from 'react-native';
import { t } from '../../i18n';
import { KorSearchInput } from './KorSearchInput';
import { useStaticTexts } from '../useStaticTexts';

interface Props {
  icon?: number;
  onPress: () => void;
}

/** The search bar at the top of a tab. Its text can be changed by the shop. */
export const SearchBar = ({ icon, onPress }: Props) => (
  <View testID="brsd_searchblock_component">
    <KorSearchInput
      lable={useStaticTexts()?.algolia_search_block_placeholder || t('search_products')}
      searchSource={icon}
      onPress={onPress}
    />
  </View>
);
