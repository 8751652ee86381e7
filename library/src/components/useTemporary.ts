import { useEffect, useState } from 'react';

/** A state that becomes undefined again `duration` milliseconds after it was set. */
export function useTemporary<Value>(duration: number) {
  const [state, setState] = useState<{ value: Value }>();
  useEffect(() => {
    if (!state) return;
    const timer = setTimeout(setState, duration, undefined);
    return () => clearTimeout(timer);
  }, [state, duration]);
  return [state?.value, (value: Value) => setState({ value })] as const;
}
