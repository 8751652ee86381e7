import { useLayoutEffect, useRef } from 'react';
import { Modal as ToolkitModal, type View } from 'react-native';
import type { ModalProps } from './Modal';

/** The same with the modal of react-native-web, which stands in an element of its own at the end of the document. */
export function Modal({ isHidden, onRequestClose, ...rest }: ModalProps) {
  const content = useRef<View & HTMLElement>(null);
  useLayoutEffect(() => {
    content.current?.closest<HTMLElement>('body > div')?.toggleAttribute('hidden', isHidden);
  }, [isHidden]);
  return <ToolkitModal {...rest} ref={content} onRequestClose={isHidden ? undefined : onRequestClose} />;
}
