import { View } from 'react-native';
import { descriptionOf } from '../../domain/product/description';
import type { FormField } from '../../domain/reviews/form';
import { t } from '../../i18n';
import { requestReviewForm, type ReviewedProduct } from '../../services/reviews/writing';
import { lightTheme as theme } from '../../theme/palettes';
import { styleSet } from '../../theme/styleSets';
import { BodyText_12, BodyText_13, BodyText_13B } from '../../theme/text';
import { Loaded } from '../Loaded';
import { Picture } from '../Picture';
import { useLoad } from '../useLoad';
import { FormBody } from './FormBody';
import { KorBvReviewPolicyLinks } from './KorBvReviewPolicyLinks';
import { KorBvFormField } from './KorBvFormField';
import { useReviewForm } from './useReviewForm';

interface Props {
  product: ReviewedProduct;
  onClose: () => void;
  onPosted: () => void;
}

const Product = ({ product: { title, teaserImages, attributes = [] } }: Pick<Props, 'product'>) => (
  <View>
    <BodyText_13B role="heading" style={styles.heading}>
      {t('my_review_for')}
    </BodyText_13B>
    <View style={styles.product}>
      <Picture fit="contain" url={teaserImages[0]?.url} width={PICTURE} height={PICTURE} />
      <View style={styles.texts}>
        <BodyText_13 style={styles.title}>{title}</BodyText_13>
        <BodyText_12 numberOfLines={3} style={styles.description}>
          {descriptionOf({ attributes }).beginning}
        </BodyText_12>
      </View>
    </View>
  </View>
);

function Form({ fields, product, onClose, onPosted }: Props & { fields: FormField[] }) {
  const { form, photos } = useReviewForm(product, fields, onPosted);
  return (
    <FormBody
      form={form}
      submitText={t('submit')}
      isWaiting={photos.isUploading}
      failure={form.failure ?? photos.failure}
      onCancel={onClose}
    >
      <Product product={product} />
      <BodyText_12 style={styles.note}>{t('required_fields_marked_with')}</BodyText_12>
      {fields.map((field) => (
        <KorBvFormField key={field.id} field={field} form={form} photos={photos} />
      ))}
      <KorBvReviewPolicyLinks hasGuidelines />
    </FormBody>
  );
}

/** The form for a review. Its fields come from the back end. */
export default function KorBvWriteReview(props: Props) {
  const form = useLoad(() => requestReviewForm(props.product.sku));
  return <Loaded {...form}>{(fields) => <Form {...props} fields={fields} />}</Loaded>;
}

const PICTURE = 72;

const styles = styleSet('AddReviewStyles', {
  heading: { marginBottom: 12, color: theme.primary },
  product: { flexDirection: 'row', gap: 12 },
  texts: { flex: 1, gap: 4 },
  title: { color: theme.secondary },
  description: { color: theme.light_gray },
  note: { color: theme.light_gray },
});
