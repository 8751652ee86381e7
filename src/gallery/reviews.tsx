import { OwnReview } from 'brisalde/components/reviews/OwnReview';
import { KorBvFormField } from 'brisalde/components/reviews/KorBvFormField';
import { KorBvStepIndicator } from 'brisalde/components/reviews/KorBvStepIndicator';
import { useReviewForm } from 'brisalde/components/reviews/useReviewForm';
import type { FormField } from 'brisalde/domain/reviews/form';
import { reviewRecord } from 'brisalde/domain/reviews/records';
import { t } from 'brisalde/i18n';
import { KorBvPaginationComponent } from 'brisalde/screens/reviews/KorBvPaginationComponent';
import { toastCallbackOf, withFullWidth, type Shelf } from './shelf';

const options = () =>
  (['january', 'february', 'march'] as const).map((month) => ({ value: month, label: t(month) }));

const fieldWith = (control: FormField['control']): FormField => ({
  id: control,
  control,
  title: t('quality_of_this_product'),
  isRequired: true,
  minLength: 4,
  options: options(),
  value: '',
  isFixed: false,
});

function Field({ control }: { control: FormField['control'] }) {
  const fields = [fieldWith(control)];
  const form = useReviewForm({ sku: '', title: '', teaserImages: [] }, fields, toastCallbackOf('Posted'));
  return <KorBvFormField field={fields[0]} {...form} />;
}

const review = () =>
  reviewRecord({
    Id: '1',
    Rating: 4,
    Title: t('onboard_text1'),
    ReviewText: t('apple_sign_in_full_note'),
    Photos: [{ Sizes: { normal: { Url: '/pictures/files/brands/velunara.svg' } } }],
  })!;

export const reviews: Shelf = {
  KorBvFormField: () => ({
    stars: <Field control="stars" />,
    steps: <Field control="steps" />,
    text: <Field control="text" />,
    'long text': <Field control="longText" />,
    choice: <Field control="choice" />,
    'yes or no': <Field control="yesNo" />,
    tags: <Field control="tags" />,
    photos: <Field control="photos" />,
  }),
  KorBvStepIndicator: () => ({
    usual: <KorBvStepIndicator value={4} steps={5} from={t('january')} to={t('may')} />,
  }),
  OwnReview: () => ({ 'not approved yet': <OwnReview review={review()} /> }),
  KorBvPaginationComponent: withFullWidth(() => ({
    usual: (
      <KorBvPaginationComponent
        currentPage={1}
        pageCount={3}
        onLeftPress={toastCallbackOf('Turns back')}
        onRightPress={() => toastCallbackOf('Turns the page')()}
      />
    ),
  })),
};
