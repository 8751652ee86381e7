import type { ComponentPropsWithRef } from 'react';
import { Pressable as Toolkit } from 'react-native';

interface Props extends ComponentPropsWithRef<typeof Toolkit> {
  'aria-pressed'?: boolean;
  'aria-current'?: 'step';
}

/** React Native drops `aria-pressed` and `aria-current`. Screen readers of phones call both "selected". */
export const Pressable = ({ 'aria-pressed': isPressed, 'aria-current': current, ...props }: Props) => (
  <Toolkit aria-selected={isPressed ?? (current && true)} {...props} />
);
