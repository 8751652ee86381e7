import { entries, flag, list, needed, number, or, raw, record, text, type Reader } from '../read';
import { emailFault } from '../validation';

/** The back end sends a record as a list if its keys are 0, 1, 2 … */
const byKey = (input: unknown) => (Array.isArray(input) ? { ...input } : input);

const setting = record({
  id: needed(text),
  group_type: text,
  type: text,
  title: or(text, ''),
  /** The heading of a group of tags. Only the first tag of the group has it. */
  placeholder: text,
  visible: flag,
  required: or(flag, false),
  minlength: or(number, 0),
  maxlength: number,
  options: (input) => entries(text)(byKey(input)),
  value: raw,
});

/** Removes the sign "#" from the keys: the back end sends those of its form builder, such as "#title". */
const withPlainKeys: Reader<object> = (input) => {
  const fields = entries(raw)(input);
  return (
    fields && Object.fromEntries(Object.entries(fields).map(([key, value]) => [key.replace('#', ''), value]))
  );
};

/** The settings of the form in which a review is written. */
export const reviewForm = record({
  write_review_form: needed((input) => {
    const fields = entries(withPlainKeys)(byKey(input));
    // The block for photos can lack the id: its key is the same.
    const settings =
      fields && list(setting)(Object.entries(fields).map(([key, field]) => ({ id: key, ...field })));
    return settings?.length ? settings : undefined;
  }),
  hide_fields_write_review: or(
    list((input) => record({ id: needed(text) })(withPlainKeys(input))?.id),
    [],
  ),
});
type ReviewForm = NonNullable<ReturnType<typeof reviewForm>>;
type Setting = ReviewForm['write_review_form'][number];

/** The control of a field, by the group that the back end puts it in. */
const CONTROLS = {
  ratings: 'stars',
  slider: 'steps',
  textfield: 'text',
  textarea: 'longText',
  netpromoter: 'steps',
  select: 'choice',
  tags: 'tags',
} as const;

/** A field with the control `hidden` is sent without being shown. */
type Control = (typeof CONTROLS)[keyof typeof CONTROLS] | 'photos' | 'yesNo' | 'hidden';

const LOCATION = 'contextdatavalue_location_filter';

function controlOf({ id, type, group_type }: Setting): Control | undefined {
  if (type === 'processed_text') return 'photos';
  if (group_type === 'boolean') return id === 'isrecommended' ? 'yesNo' : 'hidden';
  return id === LOCATION ? 'hidden' : CONTROLS[group_type as keyof typeof CONTROLS];
}

interface Option {
  value: string;
  label: string;
}

export interface FormField {
  id: string;
  control: Control;
  title: string;
  isRequired: boolean;
  minLength: number;
  maxLength?: number;
  /** What can be chosen. Each tag has an answer of its own. */
  options: Option[];
  /** The initial answer. */
  value: string;
  /** The shopper can't change it. */
  isFixed: boolean;
}

const SCORES = Array.from({ length: 11 }, (_, score) => ({ value: `${score}`, label: `${score}` }));

function optionsOf({ id, group_type, title, options = {} }: Setting): Option[] {
  if (group_type === 'netpromoter') return SCORES;
  if (group_type === 'tags') return [{ value: id, label: title }];
  return Object.entries(options).map(([value, label = value]) => ({ value, label }));
}

interface Writer {
  email: string;
  nickname: string;
  /** The two-letter code of the market. */
  country: string;
}

/** The fields of the form in their order, filled in with what is known of the shopper. */
export function formatConfig(
  { write_review_form, hide_fields_write_review: hidden }: ReviewForm,
  { email, nickname, country }: Writer,
): FormField[] {
  const known: Partial<Record<string, string>> = {
    useremail: email,
    usernickname: nickname,
    [LOCATION]: country,
  };
  const fields: FormField[] = [];
  for (const setting of write_review_form) {
    const { id, group_type, placeholder } = setting;
    const control = controlOf(setting);
    const isAlwaysShown = group_type === 'boolean' || control === 'photos';
    const isShown = (setting.visible || control === 'stars') && !hidden.includes(id);
    if (!control || !(isShown || isAlwaysShown)) continue;

    const last = fields.at(-1);
    if (control === 'tags' && last?.control === 'tags' && !placeholder) {
      last.options.push(...optionsOf(setting));
      continue;
    }
    fields.push({
      id,
      control,
      title: control === 'tags' ? (placeholder ?? '') : setting.title,
      isRequired: setting.required,
      minLength: setting.minlength,
      maxLength: setting.maxlength,
      options: optionsOf(setting),
      value: known[id] ?? (`${setting.value}` === 'true' ? 'true' : ''),
      isFixed: id === 'useremail' && !!email,
    });
  }
  return fields;
}

/** What the shopper has filled in, by field or tag. An empty text is no answer. */
export type Answers = Record<string, string>;

export const initialAnswers = (fields: FormField[]): Answers =>
  Object.fromEntries(
    fields.flatMap(({ id, control, options, value }) =>
      control === 'tags' ? options.map((tag) => [tag.value, '']) : [[id, value]],
    ),
  );

/** Returns one fault for a missing text, another for one that is too short. Consecutive blanks count as one character. */
function textFault<const Missing, const Short>(
  typed: string,
  minLength: number,
  missing: Missing,
  short: Short,
) {
  const { length } = typed.replace(/\s+/g, ' ').trim();
  if (!length) return missing;
  return length < minLength ? short : undefined;
}

const MISSING = {
  title: 'review_title_error',
  reviewtext: 'review_error',
  usernickname: 'review_nickname_error',
} as const;

function faultOf({ id, isRequired, minLength }: FormField, answer: string) {
  if (!isRequired) return undefined;
  if (id === 'useremail') return emailFault(answer);
  const missing = MISSING[id as keyof typeof MISSING] ?? ('field_is_mandatory' as const);
  return textFault(answer, minLength, missing, ['min_length_is', { count: minLength }]);
}

/** Whether the form can show an error beside the field. */
export const canShowError = ({ control }: FormField) => !['hidden', 'photos', 'tags'].includes(control);

/** What is wrong with the answers, by field. */
export const reviewFaults = (fields: FormField[], answers: Answers) =>
  Object.fromEntries(
    fields.filter(canShowError).map((field) => [field.id, faultOf(field, answers[field.id])]),
  );

export interface Comment {
  comment: string;
  nickname: string;
  email: string;
}

/** What is wrong with a comment on a review. */
export const commentFaults = ({ comment, nickname, email }: Comment, minLength: number) => ({
  comment: textFault(comment, minLength, 'comment_error', ['comment_minimum_error', { count: minLength }]),
  nickname: textFault(nickname, 4, 'screenname_error', 'screenname_minimum_error'),
  email: emailFault(email),
});
