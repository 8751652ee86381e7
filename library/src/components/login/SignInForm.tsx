import type { ReactNode } from 'react';
import { KorBiometric } from '../buttons/KorBiometric';
import { KorClickableText } from '../buttons/KorClickableText';
import { PrimaryButton } from '../buttons/PrimaryButton';
import { FormContent } from '../forms/FormPage';
import { KorPassword } from '../forms/KorPassword';
import { KorSeparator } from '../forms/KorSeparator';
import { KorValidatedTextInput } from '../forms/KorValidatedTextInput';
import { KorTitleText } from '../headers/KorTitleText';
import { t } from '../../i18n';
import { useFocusEffect } from '../../navigation';
import { openKeptSession } from '../../services/login/biometricSignIn';
import { useAppSelector } from '../../state/hooks';
import { hasBiometricSignIn, isFirstTimeLoggedIn } from '../../state/login';
import { lightTheme as theme } from '../../theme/palettes';
import { styleSet } from '../../theme/styleSets';
import { BodyText_13B } from '../../theme/text';
import { OtherAccounts } from './OtherAccounts';
import type { useSignIn } from './useSignIn';

interface Props extends ReturnType<typeof useSignIn> {
  hasOtherAccounts?: boolean;
  onRegister: () => void;
  /** Shown below the form. */
  children?: ReactNode;
}

export function SignInForm(props: Props) {
  const {
    form,
    checkEmail,
    notice,
    isSigningIn,
    signInBy,
    abort,
    hasOtherAccounts = true,
    onRegister,
  } = props;
  // A shopper who has left the form may be going on as a guest, or registering.
  useFocusEffect(() => abort);
  const hasSignedOut = useAppSelector(isFirstTimeLoggedIn);
  const canUseBiometrics = useAppSelector(hasBiometricSignIn) && hasSignedOut;
  return (
    <FormContent
      notice={notice && { testID: 'brsd_login_error_info', ...notice }}
      isWaiting={isSigningIn || form.isSending}
      onBack={form.isSending ? abort : undefined}
    >
      {hasOtherAccounts && <OtherAccounts signInBy={signInBy} />}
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
        {...form.field('password', { isPassword: true })}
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
      {canUseBiometrics && (
        <>
          <KorBiometric onPress={() => void signInBy(openKeptSession)} />
          <KorSeparator label={t('or')} />
        </>
      )}
      <BodyText_13B testID="new_to_bsrd_text" style={styles.question}>
        {t('new_toApp')}
      </BodyText_13B>
      <PrimaryButton testID="register_button" text={t('create_a_new_account')} onPress={onRegister} />
      {props.children}
    </FormContent>
  );
}

const styles = styleSet('LoginPageStyle', { question: { textAlign: 'center', color: theme.primary } });
