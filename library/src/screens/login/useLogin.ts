import { useEffect } from 'react';
import { t } from '../../i18n';
import { useFocusEffect, useNavigation, useParams, useRouteName } from '../../navigation';
import { callDYPageViewEvent } from '../../services/analytics/personalisation';
import { leaveSignIn } from '../../services/login/signIn';
import { useAppDispatch } from '../../state/hooks';
import { fromCheckout, isGuestUser } from '../../state/login';
import { useSignIn } from '../../components/login/useSignIn';

/** A shopper who comes from one of these pages signs in by password: the sign-in with other accounts is not offered. */
const FOR_PASSWORD = ['ChangePassword', 'changepassword', 'Home'];

export function useLogin() {
  const navigation = useNavigation();
  const dispatch = useAppDispatch();
  const params = useParams<'Login'>();
  const { from, redirectData } = params;
  const isForCheckout = from === 'Checkout';

  useEffect(() => {
    dispatch(fromCheckout(isForCheckout));
    if (isForCheckout && !isGuestUser()) leaveSignIn({ from }, navigation);
  }, [dispatch, from, isForCheckout, navigation]);

  const signIn = useSignIn({
    from,
    params,
    firstNotice: from === 'changepassword' ? { message: t('password_changed'), isvalid: true } : undefined,
    refusesUnknownEmail: useRouteName() === 'LoginDeepLink',
    onSignedIn: () => leaveSignIn(params, navigation),
  });

  useFocusEffect(() => {
    callDYPageViewEvent('SignIn', 'OTHER');
    return signIn.form.clear;
  });

  return {
    signIn,
    isForCheckout,
    hasOtherAccounts: !from || !FOR_PASSWORD.includes(from),
    register: () => navigation.navigate('Register', { from: isForCheckout ? from : 'login', redirectData }),
    goOnAsGuest: () => navigation.navigate('SinglePageCheckout'),
  };
}
