import type { Language, Text } from '../catalogue';
import { aspects, dimensions } from './words';

interface Field {
  id: string;
  group_type: string;
  type?: string;
  title: Text;
  required?: boolean;
  visible?: boolean;
  minlength?: number;
  maxlength?: number;
  options?: Record<string, Text>;
  placeholder?: Text;
  value?: unknown;
}

const textfield = { group_type: 'textfield', type: 'textfield', required: true, maxlength: 50 };
const context = (name: string): Field => ({
  id: `contextdatavalue_${name}`,
  group_type: 'select',
  type: 'select',
  title: dimensions[name].label,
  options: dimensions[name].values,
});
const stars = (name: string): Field => ({
  id: `rating_${name}`,
  group_type: 'ratings',
  type: 'textfield',
  title: aspects[name].label,
});

/** The fields of the form for reviews: at least one of every kind that the app can show. */
const fields: Field[] = [
  {
    id: 'rating',
    group_type: 'ratings',
    type: 'textfield',
    title: { en: 'Overall Rating', ar: 'التقييم العام' },
    required: true,
  },
  { ...textfield, id: 'title', title: { en: 'Review Title', ar: 'عنوان المراجعة' } },
  {
    ...textfield,
    id: 'reviewtext',
    group_type: 'textarea',
    type: 'textarea',
    title: { en: 'Review', ar: 'المراجعة' },
    minlength: 20,
    maxlength: 1000,
  },
  { id: 'photos', group_type: 'photos', type: 'processed_text', title: { en: 'Photos', ar: 'الصور' } },
  stars('Quality'),
  stars('Value'),
  {
    id: 'rating_Size',
    group_type: 'slider',
    type: 'select',
    title: aspects.Size.label,
    options: Object.fromEntries(aspects.Size.steps!.map((name, place) => [place + 1, name])),
  },
  {
    id: 'tagid_Pro/LongLasting',
    group_type: 'tags',
    title: { en: 'Long-lasting', ar: 'يدوم طويلاً' },
    placeholder: { en: 'What did you like?', ar: 'ما الذي أعجبك؟' },
  },
  { id: 'tagid_Pro/Scent', group_type: 'tags', title: { en: 'Lovely scent', ar: 'رائحة جميلة' } },
  { id: 'tagid_Pro/Gentle', group_type: 'tags', title: { en: 'Gentle', ar: 'لطيف على البشرة' } },
  context('age_filter'),
  context('location_filter'),
  {
    id: 'isrecommended',
    group_type: 'boolean',
    type: 'checkbox',
    title: { en: 'Recommended', ar: 'موصى به' },
  },
  {
    id: 'netpromoterscore',
    group_type: 'netpromoter',
    type: 'textfield',
    title: {
      en: 'How likely are you to recommend Mirel to a friend?',
      ar: 'ما مدى احتمال أن توصي صديقاً بميريل؟',
    },
  },
  { ...textfield, id: 'usernickname', title: { en: 'Nickname', ar: 'الاسم المستعار' }, minlength: 4 },
  { ...textfield, id: 'useremail', title: { en: 'Email Address', ar: 'البريد الإلكتروني' } },
  {
    id: 'sendemailalertwhenpublished',
    group_type: 'boolean',
    type: 'checkbox',
    title: { en: 'Email me when my review is published', ar: 'أرسلوا لي بريداً عند نشر مراجعتي' },
    value: true,
  },
  {
    ...textfield,
    id: 'userlocation',
    title: { en: 'Where do you live?', ar: 'أين تسكن؟' },
    required: false,
  },
];

/** The required fields. The review service also checks that their texts are long enough. */
export const requiredFields = fields.filter(({ required }) => required);

/** The settings of the form. Their keys are those of the back end's form builder. The block for photos has no id. */
export const formSettings = (language: Language) => ({
  write_review_form: Object.fromEntries(
    fields.map(({ title, placeholder, options, visible = true, ...field }) => [
      field.id,
      Object.fromEntries(
        Object.entries({
          ...field,
          id: field.id === 'photos' ? undefined : field.id,
          visible,
          title: title[language],
          placeholder: placeholder?.[language],
          options:
            options &&
            Object.fromEntries(Object.entries(options).map(([key, label]) => [key, label[language]])),
        }).map(([key, value]) => [`#${key}`, value]),
      ),
    ]),
  ),
  hide_fields_write_review: [{ '#id': 'userlocation' }],
});

/** Examples that the app shows in empty fields. */
export const examples = [
  { id: 'title', en: 'Example: Great features', ar: 'مثال: مزايا رائعة' },
  {
    id: 'reviewtext',
    en: 'Example: I bought this a month ago and use it every day',
    ar: 'مثال: اشتريته قبل شهر وأستخدمه كل يوم',
  },
  { id: 'usernickname', en: 'Example: Sara123', ar: 'مثال: سارة123' },
];

/** The texts that the app shows for the review service's errors. */
export const errorMessages: Record<string, Text> = {
  ERROR_DUPLICATE_SUBMISSION: {
    en: 'You have already reviewed this product.',
    ar: 'لقد راجعت هذا المنتج من قبل.',
  },
  ERROR_FORM_DUPLICATE_NICKNAME: {
    en: 'This nickname is taken. Please choose another one.',
    ar: 'هذا الاسم المستعار مستخدم. يرجى اختيار اسم آخر.',
  },
};
