import { maintenanceTexts } from 'brisalde/components/notices/maintenanceTexts';
import { libraryTexts } from 'brisalde/i18n/libraryTexts';
import { logos } from 'brisalde/theme/logos';
import placeholder from '../../library/assets/images/placeholder/placeholder.png';
import { dictionaries } from '../shell/texts';

const { en, ar } = dictionaries;

/** What another brand's app begins with: the library's own texts, and a placeholder in place of the logo. */
export function applyNoBrand() {
  logos.replace({ light: placeholder, dark: placeholder });
  maintenanceTexts.replace({ thanks: 'شكراً على انتظاركم' });
  dictionaries.replace({
    en: async () => ({ ...(await en()), ...libraryTexts.en }),
    ar: async () => ({ ...(await ar()), ...libraryTexts.ar }),
  });
}
