import { LoaderImage } from 'brisalde/components/buttons/LoaderImage';
import { lazyComponent } from 'brisalde/components/lazyComponent';
import { maintenanceTexts } from 'brisalde/components/notices/maintenanceTexts';
import { storeLogos } from 'brisalde/components/stores/storeLogo';
import { t } from 'brisalde/i18n';
import { libraryTexts } from 'brisalde/i18n/libraryTexts';
import { customerServicePages } from 'brisalde/screens/content/customerServicePages';
import { dictionaries } from 'brisalde/services/app/texts';
import { family } from 'brisalde/theme/fonts';
import { fontsOrvi } from 'brisalde/theme/fontsOrvi';
import { logos } from 'brisalde/theme/logos';
import { fontsBv } from 'brisalde/theme/otherFonts';
import { brandStyles } from 'brisalde/theme/styleSets';
import { variants } from 'brisalde/variants';
import { views } from 'brisalde/views';
import pinIcon from '../../library/assets/images/find-a-stores/ic-mirel-stores.png';
import placeholder from '../../library/assets/images/placeholder/placeholder.png';

const { en, ar } = dictionaries;

const heading = { fontFamily: fontsBv.BvBold };
const text = { fontFamily: fontsBv.BvLight };
const figure = { fontFamily: fontsBv.BvLightNumber };
/** The components for ratings and reviews load later than this, and read these styles then. */
const reviewStyles = {
  AddReviewStyles: { heading, title: text, description: text, note: text },
  KorBvCommentViewStyle: { text },
  KorBvListShowReviewStyle: { count: text, empty: text },
  KorBvNoReviewPDPComponentStyle: { heading, text },
  KorBvReviewItemStyle: { title: heading, text, quiet: text, link: text, verified: text },
  KorBvShowReviewStyle: { link: heading },
  KorBvViewReviewComponentStyle: { title: heading, text },
  KorBvWriteCommentStyle: { heading, quiet: text },
  MyReviewsStyle: { name: heading, empty: text },
  ProductReviewStyles: { heading, count: figure, total: figure },
};

const { rows } = customerServicePages;
const HELP = { route: 'StaticPages', params: { URI: 'help' } } as const;

/** Shows the library without a brand: neutral texts, a placeholder as the logo, and the variants that Mirel doesn't use. */
export function applyNoBrand() {
  logos.replace({ light: placeholder, dark: placeholder });
  fontsOrvi.replace({ OrviLight: family('TradeGothicLTStd', 'DroidArabicKufi', 'DroidKufi-Regular') });
  brandStyles.replace(reviewStyles);
  storeLogos.replace({ store: pinIcon });
  maintenanceTexts.replace({ thanks: 'شكراً على انتظاركم' });
  variants.replace({
    hasAddressExamples: true,
    isTotalWithoutDelivery: true,
    hasCashNotice: true,
    isTagPressable: true,
    hasDiscountDialog: true,
    hasShortConfirmation: true,
    deliveryTime: { en: '1-2 days', ar: 'من يوم إلى يومين' },
  });
  views.replace({
    ButtonSpinner: LoaderImage,
    KorMultipleCards: lazyComponent(() => import('brisalde/screens/checkout/KorMultipleCards')),
  });
  customerServicePages.replace({ rows: () => [{ name: t('help'), ...HELP }, ...rows().slice(1)] });
  dictionaries.replace({
    en: async () => ({ ...(await en()), ...libraryTexts.en }),
    ar: async () => ({ ...(await ar()), ...libraryTexts.ar }),
  });
}
