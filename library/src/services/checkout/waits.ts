import { pause } from '../../state/engine';

/** So long after it was pressed the button takes no second press, however fast the first one failed. */
export const afterPress = () => pause(2000);
