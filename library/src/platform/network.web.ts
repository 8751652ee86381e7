export function onNetwork(listener: (online: boolean) => void) {
  const tell = () => listener(navigator.onLine);
  const first = setTimeout(tell);
  addEventListener('online', tell);
  addEventListener('offline', tell);
  return () => {
    clearTimeout(first);
    removeEventListener('online', tell);
    removeEventListener('offline', tell);
  };
}
