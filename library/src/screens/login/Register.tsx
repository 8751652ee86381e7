import { KorClickableText } from '../../components/buttons/KorClickableText';
import { KorTextWithLink } from '../../components/buttons/KorTextWithLink';
import { PrimaryButton } from '../../components/buttons/PrimaryButton';
import { KorCheckBox } from '../../components/forms/KorCheckBox';
import { KorPassword } from '../../components/forms/KorPassword';
import { KorValidatedTextInput } from '../../components/forms/KorValidatedTextInput';
import { KorTitleText } from '../../components/headers/KorTitleText';
import { t } from '../../i18n';
import { ScreenNames, useScreenReport } from '../../services/analytics/screenNames';
import { BodyText_13 } from '../../theme/text';
import { FormPage } from '../../components/forms/FormPage';
import { OtherAccounts } from './OtherAccounts';
import { styles } from './styles';
import { useRegister } from './useRegister';

export default function Register() {
  useScreenReport(ScreenNames.RegistrationPage);
  const { form, checkEmail, isEntering, enterBy } = useRegister();
  const { wantsOffers } = form.values;
  const password = form.field('password');
  return (
    <FormPage title={t('title_register')} testID="brsd_register_scrollview" isWaiting={isEntering}>
      <BodyText_13 style={styles.text}>{t('view_your_orders_and_update_your_details')}</BodyText_13>
      <OtherAccounts isNew enterBy={enterBy} />
      <KorTitleText testID="sign-in_emai_text" label={t('sign_up_with_email_address')} />
      <KorValidatedTextInput
        testID="register_email"
        type="email"
        title={t('email')}
        mandatory
        {...form.field('email', { onLeave: checkEmail })}
      />
      <KorValidatedTextInput
        testID="register_fullname"
        type="fullname"
        title={t('first_name')}
        mandatory
        {...form.field('name')}
      />
      <KorPassword
        testID="register_Password"
        title={t('password')}
        mandatory
        {...password}
        error={password.value ? password.error && '' : password.error} // The list of rules says it.
      />
      <KorCheckBox
        testID="brsd_register_korcheckbox_component"
        label={t('yes_email_me_offers')}
        isFromRegister
        checked={wantsOffers}
        onPress={() => form.set({ wantsOffers: !wantsOffers })}
      />
      <KorTextWithLink />
      <PrimaryButton
        testID="brsd_register_create_account_button"
        text={t('create_account')}
        {...form.button}
      />
      <KorClickableText
        testID="register_back_to_signin_clickable_text"
        label={t('back_to_sign_in')}
        to={{ route: 'Login' }}
        underLine
      />
    </FormPage>
  );
}
