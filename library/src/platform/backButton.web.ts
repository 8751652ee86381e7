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

/** Handles the browser's back button like the phone's. Returns whether a handler has handled the press. */
export function pressBack() {
  const dialog = openDialogs.get().at(-1);
  if (dialog) cancelDialog(dialog);
  // iPhones have no back button, so the handlers aren't called.
  return dialog !== undefined || (IS_ANDROID && handlers.some((handler) => handler()));
}

export function closeApp() {
  if (IS_ANDROID) location.replace('about:blank');
}
