import { useLayoutEffect, useRef } from 'react';
import { Modal as ToolkitModal, type View } from 'react-native';
import type { ModalProps } from './Modal';

/**
 * `isHidden` hides the element that react-native-web makes for each modal at the end of `<body>`. So the content stays
 * mounted.
 */
export function Modal({ isHidden, onRequestClose, ...rest }: ModalProps) {
  const content = useRef<View & HTMLElement>(null);
  useLayoutEffect(() => {
    content.current?.closest<HTMLElement>('body > div')?.toggleAttribute('hidden', isHidden);
  }, [isHidden]);
  return <ToolkitModal {...rest} ref={content} onRequestClose={isHidden ? undefined : onRequestClose} />;
}
