import { LoaderImage } from 'brisalde/components/buttons/LoaderImage';
import { later } from 'brisalde/components/later';
import { maintenanceTexts } from 'brisalde/components/notices/maintenanceTexts';
import { storeLogos } from 'brisalde/components/stores/storeLogo';
import { t } from 'brisalde/i18n';
import { libraryTexts } from 'brisalde/i18n/libraryTexts';
import { customerServicePages } from 'brisalde/screens/content/customerServicePages';
import { dictionaries } from 'brisalde/services/app/texts';
import { logos } from 'brisalde/theme/logos';
import { variants } from 'brisalde/variants';
import { views } from 'brisalde/views';
import pinIcon from '../../library/assets/images/find-a-stores/ic-mirel-stores.png';
import placeholder from '../../library/assets/images/placeholder/placeholder.png';

const { en, ar } = dictionaries;

const { rows } = customerServicePages;
const HELP = { route: 'StaticPages', params: { URI: 'help' } } as const;

/** What another brand's app begins with: the library's own texts, pages and variants, and a placeholder in place of the logo. */
export function applyNoBrand() {
  logos.replace({ light: placeholder, dark: placeholder });
  storeLogos.replace({ store: pinIcon });
  maintenanceTexts.replace({ thanks: 'شكراً على انتظاركم' });
  variants.replace({
    hasAddressExamples: true,
    isTotalWithoutDelivery: true,
    hasCashNotice: true,
    isTagPressable: true,
    hasDiscountDialog: true,
    hasShortConfirmation: true,
  });
  views.replace({
    ButtonSpinner: LoaderImage,
    KorMultipleCards: later(() => import('brisalde/screens/checkout/KorMultipleCards')),
  });
  customerServicePages.replace({ rows: () => [{ name: t('help'), ...HELP }, ...rows().slice(1)] });
  dictionaries.replace({
    en: async () => ({ ...(await en()), ...libraryTexts.en }),
    ar: async () => ({ ...(await ar()), ...libraryTexts.ar }),
  });
}
