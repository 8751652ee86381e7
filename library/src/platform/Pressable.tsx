import type { ComponentPropsWithRef } from 'react';
import { Pressable as Toolkit } from 'react-native';
import { monitoring } from './sdk/monitoring';

interface Props extends ComponentPropsWithRef<typeof Toolkit> {
  'aria-pressed'?: boolean;
  'aria-current'?: 'step';
}

/** React Native drops `aria-pressed` and `aria-current`. Screen readers of phones call both "selected". */
export const Pressable = ({
  'aria-pressed': isPressed,
  'aria-current': current,
  onPress,
  ...props
}: Props) => (
  <Toolkit
    aria-selected={isPressed ?? (current && true)}
    onPress={monitoring.reportPresses(props.testID, onPress)}
    {...props}
  />
);
