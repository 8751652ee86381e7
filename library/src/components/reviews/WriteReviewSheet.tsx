import { t } from '../../i18n';
import type { ReviewedProduct } from '../../services/reviews/writing';
import { Boundary } from '../Boundary';
import { lazyComponent } from '../lazyComponent';
import { TryAgain } from '../notices/TryAgain';
import { Sheet } from '../Sheet';

const KorBvWriteReview = lazyComponent(() => import('./KorBvWriteReview'));

interface Props {
  product: ReviewedProduct;
  onClose: () => void;
  /** Called in place of `onClose` when the review was posted. */
  onPosted: () => void;
}

/** The form for a review. */
export const WriteReviewSheet = ({ product, onClose, onPosted }: Props) => (
  <Sheet isTall isForm title={t('write_a_review_caps')} onClose={onClose}>
    <Boundary fallback={<TryAgain />}>
      <KorBvWriteReview product={product} onClose={onClose} onPosted={onPosted} />
    </Boundary>
  </Sheet>
);
