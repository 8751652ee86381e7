import NetInfo from '@react-native-community/netinfo';

/** Called with the current state soon after the call, then with each change. */
export const onNetwork = (listener: (online: boolean) => void) =>
  NetInfo.addEventListener(({ isConnected }) => listener(isConnected !== false));
