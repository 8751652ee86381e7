export type MarketCode = 'kwt' | 'are' | 'sau' | 'egy' | 'bhr' | 'qat';
/** A text in both languages. */
export interface Bilingual {
  en: string;
  ar: string;
}
export interface Position {
  latitude: number;
  longitude: number;
}

/** What the shop knows of one market. The live records come from remote configuration. */
export interface MarketConfig {
  code: { alpha2: string };
  dex: { market: string };
  country: Bilingual;
  currency: Bilingual;
  currencyDecimal: number;
  countryCode: string;
  mobileNumLength: number;
  vatInfo: Bilingual;
  latitude: number;
  longitude: number;
  radius: number;
  unit: string;
  maxLocation: number;
  search_placeholder?: Bilingual;
  market_name?: string;
  google_market_name?: string;
  storeId?: Bilingual;
  websiteId?: Bilingual;
  groupId?: Bilingual;
  features?: Partial<Record<'orvi' | 'postpay' | 'tabby' | 'pudo' | 'sdd' | 'ed' | 'benefitpay', boolean>>;
  tabbyThreshold?: { min: number; max: number };
  checkoutInfo?: Bilingual;
  refundInfo?: Bilingual;
  delivery_prompt?: Bilingual;
  map?: Position & { latitudeDelta: number; longitudeDelta: number };
  addressMap?: Position;
  mada?: { card_prefix: number[] };
  card_bins?: number[];
  available_cards?: string[];
  applePayTotalLabel?: Bilingual;
  bagVideo?: Bilingual;
  bagVideoCount?: number;
  algolia_version?: string;
  url?: { shop?: string };
  remoteMarketingURL?: string;
  BazarVoiceEnable?: boolean;
  pantiesData?: Record<'en' | 'ar', { data: unknown; headerImage: string }> & { braGuideId: string };
}

/** What holds whatever market is selected. It stands in the same map as the markets. */
export interface MarketSwitches {
  isEventEnabled?: boolean;
  exponea_url?: string;
  exponea_project_token?: string;
  exponea_auth_token?: string;
  isDatadogEnabled?: boolean;
  in_app_review_enabled?: boolean;
  in_app_review_delay?: number | string;
  in_app_review_days?: number | string;
  cartExpireMessages?: string[];
  social_login_version?: string;
}

export type MarketConfigs = Partial<Record<MarketCode, MarketConfig>> & MarketSwitches;

/** One entry of the list that the selection page offers. */
export interface MarketListItem {
  id: string;
  code: string;
  marketName: Bilingual;
  isEnabled: boolean;
}

const VAT_BY_COUNTRY: Bilingual = {
  en: 'All prices are inclusive of xx% VAT. Products & services that are zero rated are exempt.',
  ar: 'جميع الأسعار تشمل xx٪ ضريبة القيمة المضافة. المنتجات والخدمات التي لا تخضع للضريبة الصفرية معفاة.',
};
const VAT_FIVE_PERCENT: Bilingual = {
  en: 'All prices are inclusive of VAT @ 5% except for products & services that are zero rated',
  ar: 'جميع الأسعار شاملة قيمة الضريبة المضافة %5 ما عدا المنتجات والخدمات غير الخاضعة لضريبة القيمة المضافة',
};
const SALMIYA: Bilingual = { en: 'e.g.Salmiya', ar: ' السالمية مثلا' };

function market(
  key: MarketCode,
  alpha2: string,
  country: Bilingual,
  currency: Bilingual,
  currencyDecimal: number,
  countryCode: string,
  mobileNumLength: number,
  rest: Partial<MarketConfig> = {},
): MarketConfig {
  return {
    code: { alpha2 },
    dex: { market: key },
    country,
    currency,
    currencyDecimal,
    countryCode,
    mobileNumLength,
    vatInfo: VAT_BY_COUNTRY,
    search_placeholder: SALMIYA,
    latitude: 25.204,
    longitude: 55.2708,
    radius: 5,
    unit: 'miles',
    maxLocation: 100,
    ...rest,
  };
}

/** The built-in records, for readers that need a market other than the selected one. */
export const MARKET_CONFIG: Readonly<Record<MarketCode, MarketConfig>> = {
  kwt: market('kwt', 'KW', { en: 'Kuwait', ar: 'الكويت' }, { en: 'KWD', ar: 'د٠ك' }, 3, '+965', 8, {
    longitude: 54.9475543,
  }),
  are: market(
    'are',
    'AE',
    { en: 'United Arab Emirates', ar: 'الإمارات العربية المتحدة' },
    { en: 'AED', ar: 'د٠إ' },
    2,
    '+971',
    9,
    { vatInfo: VAT_FIVE_PERCENT, search_placeholder: { en: 'e.g. Dubai', ar: 'على سبيل المثال دبي' } },
  ),
  sau: market(
    'sau',
    'SA',
    { en: 'Saudi Arabia', ar: 'المملكة العربية السعودية' },
    { en: 'SAR', ar: 'ر.س' },
    2,
    '+966',
    9,
  ),
  egy: market('egy', 'EG', { en: 'Egypt', ar: 'مصر' }, { en: 'EGP', ar: 'ج.م' }, 2, '+20', 10),
  bhr: market('bhr', 'BH', { en: 'Bahrain', ar: 'البحرين' }, { en: 'BHD', ar: 'دينار' }, 3, '+973', 8, {
    search_placeholder: undefined,
  }),
  qat: market('qat', 'QA', { en: 'Qatar', ar: 'دولة قطر' }, { en: 'QAR', ar: '\uFDFC' }, 2, '+974', 8),
};

export const MARKET_CODES = Object.keys(MARKET_CONFIG) as MarketCode[];
