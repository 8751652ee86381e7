import NetInfo from '@react-native-community/netinfo';

/** Tells how it stands soon after the call, then each change. */
export const onNetwork = (listener: (online: boolean) => void) =>
  NetInfo.addEventListener(({ isConnected }) => listener(isConnected !== false));
