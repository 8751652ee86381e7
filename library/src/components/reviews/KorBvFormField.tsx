import type { ComponentType } from 'react';
import { StyleSheet, View } from 'react-native';
import closeIcon from '../../../assets/images/close/close.png';
import plusIcon from '../../../assets/images/counter/plus.png';
import type { FormField } from '../../domain/reviews/form';
import { t } from '../../i18n';
import { Pressable } from '../../platform/Pressable';
import { shopTextOf } from '../../services/reviews/reading';
import { getBazaarVoiceConfigs } from '../../state/app';
import { useAppSelector } from '../../state/hooks';
import { lightTheme as theme } from '../../theme/palettes';
import { BodyText_12, BodyText_13 } from '../../theme/text';
import { KorCheckBox } from '../forms/KorCheckBox';
import { KorDropDown } from '../forms/KorDropDown';
import { boxStyleFor, FieldFrame, FieldTitle, TextField } from '../forms/TextField';
import { Icon } from '../Icon';
import { Picture } from '../Picture';
import { Spinner } from '../Spinner';
import { StarChoice } from './StarChoice';
import { KorBvStepIndicator } from './KorBvStepIndicator';
import type { ReviewForm } from './useReviewForm';

interface Props extends ReviewForm {
  field: FormField;
}

/** The props of the frame around a field that isn't for text, such as stars. */
const frameOf = ({ field: { id, title, isRequired }, form }: Props) => ({
  ref: form.field(id).ref,
  title,
  mandatory: isRequired,
  error: form.errorOf(id),
});

function Text({ field: { id, title, isRequired, isFixed, maxLength, control }, form }: Props) {
  return (
    <TextField
      testID={`brsd_review_${id}`}
      title={title}
      mandatory={isRequired}
      editable={!isFixed}
      multiline={control === 'longText'}
      maxLength={maxLength}
      autoCapitalize={id === 'title' || id === 'reviewtext' ? 'sentences' : 'none'}
      placeholder={shopTextOf(id)}
      {...form.field(id, { minErrorLength: 1 })}
    />
  );
}

function StarField(props: Props) {
  const { field, form } = props;
  return (
    <FieldFrame {...frameOf(props)}>
      <StarChoice
        label={field.title}
        value={Number(form.values[field.id])}
        onChoose={(stars) => form.set({ [field.id]: `${stars}` })}
      />
    </FieldFrame>
  );
}

function Steps(props: Props) {
  const { field, form } = props;
  const { id, title, options } = field;
  const chosen = options.findIndex(({ value }) => value === form.values[id]);
  const names = options.map(({ label }) => label);
  return (
    <FieldFrame {...frameOf(props)} title={chosen < 0 ? title : `${title}: ${names[chosen]}`}>
      <KorBvStepIndicator
        value={chosen + 1}
        steps={options.length}
        from={names[0]}
        to={names.at(-1) ?? ''}
        choice={{ question: title, names, onChoose: (step) => form.set({ [id]: options[step - 1].value }) }}
      />
    </FieldFrame>
  );
}

function Choice(props: Props) {
  const { field, form } = props;
  const { id, title, options } = field;
  const frame = frameOf(props);
  return (
    <FieldFrame {...frame}>
      <KorDropDown
        testID={`brsd_review_${id}`}
        title={title}
        data={[{ value: '', label: t('select') }, ...options]}
        placeholder={options.find(({ value }) => value === form.values[id])?.label ?? t('select')}
        onItemSelected={(value) => form.set({ [id]: value })}
        isHighlighted={frame.error !== undefined}
        dropDownStyle={styles.wide}
      />
    </FieldFrame>
  );
}

function YesNo(props: Props) {
  const { field, form } = props;
  const question = t('would_recommend_product');
  return (
    <FieldFrame {...frameOf(props)} title={question}>
      <View role="radiogroup" aria-label={question} style={styles.row}>
        {(['yes', 'no'] as const).map((answer) => {
          const value = answer === 'yes' ? '1' : '0';
          return (
            <View key={answer} style={styles.half}>
              <KorCheckBox
                isRadio
                label={t(answer)}
                checked={form.values[field.id] === value}
                onPress={() => form.set({ [field.id]: value })}
              />
            </View>
          );
        })}
      </View>
    </FieldFrame>
  );
}

const Tags = ({ field: { title, options }, form }: Props) => (
  <View>
    <FieldTitle title={title} />
    <View style={styles.tags}>
      {options.map(({ value: tag, label }) => {
        const isChosen = !!form.values[tag];
        return (
          <Pressable
            key={tag}
            role="checkbox"
            aria-checked={isChosen}
            hitSlop={4}
            onPress={() => form.set({ [tag]: isChosen ? '' : 'true' })}
            style={[styles.tag, isChosen && styles.chosen]}
          >
            <BodyText_13 style={isChosen ? styles.chosenText : styles.text}>{label}</BodyText_13>
          </Pressable>
        );
      })}
    </View>
  </View>
);

function Photos({ photos: { urls, isUploading, add, remove } }: Props) {
  const { upload_images_count: count = 0, max_upload_size: size } = useAppSelector(getBazaarVoiceConfigs);
  return (
    <View>
      <FieldTitle title={t('upload_photos')} />
      <View style={styles.photos}>
        {urls.map((url) => (
          <View key={url}>
            <Picture url={url} width={PHOTO} height={PHOTO} />
            <Pressable
              role="button"
              aria-label={t('remove')}
              hitSlop={8}
              onPress={() => remove(url)}
              style={styles.remove}
            >
              <Icon source={closeIcon} style={styles.cross} />
            </Pressable>
          </View>
        ))}
        {urls.length < count && (
          <Pressable
            role="button"
            testID="brsd_review_add_photo"
            aria-label={t('upload_photos')}
            aria-busy={isUploading}
            disabled={isUploading}
            onPress={() => void add()}
            style={[boxStyleFor(false, false), styles.add]}
          >
            {isUploading ? <Spinner size={24} /> : <Icon source={plusIcon} style={styles.plus} />}
          </Pressable>
        )}
      </View>
      <BodyText_12 style={styles.hint}>{t('upload_photos_hint', { count, size })}</BodyText_12>
    </View>
  );
}

const CONTROLS: Record<FormField['control'], ComponentType<Props> | undefined> = {
  stars: StarField,
  steps: Steps,
  text: Text,
  longText: Text,
  choice: Choice,
  yesNo: YesNo,
  tags: Tags,
  photos: Photos,
  hidden: undefined,
};

/** A field of the form for a review. */
export function KorBvFormField(props: Props) {
  const Control = CONTROLS[props.field.control];
  return Control && <Control {...props} />;
}

const PHOTO = 84;

const styles = StyleSheet.create({
  wide: { width: '100%' },
  row: { flexDirection: 'row' },
  half: { flex: 1 },
  tags: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  tag: { paddingVertical: 8, paddingHorizontal: 14, borderRadius: 18, backgroundColor: theme.light_blue },
  chosen: { backgroundColor: theme.primary },
  text: { color: theme.primary },
  chosenText: { color: theme.white },
  photos: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  remove: {
    position: 'absolute',
    top: 4,
    end: 4,
    padding: 5,
    borderRadius: 12,
    backgroundColor: theme.white,
  },
  cross: { width: 14, height: 14 },
  add: { width: PHOTO, height: PHOTO, justifyContent: 'center' },
  plus: { width: 24, height: 24 },
  hint: { marginTop: 8, color: theme.light_gray },
});
