import { Alert } from 'react-native';
import { closeButton, type AlertButton } from './alertButtons';

/** The phone's own alert. Without buttons it has one that only closes it. */
export const showAlert = (
  title: string,
  message?: string,
  buttons: AlertButton[] = [closeButton],
  options?: { cancelable?: boolean },
) => Alert.alert(title, message, buttons, options);
