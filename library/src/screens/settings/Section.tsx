import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { KorTitleText } from '../../components/headers/KorTitleText';
import { GUTTER, ofHeight } from '../../theme/sizes';

interface Props {
  title: string;
  testID?: string;
  children: ReactNode;
}

export function Section({ title, testID, children }: Props) {
  return (
    <View style={styles.section}>
      <KorTitleText testID={testID} label={title} style={styles.title} />
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  section: { marginTop: ofHeight(3) },
  title: { marginHorizontal: GUTTER, marginBottom: ofHeight(1) },
});
