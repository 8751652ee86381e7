import type { View, ViewProps } from 'react-native';
import { permissions } from './phoneSettings';

export const isBoldText = async () => permissions.get().boldText === true;

export const onBoldText = (listener: (bold: boolean) => void) =>
  permissions.subscribe(() => listener(permissions.get().boldText === true));

/** Browsers announce elements with the role "alert" themselves. */
export function useAnnouncement(_text?: string) {}

export const useReducedMotion = () => matchMedia('(prefers-reduced-motion: reduce)').matches;

export const inertWhen = (isInert: boolean) => ({ 'aria-hidden': isInert, inert: isInert }) as ViewProps;

export const hasKeyboardFocus = (view: View | null) =>
  !!(view as unknown as Element | null)?.querySelector(':focus-visible');

/** Returns a function that restores the current keyboard focus. */
export function rememberFocus() {
  const element = document.activeElement as HTMLElement | null;
  return () => element?.focus({ preventScroll: true });
}
