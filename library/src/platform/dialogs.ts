import { Alert } from 'react-native';
import { closeButton, type AlertButton } from './alertButtons';

/** Shows an alert of the phone. If no buttons are given, it has one button, which closes the alert. */
export const showAlert = (
  title: string,
  message?: string,
  buttons: AlertButton[] = [closeButton],
  options?: { cancelable?: boolean },
) => Alert.alert(title, message, buttons, options);
