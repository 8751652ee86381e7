import type { ComponentPropsWithRef, FC } from 'react';
import { Pressable as Toolkit } from 'react-native';

export const Pressable: FC<ComponentPropsWithRef<typeof Toolkit>> = Toolkit;
