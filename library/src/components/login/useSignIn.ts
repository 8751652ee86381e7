import { useEffect, useEffectEvent, useState } from 'react';
import { statusOf } from '../../api/call';
import { useForm } from '../forms/useForm';
import type { NoticeProps } from '../notices/Notice';
import type { Confirmation } from '../../domain/links/outsideLinks';
import { passwordFault } from '../../domain/login/password';
import { emailFault, isUsualEmail } from '../../domain/validation';
import { t } from '../../i18n';
import { orElse } from '../../platform/failures';
import { AnalyticsTracker } from '../../services/analytics/tracker';
import { isAccountActive, isEmailAvailable } from '../../services/login/emailAddresses';
import { requestToken } from '../../services/login/passwords';
import { confirmAccount } from '../../services/login/registration';
import { useSignInAttempt } from './useSignInAttempt';

const BLOCKED_ACCOUNT = [
  'Your account has not been activated or is blocked',
  'loginfail',
  'Login',
  'loginfail_email',
] as const;

/** Activates the account, and returns the notice for the form. */
const confirm = ({ url }: Confirmation): Promise<NoticeProps> =>
  confirmAccount(url).then(
    () => ({ message: t('email_successfully_verified'), isvalid: true }),
    (failure) => ({
      message: t(
        statusOf(failure) ? 'your_account_has_not_been_activated_or_is_blocked' : 'something_went_wrong',
      ),
    }),
  );

interface Options {
  from?: string;
  /** The parameters with which the screen was last opened. `confirmation` activates the account. */
  params: { confirmation?: Confirmation };
  /** Shown until the form is sent, or has another notice. */
  firstNotice?: NoticeProps;
  /** Shows an error for an e-mail address that no account uses. */
  refusesUnknownEmail: boolean;
  onSignedIn: () => void;
}

/** The sign-in form of the account and of the booking of an appointment. */
export function useSignIn({ from, params, firstNotice, refusesUnknownEmail, onSignedIn }: Options) {
  const { confirmation } = params;
  // The screen can be opened again with new parameters while it is still open. A notice for the former ones is then hidden.
  const [shown, setShown] = useState<{ params: object; notice?: NoticeProps }>();
  const setNotice = (notice?: NoticeProps) => setShown({ params, notice });
  const notice = shown?.params === params ? shown.notice : firstNotice;

  const showOutcome = useEffectEvent(setNotice);
  useEffect(() => {
    let isNewest = true;
    if (confirmation) void confirm(confirmation).then((outcome) => isNewest && showOutcome(outcome));
    return () => {
      isNewest = false;
    };
  }, [confirmation]);

  const { begin, ...entrance } = useSignInAttempt(from, onSignedIn);

  const form = useForm({
    start: { email: '', password: '' },
    check: ({ email, password }) => ({
      email: emailFault(email, isUsualEmail),
      password: passwordFault(password),
    }),
    send({ email, password }) {
      const { signal, complete, untilAborted } = begin();
      return untilAborted(async () => {
        setNotice(undefined);
        const isActive = await isAccountActive(email).catch((failure) => {
          if (statusOf(failure) !== 404) throw failure;
        });
        if (signal.aborted) return;
        if (!isActive) {
          if (isActive === false) AnalyticsTracker.trackErrorOccured(...BLOCKED_ACCOUNT);
          return setNotice({ message: t('your_account_has_not_been_activated_or_is_blocked') });
        }
        const userToken = await requestToken(email, password);
        if (!userToken) {
          const refusal =
            from === 'Appointment' ? 'wrong_email_and_password' : 'unrecognized_email_address_or_password';
          return { email: '', password: t(refusal) };
        }
        await complete({ userToken, way: 'Email' });
      });
    },
  });

  async function checkEmail() {
    const { email } = form.values;
    if (!refusesUnknownEmail || !isUsualEmail(email)) return;
    if (await isEmailAvailable(email).catch(orElse(false))) form.refuse({ email: t('user_not_register') });
  }

  return { form, checkEmail, notice, ...entrance };
}
