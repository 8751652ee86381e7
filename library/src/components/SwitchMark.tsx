import { StyleSheet, View } from 'react-native';
import { lightTheme as theme } from '../theme/palettes';

interface Props {
  isOn: boolean;
  testID?: string;
}

/** A switch that is on or off. The row around it has the ARIA role. */
export const SwitchMark = ({ isOn, testID }: Props) => (
  <View testID={testID} style={[styles.track, isOn && styles.on]}>
    <View style={styles.knob} />
  </View>
);

const styles = StyleSheet.create({
  track: { width: 36, padding: 2, borderRadius: 11, backgroundColor: theme.grey },
  on: { alignItems: 'flex-end', backgroundColor: theme.primary },
  knob: { width: 18, height: 18, borderRadius: 9, backgroundColor: theme.white },
});
