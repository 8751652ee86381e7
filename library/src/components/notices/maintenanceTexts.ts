import { replaceable } from '../../replaceable';

/** The maintenance page is written in both languages, and its Arabic text names the brand. */
export const maintenanceTexts = replaceable({
  thanks: 'شكراً على انتظاركم، مع أطيب التحيات من ميريل',
});
