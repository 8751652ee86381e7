import { PrimaryButton } from '../../components/buttons/PrimaryButton';
import { KorSeparator } from '../../components/forms/KorSeparator';
import { KorPrimaryHeader } from '../../components/headers/KorPrimaryHeader';
import { t } from '../../i18n';
import { usePageTrace } from '../../services/analytics/pageTrace';
import { ScreenNames, useScreenReport } from '../../services/analytics/screenNames';
import { Wrapper } from '../../theme/text';
import { SignInForm } from '../../components/login/SignInForm';
import { useLogin } from './useLogin';

export default function Login() {
  useScreenReport(ScreenNames.SignInPage);
  usePageTrace('LoginPage', true);
  const { signIn, isForCheckout, hasOtherAccounts, register, goOnAsGuest } = useLogin();
  return (
    <Wrapper>
      <KorPrimaryHeader back label={t(isForCheckout ? 'secure_checkout' : 'sign_in')} />
      <SignInForm {...signIn} hasOtherAccounts={hasOtherAccounts} onRegister={register}>
        {isForCheckout && (
          <>
            <KorSeparator label={t('or')} />
            <PrimaryButton testID="continue_as_guest" text={t('continue_as_guest')} onPress={goOnAsGuest} />
          </>
        )}
      </SignInForm>
    </Wrapper>
  );
}
