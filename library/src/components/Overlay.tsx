import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { useBackButton, useIsInFront } from '../navigation';
import { AboveKeyboard } from '../platform/AboveKeyboard';
import { Modal } from '../platform/Modal';

interface Props extends Omit<ComponentProps<typeof Modal>, 'isHidden' | 'onRequestClose'> {
  onClose: () => void;
}

/** A layer above the page. The back button and Escape close it. It is hidden while another page is in front. */
export function Overlay({ onClose, children, ...rest }: Props) {
  const isInFront = useIsInFront();
  useBackButton(onClose);
  return (
    <Modal transparent {...rest} isHidden={!isInFront} onRequestClose={onClose}>
      <AboveKeyboard style={styles.whole}>
        {/* Measures the safe area again: above an open keyboard, the content needs no inset at the bottom. */}
        <SafeAreaProvider>{children}</SafeAreaProvider>
      </AboveKeyboard>
    </Modal>
  );
}

const styles = StyleSheet.create({ whole: { flex: 1 } });
