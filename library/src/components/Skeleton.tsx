import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { Pulse } from '../platform/Pulse';
import { lightTheme as theme } from '../theme/palettes';
import { ofHeight } from '../theme/sizes';

interface Props {
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** The placeholder of a page or a list while it loads. It consists of pulsing shapes. */
export const Skeleton = ({ style, children }: Props) => (
  <View aria-busy style={styles.skeleton}>
    <Pulse style={style}>{children}</Pulse>
  </View>
);

/** A part of a placeholder. */
export const Shape = ({ style }: Props) => <View style={[styles.shape, style]} />;

const styles = StyleSheet.create({
  skeleton: { overflow: 'hidden', maxHeight: ofHeight(100) },
  shape: { borderRadius: 4, backgroundColor: theme.light_blue },
});
