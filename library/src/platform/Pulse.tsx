import { useEffect, useState } from 'react';
import { Animated, type ViewProps } from 'react-native';

/** Fades its content in and out until it is unmounted. */
export function Pulse({ style, ...rest }: ViewProps) {
  const [opacity] = useState(() => new Animated.Value(1));
  useEffect(() => {
    const fade = (toValue: number) =>
      Animated.timing(opacity, { toValue, duration: 800, useNativeDriver: true });
    const pulse = Animated.loop(Animated.sequence([fade(0.2), fade(1)]));
    pulse.start();
    return () => pulse.stop();
  }, [opacity]);
  return <Animated.View {...rest} style={[style, { opacity }]} />;
}
