import { textCorrections } from './textCorrections';
import { MARKET_CODES, MARKET_CONFIG } from 'brisalde/domain/markets';
import { examples } from './reviews/form';
import { MAX_AGE, SHARED_KEY } from './reviews/identity';
import { aspects } from './reviews/words';
import { marketList, marketRecord, marketSwitches } from './markets';

const version = { minSupportedVersion: '1.0.0', forceUpgradeVersion: '1.0.0' };
const store = (name: string, query: string) => `https://${name}.example.com/mirel${query}`;

/** The font faces that personalised banners use. */
const bannerFonts = (origin: string) =>
  Object.fromEntries(
    [
      ['EnRegular', 'latin-regular'],
      ['EnBold', 'latin-bold'],
      ['ArRegular', 'arabic-regular'],
      ['ArBold', 'arabic-bold'],
    ].map(([face, file]) => [face, { name: `MirelBanner${face}`, url: `${origin}/fonts/${file}.woff2` }]),
  );

/** All parameters are strings, as in the service. */
export function remoteConfig(origin: string): Record<string, string> {
  const values = {
    marlin_marketconfig: { market_config: marketSwitches },
    ...Object.fromEntries(
      MARKET_CODES.map((code) => [`marlin_marketconfig_${code}`, { [code]: marketRecord(code, origin) }]),
    ),
    marlin_market_list: marketList,
    marlin_translations: textCorrections,
    orvi_config: {
      data: MARKET_CODES.map((code) => ({
        countryCode: code,
        isdCode: MARKET_CONFIG[code].countryCode,
        alpha2: MARKET_CONFIG[code].code.alpha2,
        name: MARKET_CONFIG[code].country,
      })),
      isOrviEnabled: true,
      accrual_ratio: { Tier1: 1, Tier2: 1.5, Tier3: 2 },
      orvi_ios_link: store('appstore', '?lang=en'),
      orvi_android_link: store('playstore', '?lang=en'),
      orvi_ios_link_ar: store('appstore', '?lang=ar'),
      orvi_android_link_ar: store('playstore', '?lang=ar'),
    },
    marlin_bv_config: {
      base_url: `${origin}/reviews`,
      pass_key: 'sandbox-reviews',
      shared_key: SHARED_KEY,
      client_id: 'korvane_mirel',
      is_staging: 1,
      max_retry: 3,
      max_age: MAX_AGE,
      is_bv_analytics_enabled: true,
      is_bv_user_badges_enabled: true,
      is_allow_anonymous_feedback: true,
      comments_terms_con_url: `${origin}/pages/website-terms-conditions`,
      upload_images_count: 6,
      max_upload_size: 5,
      placeholders: [...Object.entries(aspects).map(([id, { label }]) => ({ id, ...label })), ...examples],
    },
    cart_applied_promos_visibility: true,
    fonts_dy: { ios: bannerFonts(origin), android: bannerFonts(origin) },
    updateApp_varev: {
      versions: { android: version, iOS: version },
      message: {
        forceUpdate: {
          en: 'This version of Mirel is no longer supported. Please update it to go on shopping.',
          ar: 'لم يعد هذا الإصدار من ميريل مدعوماً. يرجى التحديث لمتابعة التسوق.',
        },
        basicUpdate: {
          en: 'A new version of Mirel is ready, with a faster bag and checkout.',
          ar: 'يتوفر إصدار جديد من ميريل، بسلة ودفع أسرع.',
        },
      },
      APP_STORE_LINK_ID: store('appstore', ''),
    },
  };
  return Object.fromEntries(Object.entries(values).map(([name, value]) => [name, JSON.stringify(value)]));
}
