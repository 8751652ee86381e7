import { useEffect, useState } from 'react';
import { showFailure } from '../../services/showFailure';

/** Milliseconds until another code may be requested. */
const RESEND_DELAY = 30_000;

type Request = () => Promise<unknown>;

/** Requests one-time codes, and counts the seconds until the next may be requested. There is no wait after a failure. */
export function useOneTimeCode() {
  const [sent, setSent] = useState<{ at: number; request: Request; failure?: string }>();
  const [now, setNow] = useState(0);
  const isWaiting = !!sent && sent.failure === undefined && now < sent.at + RESEND_DELAY;

  useEffect(() => {
    if (!isWaiting) return;
    const timer = setInterval(() => setNow(Date.now()), 1000);
    return () => clearInterval(timer);
  }, [isWaiting]);

  function send(request: Request) {
    const at = Date.now();
    setNow(at);
    setSent({ at, request });
    const fail = (failure: string) =>
      setSent((current) => (current?.at === at ? { ...current, failure } : current));
    request().catch((failure) => showFailure(failure, fail));
  }

  return {
    isSent: !!sent,
    /** Why the last request failed. */
    failure: sent?.failure,
    secondsLeft: isWaiting ? Math.ceil((sent.at + RESEND_DELAY - now) / 1000) : 0,
    send,
    resend: () => sent && send(sent.request),
    reset: () => setSent(undefined),
  };
}

export type OneTimeCode = ReturnType<typeof useOneTimeCode>;
