import { useEffect, useRef } from 'react';
import { View, type ViewProps } from 'react-native';
import { FADE_IN, FADE_OUT, shownToast, type Toast } from './toast';

/** The browser's own animation does without the toolkit's, which is big. */
export function ToastFade({ toast, ...rest }: ViewProps & { toast: Toast }) {
  const view = useRef<View>(null);
  useEffect(() => {
    const whole = FADE_IN + toast.duration + FADE_OUT;
    const run = (view.current as unknown as Element).animate(
      { opacity: [0, 1, 1, 0], offset: [0, FADE_IN / whole, 1 - FADE_OUT / whole, 1] },
      whole,
    );
    run.onfinish = () => shownToast.set(undefined);
    return () => run.cancel();
  }, [toast]);
  return <View {...rest} ref={view} aria-live="polite" />;
}
