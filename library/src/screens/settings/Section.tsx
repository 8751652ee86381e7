import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { KorTitleText } from '../../components/headers/KorTitleText';
import { GUTTER, ofHeight } from '../../theme/sizes';

export function Section({ title, children }: { title: string; children: ReactNode }) {
  return (
    <View style={styles.section}>
      <KorTitleText label={title} style={styles.title} />
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  section: { marginTop: ofHeight(3) },
  title: { marginHorizontal: GUTTER, marginBottom: ofHeight(1) },
});
