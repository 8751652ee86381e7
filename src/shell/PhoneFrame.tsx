import { isRTL } from 'brisalde/platform/direction';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

/** In a browser the toolkit reads from the outermost view what `start` and `end` mean. Phones know it. */
const direction = { dir: isRTL ? 'rtl' : 'ltr' };

/** The outermost view. How it stands in a window wider than a phone is told in `public/index.html`. */
export function PhoneFrame({ children }: { children: ReactNode }) {
  return (
    <View role="main" style={styles.frame} {...direction}>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ frame: { flex: 1 } });
