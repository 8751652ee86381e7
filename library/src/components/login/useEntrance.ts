import { useRef, useState } from 'react';
import { messageOf, statusOf } from '../../api/call';
import { HttpFailure } from '../../api/http';
import { t } from '../../i18n';
import { report } from '../../platform/failures';
import { showToast } from '../../platform/toast';
import { forgetSession, switchOffBiometrics } from '../../services/login/keptSession';
import { completeSignIn, type Entrance, type Origin } from '../../services/login/signIn';

/** Signs in by biometrics or another service. Only one attempt runs at a time. */
export function useEntrance(from: Origin['from'], onSignedIn: () => void) {
  const [isEntering, setEntering] = useState(false);
  const isBusy = useRef(false);

  /** `open` returns undefined if the shopper cancels. */
  async function enterBy(open: () => Promise<Entrance | undefined>) {
    if (isBusy.current) return;
    isBusy.current = true;
    setEntering(true);
    try {
      const entrance = await open();
      if (!entrance) return;
      await completeSignIn(entrance, from);
      onSignedIn();
    } catch (failure) {
      if (!(failure instanceof HttpFailure)) report(failure);
      if (statusOf(failure) !== 401) return showToast(messageOf(failure) ?? t('something_went_wrong'));
      // The stored session has ended.
      switchOffBiometrics();
      await forgetSession();
      showToast(t('session_timed_out'));
    } finally {
      isBusy.current = false;
      setEntering(false);
    }
  }

  return { isEntering, enterBy };
}
