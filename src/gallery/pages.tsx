import { later } from 'brisalde/components/later';
import { useListing } from 'brisalde/components/listing/useListing';
import { productListOf } from 'brisalde/domain/links/links';
import { pages as libraryPages } from 'brisalde/pages';
import { useParams } from 'brisalde/navigation';
import { isRTL } from 'brisalde/platform/direction';
import { useProductReviews } from 'brisalde/screens/product/reviews/useProductReviews';
import Shop from 'brisalde/screens/shop/Shop';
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
  const list = useListing({ url: productListOf('category', code) });
  const { flight, ...actions } = useListActions(list.id, reports);
  return (
    <Wrapper>
      <Results
        {...actions}
        isFromMyStyle={!!onCategory}
        productGuide={!onCategory}
        list={list}
        category={code}
        onCategory={onCategory}
      />
      {flight}
    </Wrapper>
  );
}

function Categories() {
  const guide = useAppSelector(getMarketConfig)?.pantiesData?.[isRTL ? 'ar' : 'en'];
  const [code = guide?.data?.[0]?.code, choose] = useState<string>();
  return code && <Category key={code} code={code} onCategory={choose} />;
}

// Those that take properties have examples below.
const { KorBvShowReview, KorBvProductReviewPage, SLPResults, SLPResultsV2, ...screens } = libraryPages;
const Rating = later(KorBvShowReview);
const Reviews = later(KorBvProductReviewPage);
const Results = later(SLPResultsV2);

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

/** The library's pages by their names, and those of this app that no route opens. */
export const pages: Record<string, ComponentType> = {
  ...Object.fromEntries(Object.entries(screens).map(([name, load]) => [name, later<object>(load)])),
  KorBvShowReview: Reviewed,
  OrderConfirmation: Confirmation,
  SLPResultsV2: Categories,
  'SLPResultsV2 with sizes': () => <Category code="1028" />,
  ShopV1: () => <Shop isBarScrolling />,
};
