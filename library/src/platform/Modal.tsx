import { Modal as NativeModal, type ModalProps as NativeModalProps, StyleSheet, View } from 'react-native';
import { Column } from './Column';
import { IS_IOS } from './device';
import { invisibleStyle } from './outOfSight';

export interface ModalProps extends Omit<NativeModalProps, 'visible' | 'style'> {
  isHidden: boolean;
}

/**
 * A view above all others. While it is hidden it keeps its content, with all that was typed. React Native's own
 * `visible` would unmount it.
 *
 * Android closes the window itself once another page covers the one that it belongs to. `display: none` would make it close
 * and open the window before that. Until then, the content is invisible.
 */
export const Modal = ({ isHidden, children, ...rest }: ModalProps) => (
  <View style={[styles.holder, isHidden && IS_IOS && styles.hidden]}>
    <NativeModal {...rest} style={isHidden && !IS_IOS && invisibleStyle}>
      <Column>{children}</Column>
    </NativeModal>
  </View>
);

const styles = StyleSheet.create({ holder: { position: 'absolute' }, hidden: { display: 'none' } });
