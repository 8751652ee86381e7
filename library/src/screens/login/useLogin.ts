import { useEffect, useEffectEvent, useState } from 'react';
import { statusOf } from '../../api/call';
import { useForm } from '../../components/forms/useForm';
import type { Toast } from '../../components/notices/Notice';
import { passwordFault } from '../../domain/login/password';
import { emailFault, isEmail } from '../../domain/validation';
import { t } from '../../i18n';
import { useFocus, useNavigation, useParams, useRouteName } from '../../navigation';
import { isEmailAvailable } from '../../services/login/emailAddresses';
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
  const params = useParams<'Login'>();
  const { url, ...origin } = params;
  const { from, redirectData } = origin;
  const isForCheckout = from === 'Checkout';
  // A notice belongs to the parameters with which the page was last opened: it may have been open before.
  const [shown, setShown] = useState<{ params: object; notice?: Toast }>();
  const setNotice = (notice?: Toast) => setShown({ params, notice });
  const isReset = from === 'changepassword';
  const firstNotice = isReset ? { message: t('password_changed'), isvalid: true } : undefined;
  const notice = shown?.params === params ? shown.notice : firstNotice;

  useEffect(() => {
    dispatch(fromCheckout(isForCheckout));
    if (isForCheckout && !isGuestUser()) leaveSignIn({ from }, navigation);
  }, [dispatch, from, isForCheckout, navigation]);

  const showOutcome = useEffectEvent(setNotice);
  useEffect(() => {
    if (url) void confirm(url).then((outcome) => showOutcome(outcome));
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

  const isOpenedByLink = useRouteName() === 'LoginDeepLink';
  async function checkEmail() {
    const { email } = form.values;
    if (!isOpenedByLink || !isEmail(email)) return;
    if (await isEmailAvailable(email).catch(() => false)) form.refuse({ email: t('user_not_register') });
  }

  useFocus(() => {
    callDYPageViewEvent('SignIn', 'OTHER');
    return () => form.set(EMPTY);
  });

  return {
    form,
    checkEmail,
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
