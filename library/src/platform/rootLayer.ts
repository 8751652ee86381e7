import type { ReactNode } from 'react';
import { observable } from './observable';

/** A view above all screens that has to stay mounted when they change. */
export const rootLayer = observable<ReactNode>(undefined);
