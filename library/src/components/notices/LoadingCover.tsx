import { StyleSheet, View } from 'react-native';
import { KorLoader } from './KorLoader';

/** A spinner above the view around it, whose content can't be pressed meanwhile. */
export const LoadingCover = () => (
  // Otherwise phones leave out this view, because it draws nothing, and what lies behind it can be pressed.
  <View collapsable={false} style={StyleSheet.absoluteFill}>
    <KorLoader loading />
  </View>
);
