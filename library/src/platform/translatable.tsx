import type { ReactNode } from 'react';

/** Only browsers translate the texts of an app. */
export const translatable = (words: ReactNode) => words;
