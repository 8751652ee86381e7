import { BlockPage } from '../../components/blocks/BlockPage';
import { ShopBlock } from '../../components/blocks/ShopBlock';
import { SearchablePage, useSearch } from '../../components/search/SearchablePage';
import { KorShopSkeleton } from './KorShopSkeleton';
import { ShopHeader } from './ShopHeader';
import { useShop } from './useShop';

interface Props {
  /** The search bar scrolls with the page. */
  isBarScrolling?: boolean;
}

/** The first page of the Shop tab. */
export default function Shop({ isBarScrolling }: Props) {
  const shop = useShop();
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
