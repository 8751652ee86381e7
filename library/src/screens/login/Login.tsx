import { KorBiometric } from '../../components/buttons/KorBiometric';
import { KorClickableText } from '../../components/buttons/KorClickableText';
import { PrimaryButton } from '../../components/buttons/PrimaryButton';
import { KorPassword } from '../../components/forms/KorPassword';
import { KorSeparator } from '../../components/forms/KorSeparator';
import { KorValidatedTextInput } from '../../components/forms/KorValidatedTextInput';
import { KorTitleText } from '../../components/headers/KorTitleText';
import { t } from '../../i18n';
import { ScreenNames, useScreenReport } from '../../services/analytics/screenNames';
import { useAppSelector } from '../../state/hooks';
import { hasBiometricSignIn, isFirstTimeLoggedIn } from '../../state/login';
import { BodyText_13B } from '../../theme/text';
import { FormPage } from '../../components/forms/FormPage';
import { OtherAccounts } from './OtherAccounts';
import { styles } from './styles';
import { useLogin } from './useLogin';

export default function Login() {
  useScreenReport(ScreenNames.SignInPage);
  const {
    form,
    checkEmail,
    notice,
    isForCheckout,
    isEntering,
    hasOtherAccounts,
    enterBy,
    signInByTouch,
    register,
    goOnAsGuest,
  } = useLogin();
  const hasSignedOut = useAppSelector(isFirstTimeLoggedIn);
  const canComeBack = useAppSelector(hasBiometricSignIn) && hasSignedOut;
  return (
    <FormPage title={t(isForCheckout ? 'secure_checkout' : 'sign_in')} notice={notice} isWaiting={isEntering}>
      {hasOtherAccounts && <OtherAccounts enterBy={enterBy} />}
      <KorTitleText testID="sign-in_emai_text" label={t('sign_in_with_email_address')} />
      <KorValidatedTextInput
        testID="bsrd_kbml_login_email"
        type="email"
        title={t('email')}
        {...form.field('email', { onLeave: checkEmail })}
      />
      <KorPassword
        testID="bsrd_kbml_login_password"
        isLogin
        title={t('password')}
        {...form.field('password')}
      />
      <PrimaryButton
        testID="brsd_login_login_password_textinput"
        text={t('sign_in_button')}
        {...form.button}
      />
      <KorClickableText
        testID="forgot_password_clickable_text"
        label={t('forgotten_password')}
        to={{ route: 'ForgotPassword', params: { paramName: form.values.email } }}
        underLine
      />
      <KorSeparator label={t('or')} />
      {canComeBack && (
        <>
          <KorBiometric onPress={signInByTouch} />
          <KorSeparator label={t('or')} />
        </>
      )}
      <BodyText_13B testID="new_to_bsrd_text" style={styles.question}>
        {t('new_toApp')}
      </BodyText_13B>
      <PrimaryButton testID="register_button" text={t('create_a_new_account')} onPress={register} />
      {isForCheckout && (
        <>
          <KorSeparator label={t('or')} />
          <PrimaryButton testID="continue_as_guest" text={t('continue_as_guest')} onPress={goOnAsGuest} />
        </>
      )}
    </FormPage>
  );
}
