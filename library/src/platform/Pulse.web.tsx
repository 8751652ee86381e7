import { StyleSheet, View, type ViewProps, type ViewStyle } from 'react-native';

export const Pulse = ({ style, ...rest }: ViewProps) => <View {...rest} style={[styles.pulse, style]} />;

// The browser's animations stay smooth while scripts run.
const styles = StyleSheet.create({
  pulse: {
    animationKeyframes: { from: { opacity: 1 }, to: { opacity: 0.2 } },
    animationDuration: '0.8s',
    animationDirection: 'alternate',
    animationIterationCount: 'infinite',
    animationTimingFunction: 'ease-in-out',
  } as ViewStyle,
});
