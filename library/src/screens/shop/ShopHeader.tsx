import { View } from 'react-native';
import { SearchBar } from '../../components/search/SearchBar';
import { GUTTER } from '../../theme/sizes';

const ignore = () => {};

/** The search bar of the Shop tab. It does nothing until the page's code has loaded. */
export const ShopHeader = ({ onPress = ignore }: { onPress?: () => void }) => (
  <View style={{ marginTop: GUTTER }}>
    <SearchBar onPress={onPress} />
  </View>
);
