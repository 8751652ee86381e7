import { useEffect, useState } from 'react';
import { Animated, type ViewProps } from 'react-native';
import { FADE_IN, FADE_OUT, shownToast, type Toast } from './toast';

/** Lets a notice come and go softly. */
export function ToastFade({ toast, style, ...rest }: ViewProps & { toast: Toast }) {
  const [opacity] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const fade = (toValue: number, duration: number) =>
      Animated.timing(opacity, { toValue, duration, useNativeDriver: true });
    const run = Animated.sequence([fade(1, FADE_IN), Animated.delay(toast.duration), fade(0, FADE_OUT)]);
    run.start(({ finished }) => finished && shownToast.set(undefined));
    return () => run.stop();
  }, [opacity, toast]);
  return <Animated.View {...rest} style={[style, { opacity }]} aria-live="polite" />;
}
