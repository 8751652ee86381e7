import { isRTL } from './direction';

export interface AlertButton {
  text: string;
  style?: 'cancel' | 'destructive';
  onPress?: () => void;
}

/** All that an alert has that asks nothing. Android would name it in English, whatever the app speaks. */
export const closeButton: AlertButton = { text: isRTL ? 'حسناً' : 'OK' };
