import { KorCheckBox } from 'brisalde/components/forms/KorCheckBox';
import { KorDropDown, KorQuantityDropDown } from 'brisalde/components/forms/KorDropDown';
import { KorRatingRow } from 'brisalde/components/rows/KorRatingRow';
import { KorValidatedTextInput } from 'brisalde/components/forms/KorValidatedTextInput';
import { t, type TextKey } from 'brisalde/i18n';
import { type ComponentProps, useState } from 'react';
import { View } from 'react-native';
import { say, type Shelf } from './shelf';

type FieldProps = ComponentProps<typeof KorValidatedTextInput>;

const Field = (props: FieldProps) => <KorValidatedTextInput validateState={say('Checked')} {...props} />;

/** Checks itself as when a form is sent. */
const Wrong = (props: FieldProps) => <KorValidatedTextInput validateManually {...props} />;

function Quantity(props: Partial<ComponentProps<typeof KorDropDown<number>>>) {
  const [quantity, choose] = useState(12);
  return (
    <KorDropDown
      title={t('qty')}
      data={Array.from({ length: 30 }, (_, index) => ({ label: `${index + 1}`, value: index + 1 }))}
      placeholder={`${quantity}`}
      onItemSelected={choose}
      {...props}
    />
  );
}

function Choice({ isFromContactUs }: { isFromContactUs?: boolean }) {
  const [choice, choose] = useState('');
  const DropDown = isFromContactUs ? KorDropDown : KorQuantityDropDown;
  return (
    <DropDown
      title={t('select_feedback')}
      data={(['online_shopping', 'feedback_inquiry'] as const).map((key) => ({
        label: t(key),
        value: t(key),
      }))}
      placeholder={choice || t('please_select')}
      onItemSelected={choose}
      isFromContactUs={isFromContactUs}
      isSelected={Boolean(choice)}
      dropDownStyle={{ width: '100%' }}
    />
  );
}

function Tick(props: Partial<ComponentProps<typeof KorCheckBox>>) {
  const [checked, check] = useState(Boolean(props.checked));
  return (
    <KorCheckBox
      label={t('my_favourite')}
      testID="gallery"
      {...props}
      checked={checked}
      onPress={() => check(!checked)}
    />
  );
}

function Sorts() {
  const [chosen, choose] = useState<TextKey>('relevance');
  return (
    <View role="radiogroup">
      {(['relevance', 'my_favourite', 'my_Orders'] as const).map((key) => (
        <KorCheckBox key={key} label={t(key)} isRadio checked={key === chosen} onPress={() => choose(key)} />
      ))}
    </View>
  );
}

export const forms: Shelf = {
  KorValidatedTextInput: () => ({
    'e-mail': <Field type="email" title={t('email')} mandatory placeholder={t('entr_your_email')} />,
    'full name': <Field type="fullname" title={t('full_name')} value="Sara Al Amri" />,
    'mobile number': <Field type="mobile_no" title={t('mobile_number')} maxLength={9} />,
    'wrong e-mail': <Wrong type="email" title={t('email')} value="sara@my-shop" />,
    'good e-mail': <Wrong type="email" title={t('email')} value="sara@example.com" />,
    'unknown address': (
      <Field type="email" title={t('email')} value="sara@example.com" isEmailNotregistered />
    ),
    'read-only': <Field type="email" title={t('email')} value="sara@example.com" editable={false} />,
    'several lines': <Field title={t('your_message')} value={t('apple_sign_in_note')} multiline />,
  }),
  KorDropDown: () => ({
    quantity: <Quantity />,
    'more than there are': <Quantity isHighlighted />,
    disabled: <Quantity disabled />,
    'contact form': <Choice isFromContactUs />,
    'quiet border': <Choice />,
  }),
  KorCheckBox: () => ({
    registration: <Tick label={t('yes_email_me_offers')} isFromRegister />,
  }),
  KorRatingRow: () => ({
    usual: <KorRatingRow avgRating={4.3} totalRatings={27} />,
    'not rated': <KorRatingRow />,
  }),
};

export const ticks: Shelf = {
  KorCheckBox: () => ({
    empty: <Tick />,
    ticked: <Tick checked />,
    rating: <Tick isRatingFilter actualLabel="rating_4" item={{ count: 12 }} />,
    'way of delivery': (
      <Tick
        label={t('same_day_delivery')}
        item={{
          parentCategory: 'attr_delivery_ways',
          displayLabel: 'same_day_delivery_available',
          count: 31,
        }}
      />
    ),
    colour: <Tick label="#b8237b" isColor />,
    'one of several': <Sorts />,
  }),
};
