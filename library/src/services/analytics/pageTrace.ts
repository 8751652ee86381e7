import { useEffect, useState } from 'react';
import { performance } from '../../platform/sdk/performance';

/** Reports how long a page takes from its opening until it is ready. */
export function usePageTrace(name: string, isReady: boolean, isOpen = true) {
  const [trace] = useState(() => performance.newTrace(name));
  useEffect(() => {
    if (isOpen) trace.start();
  }, [trace, isOpen]);
  useEffect(() => {
    if (isOpen && isReady) trace.stop();
  }, [trace, isOpen, isReady]);
}
