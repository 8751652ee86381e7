import { Modal as NativeModal, type ModalProps as NativeModalProps, StyleSheet, View } from 'react-native';

export interface ModalProps extends Omit<NativeModalProps, 'visible'> {
  isHidden: boolean;
}

/**
 * A view above all others. While it is hidden it keeps its content, with all that was typed. React Native's own
 * `visible` would unmount it.
 */
export const Modal = ({ isHidden, ...rest }: ModalProps) => (
  <View style={[styles.holder, isHidden && styles.hidden]}>
    <NativeModal {...rest} />
  </View>
);

const styles = StyleSheet.create({ holder: { position: 'absolute' }, hidden: { display: 'none' } });
