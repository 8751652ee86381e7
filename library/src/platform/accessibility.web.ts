import type { View, ViewProps } from 'react-native';
import { switches } from './phoneSettings.web';

export const isBoldText = async () => switches.get().boldText === true;

export const onBoldText = (listener: (bold: boolean) => void) =>
  switches.subscribe(() => listener(switches.get().boldText === true));

export const announce = (_text: string) => {};

/** Browsers announce elements with the role "alert" or with `aria-live` themselves. */
export function useAnnouncement(_text?: string) {}
export function useLiveAnnouncement(_text: string) {}

/** react-native-web would always answer yes. */
export const hasScreenReader = async () => false;

export const useReducedMotion = () => matchMedia('(prefers-reduced-motion: reduce)').matches;

export const inertWhen = (isInert: boolean) => ({ 'aria-hidden': isInert, inert: isInert }) as ViewProps;

export const skippedByTab: ViewProps = { tabIndex: -1 };

export const focusFirstIn = (view: View | null | undefined) =>
  (view as unknown as Element | null)
    ?.querySelector<HTMLElement>('input, [tabindex="0"]')
    ?.focus({ preventScroll: true });

export const hasKeyboardFocus = (view: View | null | undefined) =>
  !!(view as unknown as Element | null)?.querySelector(':focus-visible');

/**
 * Calls back when the next frame has been painted, unless the returned function is called before. Moving the focus makes
 * the browser compute the layout of the whole page, which would delay that frame.
 */
export function whenPainted(callback: () => void) {
  let timer: ReturnType<typeof setTimeout>;
  const frame = requestAnimationFrame(() => {
    timer = setTimeout(callback);
  });
  return () => {
    cancelAnimationFrame(frame);
    clearTimeout(timer);
  };
}

/** Returns a function that restores the current keyboard focus. */
export function rememberFocus() {
  const element = document.activeElement as HTMLElement | null;
  return () => void whenPainted(() => element?.focus({ preventScroll: true }));
}
