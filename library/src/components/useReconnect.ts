import { useEffect, useEffectEvent } from 'react';
import { onReconnect } from '../platform/retry';

/** Calls the function each time the phone is online again while the component is shown. */
export function useReconnect(listener?: () => void) {
  const tell = useEffectEvent(() => listener?.());
  useEffect(() => onReconnect(() => tell()), []);
}
