import { useEffectEvent, useLayoutEffect, useRef } from 'react';
import { View } from 'react-native';
import type { Keyframe, KeyframesProps } from './Keyframes';

const styleOf = ({ at: offset, x = 0, y = 0, scale = 1, opacity = 1 }: Keyframe) => ({
  offset,
  opacity,
  transform: `translate(${x}px, ${y}px) scale(${scale})`,
  easing: 'ease-in-out',
});

/**
 * Uses the browser's animations, which stay smooth while scripts run, and avoids the large animation code of
 * react-native-web.
 */
export function Keyframes({ frames, duration, onEnd, ...rest }: KeyframesProps) {
  const view = useRef<View>(null);
  const start = useEffectEvent(() => {
    const element = view.current as unknown as Element;
    const run = element.animate(frames.map(styleOf), { duration, fill: 'forwards' });
    run.onfinish = () => onEnd?.();
    return run;
  });
  useLayoutEffect(() => {
    const run = start();
    return () => run.cancel();
  }, []);
  return <View {...rest} ref={view} />;
}
