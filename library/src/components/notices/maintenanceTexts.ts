import { replaceable } from '../../replaceable';

/** The text of the maintenance page that names the brand. Not in the dictionaries: the page shows both languages. */
export const maintenanceTexts = replaceable({
  thanks: 'شكراً على انتظاركم، مع أطيب التحيات من ميريل',
});
