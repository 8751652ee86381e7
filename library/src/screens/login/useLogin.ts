import { useEffect, useState } from 'react';
import { statusOf } from '../../api/call';
import { useForm } from '../../components/forms/useForm';
import type { Toast } from '../../components/notices/Notice';
import { passwordFault } from '../../domain/login/password';
import { emailFault } from '../../domain/validation';
import { t } from '../../i18n';
import { useFocus, useNavigation, useParams } from '../../navigation';
import { confirmAccount } from '../../services/login/registration';
import { callDYPageViewEvent } from '../../services/analytics/personalisation';
import {
  completeSignIn,
  isOpen,
  leaveSignIn,
  openKeptSession,
  openSession,
} from '../../services/login/signIn';
import { AnalyticsTracker } from '../../services/analytics/tracker';
import { fromCheckout, isGuestUser } from '../../state/login';
import { useAppDispatch } from '../../state/hooks';
import { useEntrance } from './useEntrance';

/** From these pages the shopper comes to sign in by password, so that other accounts are not offered. */
const FOR_PASSWORD = ['ChangePassword', 'changepassword', 'Home'];

const EMPTY = { email: '', password: '' };

function reportBlockedAccount(email: string) {
  const message = `${email}Your account has not been activated or is blocked`;
  AnalyticsTracker.trackErrorOccured(message.slice(0, 98), 'loginfail', 'Login', 'loginfail_email');
}

/** Activates the account with the link of a confirmation e-mail, and returns the notice for the page. */
const confirm = (link: string): Promise<Toast> =>
  confirmAccount(link).then(
    () => ({ message: t('email_successfully_verified'), isvalid: true }),
    (failure) => ({
      message: t(
        statusOf(failure) ? 'your_account_has_not_been_activated_or_is_blocked' : 'something_went_wrong',
      ),
    }),
  );

export function useLogin() {
  const navigation = useNavigation();
  const dispatch = useAppDispatch();
  const { url, ...origin } = useParams<'Login'>();
  const { from, redirectData } = origin;
  const isForCheckout = from === 'Checkout';
  const [notice, setNotice] = useState<Toast | undefined>(
    from === 'changepassword' ? { message: t('password_changed'), isvalid: true } : undefined,
  );

  useEffect(() => {
    dispatch(fromCheckout(isForCheckout));
    if (isForCheckout && !isGuestUser()) leaveSignIn({ from }, navigation);
  }, [dispatch, from, isForCheckout, navigation]);

  useEffect(() => {
    if (url) void confirm(url).then(setNotice);
  }, [url]);

  const { isEntering, enterBy } = useEntrance(origin);

  const form = useForm({
    start: EMPTY,
    check: ({ email, password }) => ({ email: emailFault(email), password: passwordFault(password) }),
    async send({ email, password }) {
      setNotice(undefined);
      if (!(await isOpen(email))) {
        reportBlockedAccount(email);
        return setNotice({ message: t('your_account_has_not_been_activated_or_is_blocked') });
      }
      const userToken = await openSession(email, password);
      if (!userToken) return { email: '', password: t('unrecognized_email_address_or_password') };
      await completeSignIn({ userToken, way: 'Email' }, origin, navigation);
    },
  });

  useFocus(() => {
    callDYPageViewEvent('SignIn', 'OTHER');
    return () => form.set(EMPTY);
  });

  return {
    form,
    notice,
    isForCheckout,
    isEntering,
    enterBy,
    hasOtherAccounts: !from || !FOR_PASSWORD.includes(from),
    signInByTouch: () => void enterBy(openKeptSession),
    register: () => navigation.navigate('Register', { from: isForCheckout ? from : 'login', redirectData }),
    goOnAsGuest: () => navigation.navigate('SinglePageCheckout'),
  };
}
