import type { ComponentPropsWithRef } from 'react';
import { type GestureResponderEvent, Pressable as Toolkit } from 'react-native';
import { isDoubleTap } from './doubleTap';
import { monitoring } from './sdk/monitoring';

let last: { at: number; x: number; y: number; on: unknown } | undefined;

/**
 * Whether a press is the second one of a double tap, and another element has taken the place of the first. The press was
 * meant for that one. On Android, presses by a screen reader or a keyboard have no place.
 */
function isMeantForAnother({ currentTarget, nativeEvent }: GestureResponderEvent) {
  const { timestamp: at, pageX: x, pageY: y } = nativeEvent;
  if (x === undefined) return false;
  const press = { at, x, y, on: currentTarget };
  const isStray = isDoubleTap(press, last) && last?.on !== currentTarget;
  last = isStray ? { ...press, on: last?.on } : press;
  return isStray;
}

interface Props extends ComponentPropsWithRef<typeof Toolkit> {
  'aria-pressed'?: boolean;
  'aria-current'?: 'step';
}

/** React Native drops `aria-pressed` and `aria-current`. Screen readers of phones call both "selected". */
export function Pressable({ 'aria-pressed': isPressed, 'aria-current': current, onPress, ...props }: Props) {
  const press = monitoring.reportPresses(props.testID, onPress);
  return (
    <Toolkit
      aria-selected={isPressed ?? (current && true)}
      onPress={press && ((event) => !isMeantForAnother(event) && press(event))}
      {...props}
    />
  );
}
