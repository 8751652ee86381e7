import { PrimaryButton } from '../../../components/buttons/PrimaryButton';
import { t } from '../../../i18n';
import type { ProductReviews } from './useProductReviews';

type Props = Pick<ProductReviews, 'write' | 'isReviewed'>;

/** Opens the form for a review. Each shopper can review a product once. */
export const WriteButton = ({ write, isReviewed }: Props) => (
  <PrimaryButton
    isTransparent
    testID="write_review"
    disable={isReviewed}
    text={t('write_a_review_caps')}
    onPress={write}
  />
);
