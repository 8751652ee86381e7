import { BlockPage } from '../../components/blocks/BlockPage';
import { ShopBlock } from '../../components/blocks/ShopBlock';
import { SearchablePage, useSearch } from '../../components/search/SearchablePage';
import { KorShopSkeleton } from './KorShopSkeleton';
import { ShopHeader } from './ShopHeader';
import { useShop } from './useShop';

interface Props {
  /** The search bar scrolls with the page. */
  isBarScrolling?: boolean;
  /** Loads another page, such as `ShopByCatData`. */
  endpoint?: Parameters<typeof useShop>[0];
}

/** The first page of the Shop tab. */
export default function Shop({ isBarScrolling, endpoint }: Props) {
  const shop = useShop(endpoint);
  const search = useSearch();
  const bar = <ShopHeader onPress={search.open} />;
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
