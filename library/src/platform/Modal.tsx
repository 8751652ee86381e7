import { createContext, use, useEffect, useState, type Dispatch, type SetStateAction } from 'react';
import { Modal as NativeModal, type ModalProps as NativeModalProps, StyleSheet, View } from 'react-native';
import { Column } from './Column';
import { IS_IOS } from './device';
import { invisibleStyle } from './outOfSight';

export interface ModalProps extends Omit<NativeModalProps, 'visible' | 'style'> {
  isHidden: boolean;
}

/** Changes the number of open windows inside the window around. */
const WindowsInside = createContext<Dispatch<SetStateAction<number>>>(() => {});

/**
 * A view above all others. While it is hidden it keeps its content, with all that was typed. React Native's own
 * `visible` would unmount it.
 *
 * Android closes the window itself once another page covers the one that it belongs to. `display: none` would make it close
 * and open the window before that. Until then, the content is invisible.
 *
 * An iPhone may close only the upper one of two windows that end together. The other one would stay, invisible, above the
 * app. So a window there closes after those inside it.
 */
export function Modal({ isHidden, children, ...rest }: ModalProps) {
  const [openInside, setOpenInside] = useState(0);
  const setOpenAround = use(WindowsInside);
  const isClosed = IS_IOS && isHidden && !openInside;
  useEffect(() => {
    if (isClosed) return;
    setOpenAround((open) => open + 1);
    return () => setOpenAround((open) => open - 1);
  }, [isClosed, setOpenAround]);
  return (
    <View style={[styles.holder, isClosed && styles.hidden]}>
      <NativeModal {...rest} style={isHidden && !IS_IOS && invisibleStyle}>
        <WindowsInside value={setOpenInside}>
          <Column>{children}</Column>
        </WindowsInside>
      </NativeModal>
    </View>
  );
}

const styles = StyleSheet.create({ holder: { position: 'absolute' }, hidden: { display: 'none' } });
