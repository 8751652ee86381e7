import type { ReactNode } from 'react';
import { closeButton, type AlertButton } from './alertButtons';
import { observable } from './observable';

export interface PhoneDialog {
  id: number;
  title: string;
  message?: string;
  /** Shown below the message. */
  content?: ReactNode;
  buttons: AlertButton[];
  cancelable?: boolean;
  /** Shows the phone's settings instead of a message. */
  isSettings?: boolean;
}

/** The open dialogs; the last one is on top. */
export const openDialogs = observable<readonly PhoneDialog[]>([]);

let lastId = 0;

export const openDialog = (dialog: Omit<PhoneDialog, 'id'>) =>
  openDialogs.set([...openDialogs.get(), { ...dialog, id: ++lastId }]);

export function answerDialog(dialog: PhoneDialog, button?: AlertButton) {
  openDialogs.set(openDialogs.get().filter((other) => other !== dialog));
  button?.onPress?.();
}

/**
 * Called by Escape, a press outside and the back button. Presses the cancel button, if the dialog can be
 * cancelled.
 */
export function cancelDialog(dialog: PhoneDialog) {
  if (dialog.cancelable)
    answerDialog(
      dialog,
      dialog.buttons.find(({ style }) => style === 'cancel'),
    );
}

export const showAlert = (
  title: string,
  message?: string,
  buttons: AlertButton[] = [closeButton],
  options?: { cancelable?: boolean },
) => openDialog({ title, message, buttons, cancelable: options?.cancelable });
