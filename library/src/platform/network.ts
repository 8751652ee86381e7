import NetInfo from '@react-native-community/netinfo';

/**
 * Calls the listener with the current state soon after the call, then with each change. When the app starts, Android doesn't
 * know the connection yet, and reports that there is none.
 */
export const onNetwork = (listener: (online: boolean) => void) =>
  NetInfo.addEventListener(({ type, isConnected }) => listener(isConnected !== false || type === 'unknown'));
