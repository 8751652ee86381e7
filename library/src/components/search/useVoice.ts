import { useEffect, useEffectEvent, useReducer, useState } from 'react';
import { t } from '../../i18n';
import { isRTL } from '../../platform/direction';
import { recognizeSpeech } from '../../platform/speech';

/** Milliseconds without a further word after which the phrase is complete. */
const PHRASE_END_DELAY = 3000;
/** Milliseconds for which the complete phrase is shown. */
const PHRASE_DURATION = 1000;

/** Listens to the shopper, and calls `search` with the complete phrase. */
export function useVoice(search: (phrase: string) => void) {
  const [attempt, tryAgain] = useReducer((attempts: number) => attempts + 1, 1);
  const [hasFailed, setFailed] = useState(false);
  const [heard, setHeard] = useState<{ phrase: string }>();
  const [accepted, accept] = useState<typeof heard>();
  const finish = useEffectEvent(search);

  useEffect(
    () =>
      recognizeSpeech(isRTL ? 'ar-KW' : 'en-US', {
        onPhrase: (phrase) => setHeard({ phrase }),
        onFailure: () => setFailed(true),
      }),
    [attempt],
  );
  useEffect(() => {
    if (!heard?.phrase) return;
    const timers = [
      setTimeout(accept, PHRASE_END_DELAY, heard),
      setTimeout(() => finish(heard.phrase), PHRASE_END_DELAY + PHRASE_DURATION),
    ];
    return () => timers.forEach(clearTimeout);
  }, [heard]);

  const isAccepted = heard !== undefined && heard === accepted;
  const isListening = !heard && !hasFailed;
  return {
    isAccepted,
    hasFailed: hasFailed && !isAccepted,
    text: hasFailed && !isAccepted ? t('tap_to_speak') : (heard?.phrase ?? t('listening')),
    listen() {
      if (isListening) return;
      setFailed(false);
      setHeard(undefined);
      tryAgain();
    },
  };
}
