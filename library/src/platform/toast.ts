import { observable } from './observable';

export interface Toast {
  id: number;
  message: string;
  /** The time in milliseconds between fading in and out. */
  duration: number;
}

export const shownToast = observable<Toast | undefined>(undefined);
let lastId = 0;

/** Shows a short message that disappears by itself. A new one replaces the current one. */
export const showToast = (message: string, { duration = 3000 }: { duration?: number } = {}) =>
  shownToast.set({ id: ++lastId, message, duration });
