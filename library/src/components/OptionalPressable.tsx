import type { ComponentProps } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { Pressable } from '../platform/Pressable';

interface Props extends Omit<ComponentProps<typeof Pressable>, 'children' | 'style'> {
  children: ComponentProps<typeof View>['children'];
  style?: StyleProp<ViewStyle>;
}

/**
 * A button or link that is a plain view without `onPress`. Screen readers would say that a disabled `Pressable` is "dimmed",
 * also if it only shows a text.
 */
export const OptionalPressable = ({ onPress, disabled, ...props }: Props) =>
  onPress ? <Pressable disabled={disabled} onPress={onPress} {...props} /> : <View accessible {...props} />;
