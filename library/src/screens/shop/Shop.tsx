import { View } from 'react-native';
import { BlockPage } from '../../components/blocks/BlockPage';
import { ShopBlock } from '../../components/blocks/ShopBlock';
import { SearchBar } from '../../components/search/SearchBar';
import { SearchablePage, useSearch } from '../../components/search/SearchablePage';
import { GUTTER } from '../../theme/sizes';
import { KorShopSkeleton } from './KorShopSkeleton';
import { useShop } from './useShop';

/** The first page of the Shop tab. */
export default function Shop() {
  const shop = useShop();
  const search = useSearch();
  return (
    <SearchablePage search={search}>
      <View style={{ marginTop: GUTTER }}>
        <SearchBar onPress={search.open} />
      </View>
      <BlockPage {...shop} Other={ShopBlock} skeleton={<KorShopSkeleton />} scrollEvent="ShopScrollToTop" />
    </SearchablePage>
  );
}
