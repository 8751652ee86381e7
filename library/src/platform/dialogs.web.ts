import type { ReactNode } from 'react';
import { closeButton, type AlertButton } from './alertButtons';
import { observable } from './observable';

export interface PhoneDialog {
  id: number;
  title: string;
  message?: string;
  /** What else it shows. */
  content?: ReactNode;
  buttons: AlertButton[];
  cancelable?: boolean;
  /** Draws the phone's settings instead of a message. */
  isSettings?: boolean;
}

/** The newest lies on top of the others, as on a phone. */
export const openDialogs = observable<readonly PhoneDialog[]>([]);

let opened = 0;

export const openDialog = (dialog: Omit<PhoneDialog, 'id'>) =>
  openDialogs.set([...openDialogs.get(), { ...dialog, id: ++opened }]);

export function answerDialog(dialog: PhoneDialog, button?: AlertButton) {
  openDialogs.set(openDialogs.get().filter((other) => other !== dialog));
  button?.onPress?.();
}

/** Escape, a press beside it and the back button do what its cancel button does, where it may be left so. */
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
