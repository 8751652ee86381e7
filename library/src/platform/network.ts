import NetInfo from '@react-native-community/netinfo';

/** Calls the listener with the current state soon after the call, then with each change. */
export const onNetwork = (listener: (online: boolean) => void) =>
  NetInfo.addEventListener(({ isConnected }) => listener(isConnected !== false));
