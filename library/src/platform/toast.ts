import { observable } from './observable';

export interface Toast {
  message: string;
  /** Milliseconds for which it stands, between fading in and out. */
  duration: number;
}

export const FADE_IN = 750;
export const FADE_OUT = 1000;

export const shownToast = observable<Toast | undefined>(undefined);

/** A short notice that goes by itself. A new one takes the place of the old one. */
export const showToast = (message: string, { duration = 3000 }: Partial<Omit<Toast, 'message'>> = {}) =>
  shownToast.set({ message, duration });
