import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { windowHeight } from './device';
import { splash } from './splash';
import { shownToast } from './toast';
import { ToastFade } from './ToastFade';

/** What lies over every screen: the notice of the moment, and the launch picture before a restart. */
export function Overlays({ launchPicture }: { launchPicture?: ReactNode }) {
  const toast = shownToast.use();
  const isCovered = splash.use();
  return (
    <>
      {toast && (
        <ToastFade toast={toast} style={styles.toast}>
          <Text style={styles.message}>{toast.message}</Text>
        </ToastFade>
      )}
      {isCovered && <View style={styles.cover}>{launchPicture}</View>}
    </>
  );
}

const styles = StyleSheet.create({
  toast: {
    position: 'absolute',
    top: windowHeight * 0.41,
    maxWidth: '85%',
    alignSelf: 'center',
    padding: 10,
    borderRadius: 5,
    backgroundColor: 'rgba(128, 128, 128, 0.8)',
    pointerEvents: 'none',
  },
  message: { color: '#ffffff', textAlign: 'center' },
  cover: {
    position: 'absolute',
    inset: 0,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#f8f9fa',
  },
});
