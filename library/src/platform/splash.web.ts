import { observable } from './observable';

export const splash = observable(false);
export const showSplash = () => splash.set(true);
export const hideSplash = () => splash.set(false);
