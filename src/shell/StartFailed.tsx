import { TryAgain } from 'brisalde/components/notices/TryAgain';
import { restartApp } from 'brisalde/platform/restart';
import { hideSplash } from 'brisalde/platform/splash';
import { Wrapper } from 'brisalde/theme/text';
import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { PhoneFrame } from './PhoneFrame';

/** Shown when the start of the app fails or takes too long. */
export function StartFailed() {
  useEffect(hideSplash, []);
  return (
    <PhoneFrame>
      <Wrapper style={styles.page}>
        <TryAgain onPress={restartApp} />
      </Wrapper>
    </PhoneFrame>
  );
}

const styles = StyleSheet.create({ page: { justifyContent: 'center' } });
