import { replaceable } from '../../replaceable';

type Name = `screen${1 | 2 | 3 | 4 | 5}${'Eng' | 'Are'}${'Light' | 'Dark'}`;

/**
 * The brand's images of the slides: `Eng` where the app reads from left to right, `Are` from right to left. The fourth
 * slide and the dark images, which brands have too, are not shown.
 */
export const OBImages = replaceable<Partial<Record<Name, number>>>({});
