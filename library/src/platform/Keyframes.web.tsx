import { useEffectEvent, useLayoutEffect, useRef } from 'react';
import { View } from 'react-native';
import type { Keyframe, KeyframesProps } from './Keyframes';

const styleOf = ({ at: offset, x = 0, y = 0, scale = 1, opacity = 1 }: Keyframe) => ({
  offset,
  opacity,
  transform: `translate(${x}px, ${y}px) scale(${scale})`,
  easing: 'ease-in-out',
});

/** The browser's own animation goes on while scripts keep the page busy, and does without the toolkit's, which is big. */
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
