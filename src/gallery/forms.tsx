import { PrimaryButton } from 'brisalde/components/buttons/PrimaryButton';
import { ChoiceField } from 'brisalde/screens/addresses/ChoiceField';
import { KorCheckBox } from 'brisalde/components/forms/KorCheckBox';
import { KorCounter } from 'brisalde/screens/product/KorCounter';
import { KorDropDown, KorQuantityDropDown } from 'brisalde/components/forms/KorDropDown';
import { KorPassword } from 'brisalde/components/forms/KorPassword';
import { KorSeparator } from 'brisalde/components/forms/KorSeparator';
import { KorValidatedTextInput } from 'brisalde/components/forms/KorValidatedTextInput';
import { useForm } from 'brisalde/components/forms/useForm';
import { MARKET_CONFIG } from 'brisalde/domain/markets';
import { isMobileNumber } from 'brisalde/domain/mobileNumbers';
import { emailFault, fullNameFault } from 'brisalde/domain/validation';
import { t } from 'brisalde/i18n';
import { isEmailAvailable } from 'brisalde/services/login/emailAddresses';
import { type ComponentProps, useState } from 'react';
import { View } from 'react-native';
import { toastCallbackOf, withFullWidth, type Shelf } from './shelf';

function Registration() {
  const form = useForm({
    start: { email: '', name: '', mobile: '', wantsOffers: true },
    check: ({ email, name, mobile }) => ({
      email: emailFault(email),
      name: fullNameFault(name),
      mobile: isMobileNumber(mobile, MARKET_CONFIG.are) ? undefined : 'please_enter_your_valid_mobile_number',
    }),
    async send(values) {
      const { email } = values;
      if (!(await isEmailAvailable(email)))
        return { email: t('the_email_address_email_is_not_valid', { email }) };
      toastCallbackOf('Sends')(values);
    },
  });
  const { wantsOffers } = form.values;
  return (
    <View style={{ gap: 16 }}>
      <KorValidatedTextInput type="email" title={t('email')} mandatory {...form.field('email')} />
      <KorValidatedTextInput type="fullname" title={t('full_name')} mandatory {...form.field('name')} />
      <KorValidatedTextInput
        type="mobile_no"
        title={t('mobile_number')}
        mandatory
        {...form.field('mobile', { minErrorLength: 1 })}
      />
      <KorCheckBox
        label={t('yes_email_me_offers')}
        isFromRegister
        checked={wantsOffers}
        onPress={() => form.set({ wantsOffers: !wantsOffers })}
      />
      <PrimaryButton text={t('create_account')} {...form.button} />
    </View>
  );
}

function Field({ value: first, ...props }: ComponentProps<typeof KorValidatedTextInput>) {
  const [value, change] = useState(first);
  return <KorValidatedTextInput {...props} value={value} onChangeText={change} />;
}

function Password({ value: first = '', ...props }: ComponentProps<typeof KorPassword>) {
  const [value, change] = useState(first);
  return <KorPassword title={t('password')} {...props} value={value} onChangeText={change} />;
}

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
      data={[t('online_shopping'), t('feedback_inquiry')].map((text) => ({ label: text, value: text }))}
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
  const sorts = [t('relevance'), t('my_favourite'), t('my_Orders')];
  const [chosen, choose] = useState(sorts[0]);
  return (
    <View role="radiogroup">
      {sorts.map((sort) => (
        <KorCheckBox key={sort} label={sort} isRadio checked={sort === chosen} onPress={() => choose(sort)} />
      ))}
    </View>
  );
}

export const forms: Shelf = {
  useForm: () => ({ registration: <Registration /> }),
  KorValidatedTextInput: () => ({
    empty: <Field type="email" title={t('email')} mandatory placeholder={t('entr_your_email')} />,
    filled: <Field type="fullname" title={t('full_name')} value="Sara Al Amri" />,
    wrong: (
      <Field type="email" title={t('email')} value="sara@my-shop" error={t('please_enter_a_valid_email')} />
    ),
    good: <Field type="email" title={t('email')} value="sara@example.com" isValid />,
    'read-only': <Field type="email" title={t('email')} value="sara@example.com" editable={false} />,
    'several lines': <Field title={t('your_message')} value={t('apple_sign_in_note')} multiline />,
  }),
  KorPassword: () => ({
    'of an account': <Password isLogin />,
    new: <Password value="secret1" />,
    'readable at first': <Password isLogin secureTextEntry={false} value="secret1" />,
    'always hidden': <Password isLogin showHideButton={false} value="secret1" />,
  }),
  ChoiceField: () => {
    const field = { title: t('city'), placeholder: t('select_city'), onPress: toastCallbackOf('Opens') };
    return {
      empty: <ChoiceField mandatory {...field} />,
      chosen: <ChoiceField value={t('kuwait')} {...field} />,
      wrong: <ChoiceField error={t('please_enter_your_city')} {...field} />,
      disabled: <ChoiceField disabled {...field} />,
    };
  },
  KorDropDown: () => ({
    quantity: <Quantity />,
    'a wheel on iPhones': <Quantity hasWheel />,
    'more than there are': <Quantity isHighlighted />,
    disabled: <Quantity disabled />,
    'contact form': <Choice isFromContactUs />,
    'quiet border': <Choice />,
  }),
  KorCounter: () => ({
    usual: <KorCounter min={1} max={4} value={3} onMax={toastCallbackOf('At most')} />,
    'for amounts': <KorCounter editable precision={2} step={0.5} value={1.5} />,
    disabled: <KorCounter disabled value={1} />,
  }),
  KorCheckBox: withFullWidth(() => ({
    empty: <Tick />,
    ticked: <Tick checked />,
    'one of several': <Sorts />,
  })),
  KorSeparator: () => ({ usual: <KorSeparator label={t('or')} /> }),
};
