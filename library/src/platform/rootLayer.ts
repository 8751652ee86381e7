import type { ReactNode } from 'react';
import { observable } from './observable';

/** What is drawn above all screens and has to outlive them. */
export const rootLayer = observable<ReactNode>(undefined);
