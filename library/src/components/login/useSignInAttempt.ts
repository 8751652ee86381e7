import { useEffect, useRef, useState } from 'react';
import { messageOf, statusOf } from '../../api/call';
import { t } from '../../i18n';
import { reportFault } from '../../platform/failures';
import { showToast } from '../../platform/toast';
import { forgetSession, switchOffBiometrics } from '../../services/login/keptSession';
import { beginSignIn, completeSignIn, type SignInResult, type Origin } from '../../services/login/signIn';

/** What the forms for sign-in and registration share. Closing the page aborts an attempt that is still running. */
export function useSignInAttempt(from: Origin['from'], onSignedIn: () => void) {
  const [isSigningIn, setSigningIn] = useState(false);
  const isBusy = useRef(false);
  const attempt = useRef<AbortController>(undefined);
  useEffect(() => () => attempt.current?.abort(), []);

  /** Aborts the previous attempt. Call it before the first request. */
  function begin() {
    const { signal } = (attempt.current = beginSignIn());
    const aborted = new Promise<undefined>((end) => signal.addEventListener('abort', () => end(undefined)));
    return {
      signal,
      /** Takes the steps of the attempt, but doesn't wait for the rest once it is aborted: the form can be used again at once. */
      untilAborted: <Result>(steps: () => Promise<Result>) => Promise.race([steps(), aborted]),
      async complete(result: SignInResult) {
        if (await completeSignIn(result, from, signal)) onSignedIn();
      },
    };
  }

  /** Signs in by biometrics or another service. `open` returns undefined if the shopper cancels. */
  async function signInBy(open: () => Promise<SignInResult | undefined>) {
    if (isBusy.current) return;
    isBusy.current = true;
    setSigningIn(true);
    const { signal, complete } = begin();
    try {
      const result = await open();
      if (result) await complete(result);
    } catch (failure) {
      if (signal.aborted) return;
      reportFault(failure);
      if (statusOf(failure) !== 401) return showToast(messageOf(failure) ?? t('something_went_wrong'));
      // The stored session has ended.
      switchOffBiometrics();
      await forgetSession();
      showToast(t('session_timed_out'));
    } finally {
      isBusy.current = false;
      setSigningIn(false);
    }
  }

  return { isSigningIn, begin, signInBy, abort: () => attempt.current?.abort() };
}
