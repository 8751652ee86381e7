import { Column } from 'brisalde/platform/Column';
import { isRTL } from 'brisalde/platform/direction';
import type { ReactNode } from 'react';

/** In a browser react-native-web needs the direction for `start` and `end` on the outermost view. */
const direction = { dir: isRTL ? 'rtl' : 'ltr' };

/** The outermost view. */
export const PhoneFrame = ({ children }: { children: ReactNode }) => (
  <Column role="main" {...direction}>
    {children}
  </Column>
);
