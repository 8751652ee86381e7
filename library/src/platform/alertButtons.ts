import { isRTL } from './direction';

export interface AlertButton {
  text: string;
  style?: 'cancel' | 'destructive';
  onPress?: () => void;
}

/** The default button of an alert. Android's own is always in English. */
export const closeButton: AlertButton = { text: isRTL ? 'حسناً' : 'OK' };
