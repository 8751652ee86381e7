import { Boundary } from '../../../components/Boundary';
import { lazyComponent } from '../../../components/lazyComponent';
import { TryAgain } from '../../../components/notices/TryAgain';
import { WriteReviewSheet } from '../../../components/reviews/WriteReviewSheet';
import { Sheet } from '../../../components/Sheet';
import { t } from '../../../i18n';
import type { ReviewedProduct } from '../../../services/reviews/writing';
import type { ProductReviews } from './useProductReviews';

const KorBvProductReviewPage = lazyComponent(() => import('./KorBvProductReviewPage'));

interface Props {
  product: ReviewedProduct;
  reviews: ProductReviews;
}

/** The list of a product's reviews, or the form for a new one, above the product page. */
export function ReviewSheets({ product, reviews }: Props) {
  const { opened, openList, close, ...writing } = reviews;
  if (opened === 'form') return <WriteReviewSheet product={product} onClose={close} onPosted={openList} />;
  if (opened !== 'list') return null;
  return (
    <Sheet isTall title={t('ratings_n_reviews')} onClose={close}>
      <Boundary fallback={<TryAgain />}>
        <KorBvProductReviewPage sku={product.sku} writing={writing} />
      </Boundary>
    </Sheet>
  );
}
