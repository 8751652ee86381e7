import { isRTL } from 'brisalde/platform/direction';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

/** In a browser react-native-web needs the direction for `start` and `end` on the outermost view. */
const direction = { dir: isRTL ? 'rtl' : 'ltr' };

/** The outermost view. `public/index.html` holds its style in a window wider than a phone. */
export function PhoneFrame({ children }: { children: ReactNode }) {
  return (
    <View role="main" style={styles.frame} {...direction}>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ frame: { flex: 1 } });
