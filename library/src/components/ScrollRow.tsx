import type { ComponentPropsWithRef } from 'react';
import { ScrollView } from 'react-native';
import { rowStart } from '../platform/direction';

/** A row that scrolls horizontally. */
export const ScrollRow = (props: ComponentPropsWithRef<typeof ScrollView>) => (
  <ScrollView horizontal contentOffset={rowStart} showsHorizontalScrollIndicator={false} {...props} />
);
