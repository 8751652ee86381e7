import { Alert } from 'react-native';
import { closeButton, type AlertButton } from './alertButtons';

/** Shows the phone's alert. Without buttons it has one that closes it. */
export const showAlert = (
  title: string,
  message?: string,
  buttons: AlertButton[] = [closeButton],
  options?: { cancelable?: boolean },
) => Alert.alert(title, message, buttons, options);
