import { useEffect, useState } from 'react';
import { Animated, Easing, type ViewProps } from 'react-native';

/** Milliseconds for fading out and in again. */
const PERIOD = 1600;

/** Fades its content in and out until it is unmounted. The phone repeats it without JavaScript. */
export function Pulse({ style, ...rest }: ViewProps) {
  const [phase] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const once = Animated.timing(phase, {
      toValue: 1,
      duration: PERIOD,
      easing: Easing.linear,
      useNativeDriver: true,
    });
    const pulse = Animated.loop(once);
    pulse.start();
    return () => pulse.stop();
  }, [phase]);
  // Eased: it is slower where it turns round.
  const opacity = phase.interpolate({
    inputRange: [0, 0.125, 0.375, 0.5, 0.625, 0.875, 1],
    outputRange: [1, 0.9, 0.3, 0.2, 0.3, 0.9, 1],
  });
  return <Animated.View {...rest} style={[style, { opacity }]} />;
}
