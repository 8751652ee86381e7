import { IS_ANDROID } from './device';
import { cancelDialog, openDialogs } from './dialogs.web';

let handlers: (() => boolean)[] = [];

export function onBackButton(handler: () => boolean) {
  const own = () => handler();
  handlers = [own, ...handlers];
  return () => {
    handlers = handlers.filter((other) => other !== own);
  };
}

/** The browser's back button, as the phone's: whether something has dealt with the press. */
export function pressBack() {
  const dialog = openDialogs.get().at(-1);
  if (dialog) cancelDialog(dialog);
  // An iPhone has no such button, so no screen of its hears of it.
  return dialog !== undefined || (IS_ANDROID && handlers.some((handler) => handler()));
}

export function closeApp() {
  if (IS_ANDROID) location.replace('about:blank');
}
