/*
 * Draws a list of products under a header with back and search. The address from the route params
 * goes to `useProductList`, which supplies the data and the actions, and this code only places
 * them.
 */
import { KorPrimaryHeader } from 'brisalde/components/headers/KorPrimaryHeader';
import { KorCategoryCarousel } from 'brisalde/components/products/KorCategoryCarousel';
import { PLPResultsList } from 'brisalde/components/products/PLPResultsList';
import { t } from 'brisalde/i18n';
import { listIcons } from 'brisalde/listIcons';
import { useParams } from 'brisalde/navigation';
import { Wrapper } from 'brisalde/theme/text';
import { useProductList, type ListParams } from './useProductList';

function ProductList({ url }: { url: string }) {
  // Whatever isn't named here is passed on to `PLPResultsList` as props, so a field added to the
  // hook's result ends up there too.
  const { list, title, subCategories, goBack, openSearch, openCategory, ...actions } = useProductList(url);
  return (
    <Wrapper>
      <KorPrimaryHeader
        back
        label={title}
        onPress={goBack}
        rightLabel={t('search')}
        rightImage={listIcons.searchIcon}
        onRightPress={openSearch}
      />
      <PLPResultsList list={list} {...actions}>
        <>{subCategories.length > 0 && <KorCategoryCarousel data={subCategories} onPress={openCategory} />}</>
      </PLPResultsList>
    </Wrapper>
  );
}

/** The products of a category, an offer, or whatever else a link lists. */
export default function ProductListPage() {
  // The params are read outside `ProductList` so that the address can be its key: a change
  // remounts it, and the state and effects of its hooks start anew.
  const { url = '' } = useParams<ListParams>();
  // Another address is another list.
  return <ProductList key={url} url={url} />;
}
