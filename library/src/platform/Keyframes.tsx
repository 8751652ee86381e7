import { useEffect, useEffectEvent, useState } from 'react';
import { Animated, Easing, type ViewProps } from 'react-native';

/** The style at one point of the animation. Properties that are left out have their usual values. */
export interface Keyframe {
  /** Between 0, the start, and 1, the end. */
  at: number;
  x?: number;
  y?: number;
  scale?: number;
  opacity?: number;
}

export interface KeyframesProps extends ViewProps {
  frames: Keyframe[];
  /** The total duration in milliseconds. */
  duration: number;
  onEnd?: () => void;
}

/** An eased animation that runs once and keeps its last frame. */
export function Keyframes({ frames, duration, onEnd, style, ...rest }: KeyframesProps) {
  const [place] = useState(() => new Animated.Value(0));
  const start = useEffectEvent(() => {
    const steps = frames.slice(1).map(({ at }, index) =>
      Animated.timing(place, {
        toValue: index + 1,
        duration: (at - frames[index].at) * duration,
        easing: Easing.inOut(Easing.ease),
        useNativeDriver: true,
      }),
    );
    const run = Animated.sequence(steps);
    run.start(({ finished }) => finished && onEnd?.());
    return run;
  });
  useEffect(() => {
    const run = start();
    return () => run.stop();
  }, []);

  const along = (value: (frame: Keyframe) => number) =>
    place.interpolate({ inputRange: frames.map((_, index) => index), outputRange: frames.map(value) });
  const moved = {
    opacity: along(({ opacity = 1 }) => opacity),
    transform: [
      { translateX: along(({ x = 0 }) => x) },
      { translateY: along(({ y = 0 }) => y) },
      { scale: along(({ scale = 1 }) => scale) },
    ],
  };
  return <Animated.View {...rest} style={[style, moved]} />;
}
