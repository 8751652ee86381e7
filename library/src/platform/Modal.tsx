import { Modal as NativeModal, type ModalProps as NativeModalProps, StyleSheet, View } from 'react-native';
import { Column } from './Column';

export interface ModalProps extends Omit<NativeModalProps, 'visible'> {
  isHidden: boolean;
}

/**
 * A view above all others. While it is hidden it keeps its content, with all that was typed. React Native's own
 * `visible` would unmount it.
 */
export const Modal = ({ isHidden, children, ...rest }: ModalProps) => (
  <View style={[styles.holder, isHidden && styles.hidden]}>
    <NativeModal {...rest}>
      <Column>{children}</Column>
    </NativeModal>
  </View>
);

const styles = StyleSheet.create({ holder: { position: 'absolute' }, hidden: { display: 'none' } });
