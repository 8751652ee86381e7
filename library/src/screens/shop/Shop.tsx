import { View } from 'react-native';
import { BlockPage } from '../../components/blocks/BlockPage';
import { ShopBlock } from '../../components/blocks/ShopBlock';
import { SearchBar } from '../../components/search/SearchBar';
import { SearchablePage, useSearch } from '../../components/search/SearchablePage';
import { GUTTER } from '../../theme/sizes';
import { KorShopSkeleton } from './KorShopSkeleton';
import { useShop } from './useShop';

interface Props {
  /** The search bar scrolls with the page. */
  isBarScrolling?: boolean;
}

/** The first page of the Shop tab. */
export default function Shop({ isBarScrolling }: Props) {
  const shop = useShop();
  const search = useSearch();
  const bar = (
    <View style={{ marginTop: GUTTER }}>
      <SearchBar onPress={search.open} />
    </View>
  );
  return (
    <SearchablePage search={search}>
      {!isBarScrolling && bar}
      <BlockPage
        {...shop}
        header={isBarScrolling && bar}
        Other={ShopBlock}
        skeleton={<KorShopSkeleton />}
        scrollEvent="ShopScrollToTop"
      />
    </SearchablePage>
  );
}
