import { type ComponentProps, useEffect, useEffectEvent } from 'react';
import { useIsInFront } from '../navigation';
import { onBackButton } from '../platform/backButton';
import { Modal } from '../platform/Modal';

interface Props extends Omit<ComponentProps<typeof Modal>, 'isHidden' | 'onRequestClose'> {
  onClose: () => void;
}

/** A layer above the page. The back button and Escape close it. It is hidden while another page is in front. */
export function Overlay({ onClose, ...rest }: Props) {
  const isInFront = useIsInFront();
  const close = useEffectEvent(() => {
    onClose();
    return true;
  });
  useEffect(() => (isInFront ? onBackButton(close) : undefined), [isInFront]);
  return <Modal transparent {...rest} isHidden={!isInFront} onRequestClose={onClose} />;
}
