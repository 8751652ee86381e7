import { observable } from './observable';

interface Toast {
  id: number;
  message: string;
  /** Milliseconds for which it stands, between fading in and out. */
  duration: number;
}

export const shownToast = observable<Toast | undefined>(undefined);
let shown = 0;

/** A short notice that goes by itself. A new one takes the place of the old one. */
export const showToast = (message: string, { duration = 3000 }: { duration?: number } = {}) =>
  shownToast.set({ id: ++shown, message, duration });
