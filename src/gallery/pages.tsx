import {
  SHOP_BY_FRAGRANCE,
  ShopByCatData,
  ShopByCollData,
  ShopByFragData,
  ShopByMenData,
  ShopBySolenData,
  ShopByWomenData,
} from 'brisalde/api/shop';
import { lazyComponent } from 'brisalde/components/lazyComponent';
import { useListing } from 'brisalde/components/listing/useListing';
import { productListPathOf } from 'brisalde/domain/links/links';
import { pages as libraryPages } from 'brisalde/pages';
import { ScreenProvider, useNavigation, useParams } from 'brisalde/navigation';
import { isRTL } from 'brisalde/platform/direction';
import { useProductReviews } from 'brisalde/screens/product/reviews/useProductReviews';
import Shop from 'brisalde/screens/shop/Shop';
import ShopByBrands from 'brisalde/screens/shop/ShopByBrands';
import { ScreenNames } from 'brisalde/services/analytics/screenNames';
import { useAppSelector } from 'brisalde/state/hooks';
import { getMarketConfig } from 'brisalde/state/market';
import { Wrapper } from 'brisalde/theme/text';
import { useState, type ComponentType } from 'react';
import { useListActions } from 'brisalde/screens/listing/useListActions';
import { Confirmation } from './Confirmation';

const reports = { screen: ScreenNames.ProductListPage };

interface CategoryProps {
  code: string;
  onCategory?: (code: string) => void;
}

function Category({ code, onCategory }: CategoryProps) {
  const list = useListing({ url: productListPathOf('category', code) });
  const { addedAnimation, ...actions } = useListActions(list.id, reports);
  return (
    <Wrapper>
      <Results
        {...actions}
        isFromMyStyle={!!onCategory}
        productGuide={!onCategory}
        myFitSize={isRTL ? '50 مل' : '50 ml'}
        list={list}
        category={code}
        onCategory={onCategory}
      />
      {addedAnimation}
    </Wrapper>
  );
}

function Categories() {
  const guide = useAppSelector(getMarketConfig)?.pantiesData?.[isRTL ? 'ar' : 'en'];
  const [code = guide?.data?.[0]?.code, choose] = useState<string>();
  return code && <Category key={code} code={code} onCategory={choose} />;
}

// The pages that need props are left out here, and have examples below.
const { KorBvShowReview, KorBvProductReviewPage, SLPResults, SLPResultsV2, ...screens } = libraryPages;
const Rating = lazyComponent(KorBvShowReview);
const Reviews = lazyComponent(KorBvProductReviewPage);
const Results = lazyComponent(SLPResultsV2);
const DepartmentPage = lazyComponent(screens.SLPDepartment);
const SearchPage = lazyComponent(screens.SearchListPage);

function Reviewed() {
  const { sku = '1003002' } = useParams<'ProductDetailsPage'>();
  const reviews = useProductReviews(sku);
  return (
    <Wrapper>
      {reviews.opened === 'list' ? (
        <Reviews sku={sku} writing={reviews} />
      ) : (
        <Rating sku={sku} reviews={reviews} />
      )}
    </Wrapper>
  );
}

/** The departments of a search without a text. */
function Departments() {
  const navigation = useNavigation();
  const { id, listing } = useListing({ purpose: 'search', query: '', filters: '' });
  return (
    listing && (
      <ScreenProvider value={{ navigation, route: { name: 'SLPDepartment', params: { id } } }}>
        <DepartmentPage />
      </ScreenProvider>
    )
  );
}

/** The library's pages by their names, also in variants that no route opens. */
export const pages: Record<string, ComponentType> = {
  ...Object.fromEntries(Object.entries(screens).map(([name, load]) => [name, lazyComponent<object>(load)])),
  KorBvShowReview: Reviewed,
  OrderConfirmation: () => <Confirmation />,
  'OrderConfirmation of a delivery': () => <Confirmation isDelivered />,
  SLPResultsV2: Categories,
  'SLPResultsV2 with sizes': () => <Category code="1028" />,
  SLPDepartment: Departments,
  'SearchListPage with its title above': () => (
    <SearchPage showStickySearchResultTitle hideCategoriesWhileEmpty />
  ),
  ShopV1: () => <Shop isBarScrolling />,
  ShopByCatData: () => <Shop endpoint={ShopByCatData} />,
  ShopByFragData: () => <Shop endpoint={ShopByFragData} />,
  ShopByCollData: () => <Shop endpoint={ShopByCollData} />,
  ShopByWomenData: () => <Shop endpoint={ShopByWomenData} />,
  ShopByMenData: () => <Shop endpoint={ShopByMenData} />,
  ShopBySolenData: () => <Shop endpoint={ShopBySolenData} />,
  FragranceFinder: () => <ShopByBrands endpoint={SHOP_BY_FRAGRANCE} />,
};
