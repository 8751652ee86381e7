import { useEffect, useState } from 'react';
import { messageOf, statusOf } from '../../api/call';
import { PrimaryButton } from '../../components/buttons/PrimaryButton';
import { KorPassword } from '../../components/forms/KorPassword';
import { useForm } from '../../components/forms/useForm';
import { newPasswordFault, passwordFault } from '../../domain/login/password';
import { t } from '../../i18n';
import { useNavigation } from '../../navigation';
import { AnalyticsTracker } from '../../services/analytics/tracker';
import { changePassword } from '../../services/login/passwords';
import { callDYPageViewEvent } from '../../services/analytics/personalisation';
import { usePageTrace } from '../../services/analytics/pageTrace';
import { ScreenNames, useScreenReport } from '../../services/analytics/screenNames';
import { FormPage } from '../../components/forms/FormPage';

function useChangePassword() {
  const [isChanged, setChanged] = useState(false);
  const form = useForm({
    start: { current: '', next: '' },
    check: ({ current, next }) => ({ current: passwordFault(current), next: newPasswordFault(next) }),
    async send({ current, next }) {
      if (next === current) {
        const message = 'You cannot enter your earlier passwords.Kindly enter a new password.';
        AnalyticsTracker.trackErrorOccured(message, 'NA', 'Change password', 'Change password Error');
        return { next: t('you_cannot_enter_earlier_password') };
      }
      try {
        const refusal = await changePassword(current, next);
        if (refusal) return { next: refusal };
        setChanged(true);
      } catch (failure) {
        const message = statusOf(failure) === 400 && messageOf(failure);
        if (!message) throw failure;
        return { current: message, next: '' }; // The shop may mean either of them.
      }
    },
  });
  return { form, isChanged };
}

/** Signs the customer out after the change. */
export default function ChangePassword() {
  useScreenReport(ScreenNames.ChangePasswordPage);
  usePageTrace('ChangePasswordPage', true);
  useEffect(() => callDYPageViewEvent('Change Password', 'OTHER'), []);
  const navigation = useNavigation();
  const { form, isChanged } = useChangePassword();
  function toSignIn() {
    navigation.goBack();
    navigation.navigate('Login', { from: 'ChangePassword' });
  }
  return (
    <FormPage
      title={t('change_Password')}
      notice={isChanged ? { message: t('password_changed_success'), isvalid: true } : undefined}
    >
      {isChanged ? (
        <PrimaryButton
          testID="brsd_submit_button"
          isActive
          text={t('proceed_to_sign_in')}
          onPress={toSignIn}
        />
      ) : (
        <>
          <KorPassword
            testID="brsd_current_password"
            isLogin
            title={t('current_password')}
            {...form.field('current', { isPassword: true })}
          />
          <KorPassword
            testID="brsd_new_password"
            title={t('new_password')}
            {...form.field('next', { isPassword: true })}
          />
          <PrimaryButton testID="submit_button" text={t('update_password')} {...form.button} />
        </>
      )}
    </FormPage>
  );
}
