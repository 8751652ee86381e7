import { IS_ANDROID } from './device';

let handlers: (() => boolean)[] = [];

export function onBackButton(handler: () => boolean) {
  const own = () => handler();
  handlers = [own, ...handlers];
  return () => {
    handlers = handlers.filter((other) => other !== own);
  };
}

/** The browser's back button, as the phone's: whether a handler has dealt with the press. An iPhone has none. */
export const pressBack = () => IS_ANDROID && handlers.some((handler) => handler());

export function closeApp() {
  if (IS_ANDROID) location.replace('about:blank');
}
