import { type ReactNode, useEffect, useState } from 'react';
import { Animated, StyleSheet, Text, View } from 'react-native';
import { windowHeight } from './device';
import { splash } from './splash';
import { shownToast, type Toast } from './toast';

const FADE_IN = 750;
const FADE_OUT = 1000;

function ToastView({ toast }: { toast: Toast }) {
  const [opacity] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const fade = (toValue: number, duration: number) =>
      Animated.timing(opacity, { toValue, duration, useNativeDriver: false });
    const run = Animated.sequence([fade(1, FADE_IN), Animated.delay(toast.duration), fade(0, FADE_OUT)]);
    run.start(({ finished }) => finished && shownToast.set(undefined));
    return () => run.stop();
  }, [opacity, toast]);
  return (
    <Animated.View style={[styles.toast, { opacity }]} aria-live="polite">
      <Text style={styles.message}>{toast.message}</Text>
    </Animated.View>
  );
}

/** What lies over every screen: the notice of the moment, and the launch picture before a restart. */
export function Overlays({ launchPicture }: { launchPicture?: ReactNode }) {
  const toast = shownToast.use();
  const isCovered = splash.use();
  return (
    <>
      {toast && <ToastView toast={toast} />}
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
