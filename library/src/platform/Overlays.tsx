import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { windowHeight } from './device';
import { useLiveAnnouncement } from './accessibility';
import { Keyframes } from './Keyframes';
import { MAX_FONT_SCALE } from './phoneSize';
import { rootLayer } from './rootLayer';
import { splash } from './splash';
import { shownToast, type Toast as Shown } from './toast';

const FADE_IN = 750;
const FADE_OUT = 1000;

function fadingAround(milliseconds: number) {
  const duration = FADE_IN + milliseconds + FADE_OUT;
  const frames = [
    { at: 0, opacity: 0 },
    { at: FADE_IN / duration },
    { at: 1 - FADE_OUT / duration },
    { at: 1, opacity: 0 },
  ];
  return { duration, frames };
}

function Toast({ message, duration }: Shown) {
  useLiveAnnouncement(message);
  return (
    <Keyframes
      {...fadingAround(duration)}
      onEnd={() => shownToast.set(undefined)}
      aria-live="polite"
      style={styles.toast}
    >
      <Text maxFontSizeMultiplier={MAX_FONT_SCALE} style={styles.message}>
        {message}
      </Text>
    </Keyframes>
  );
}

/** The views above all screens: `rootLayer`, the toast, and the launch image before a restart. */
export function Overlays({ launchPicture }: { launchPicture?: ReactNode }) {
  const toast = shownToast.useValue();
  const isCovered = splash.useValue();
  return (
    <>
      {rootLayer.useValue()}
      {toast && <Toast key={toast.id} {...toast} />}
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
