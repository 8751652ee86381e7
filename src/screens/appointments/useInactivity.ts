import { onKeyboard } from 'brisalde/platform/keyboard';
import { useEffect, useEffectEvent, useRef } from 'react';

const INACTIVITY_TIME_OUT = 20 * 60_000;

/**
 * Calls `onExpire` when the shopper has touched nothing for 20 minutes while `isWatched` was true. Each `step` begins the time
 * anew, too: keyboards and screen readers press buttons without a touch. Returns the props of the view whose touches count.
 */
export function useInactivity(isWatched: boolean, step: string, onExpire: () => void) {
  const touchedAt = useRef(0);
  const expire = useEffectEvent(onExpire);

  function touch() {
    touchedAt.current = Date.now();
    return false; // The touch is left to the views inside.
  }

  useEffect(() => {
    if (!isWatched) return undefined;
    let timer: ReturnType<typeof setTimeout>;
    // Timers stand still while the app is in the background, so the time is compared.
    function check() {
      const left = touchedAt.current + INACTIVITY_TIME_OUT - Date.now();
      if (left > 0) timer = setTimeout(check, left);
      else expire();
    }
    touchedAt.current = Date.now();
    check();
    const stop = onKeyboard(touch);
    return () => {
      clearTimeout(timer);
      stop();
    };
  }, [isWatched, step]);

  return { onStartShouldSetResponderCapture: touch, onMoveShouldSetResponderCapture: touch };
}
