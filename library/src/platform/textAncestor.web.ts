import { createContext } from 'react';

/** Not needed: in browsers, only the outer text has an alignment. */
export const TextAncestorContext = createContext(false);
