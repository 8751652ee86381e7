import type { AlertButton } from './dialogs';
import { observable } from './observable';

export interface PhoneDialog {
  title: string;
  message?: string;
  buttons: AlertButton[];
  /** Whether a press beside it, or Escape, closes it as its cancel button does. */
  cancelable?: boolean;
  /** Draws the phone's settings instead of a message. */
  isSettings?: boolean;
}

/** The newest lies on top of the others, as on a phone. */
export const openDialogs = observable<readonly PhoneDialog[]>([]);

export const openDialog = (dialog: PhoneDialog) => openDialogs.set([...openDialogs.get(), dialog]);

export function answerDialog(dialog: PhoneDialog, button?: AlertButton) {
  openDialogs.set(openDialogs.get().filter((other) => other !== dialog));
  button?.onPress?.();
}

export const showAlert = (
  title: string,
  message?: string,
  buttons: AlertButton[] = [{ text: 'OK' }],
  options?: { cancelable?: boolean },
) => openDialog({ title, message, buttons, cancelable: options?.cancelable });
