import {
  always,
  either,
  flag,
  list,
  needed,
  number,
  numeric,
  or,
  record,
  text,
  type Read,
  type Reader,
  type RecordOf,
} from './read';

export type MarketCode = 'kwt' | 'are' | 'sau' | 'egy' | 'bhr' | 'qat';

/** A text in both languages. */
export const bilingual = record({ en: needed(text), ar: needed(text) });
export type Bilingual = Read<typeof bilingual>;
/** A text that can be missing in either language. */
const note = record({ en: text, ar: text });

const position = { latitude: needed(number), longitude: needed(number) };
export type Position = RecordOf<typeof position>;

const SALMIYA: Bilingual = { en: 'e.g.Salmiya', ar: ' السالمية مثلا' };

function market(
  key: MarketCode,
  alpha2: string,
  country: Bilingual,
  currency: Bilingual,
  currencyDecimal: number,
  countryCode: string,
  mobileNumLength: number,
  rest: { search_placeholder?: Bilingual; longitude?: number } = {},
) {
  return {
    code: { alpha2 },
    dex: { market: key as string },
    country,
    currency,
    currencyDecimal,
    countryCode,
    mobileNumLength,
    search_placeholder: SALMIYA,
    latitude: 25.204,
    longitude: 55.2708,
    radius: 5,
    unit: 'miles',
    maxLocation: 100,
    ...rest,
  };
}

type BuiltIn = ReturnType<typeof market>;

/** The built-in record of each market, for markets and values that the remote configuration lacks. */
export const MARKET_CONFIG: Readonly<Record<MarketCode, BuiltIn>> = {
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
    { search_placeholder: { en: 'e.g. Dubai', ar: 'على سبيل المثال دبي' } },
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

/** The categories that a list of lingerie offers above its products. */
const pantyGuide = record({
  headerImage: text,
  data: or(list(record({ code: needed(text), label: needed(text), image: text, description: text })), []),
});
export type PantyGuideData = Read<typeof pantyGuide>;

/** Reads one market's remote configuration. Fields with `or` fall back to the value of the built-in record. */
const marketConfig = (own: BuiltIn) =>
  record({
    code: or(record({ alpha2: needed(text) }), own.code),
    dex: or(record({ market: needed(text) }), own.dex),
    country: or(bilingual, own.country),
    currency: or(bilingual, own.currency),
    currencyDecimal: or(number, own.currencyDecimal),
    countryCode: or(text, own.countryCode),
    mobileNumLength: or(number, own.mobileNumLength),
    vatInfo: note,
    latitude: or(number, own.latitude),
    longitude: or(number, own.longitude),
    radius: or(number, own.radius),
    unit: or(text, own.unit),
    maxLocation: or(number, own.maxLocation),
    search_placeholder: bilingual,
    market_name: text,
    google_market_name: text,
    storeId: bilingual,
    websiteId: bilingual,
    groupId: bilingual,
    features: record({
      orvi: flag,
      postpay: flag,
      tabby: flag,
      pudo: flag,
      sdd: flag,
      ed: flag,
      benefitpay: flag,
    }),
    tabbyThreshold: record({ min: needed(number), max: needed(number) }),
    checkoutInfo: note,
    refundInfo: note,
    delivery_prompt: bilingual,
    map: record({ ...position, latitudeDelta: needed(number), longitudeDelta: needed(number) }),
    addressMap: record(position),
    mada: record({ card_prefix: or(list(number), []) }),
    card_bins: list(number),
    available_cards: list(text),
    applePayTotalLabel: bilingual,
    bagVideo: bilingual,
    bagVideoCount: number,
    algolia_version: text,
    url: record({ shop: text }),
    /** One or several pages that open in the browser. */
    remoteMarketingURL: either(text, list(text)),
    BazarVoiceEnable: flag,
    pantiesData: record({ en: pantyGuide, ar: pantyGuide, braGuideId: list(text) }),
  });
export type MarketConfig = Read<ReturnType<typeof marketConfig>>;

const markets = Object.fromEntries(
  MARKET_CODES.map((code) => [code, marketConfig(MARKET_CONFIG[code])]),
) as Record<MarketCode, Reader<MarketConfig>>;

/** The remote records by market, and in the same map the settings that hold for all markets. */
export const marketConfigs = always({
  ...markets,
  isEventEnabled: flag,
  exponea_url: text,
  exponea_project_token: text,
  exponea_auth_token: text,
  isDatadogEnabled: flag,
  in_app_review_enabled: flag,
  in_app_review_delay: numeric,
  in_app_review_days: numeric,
  cartExpireMessages: list(text),
  social_login_version: text,
});
export type MarketConfigs = Read<typeof marketConfigs>;

export const marketListItemFields = {
  id: text,
  code: needed(text),
  marketName: needed(bilingual),
  isEnabled: or(flag, false),
};
/** An entry of the market selection page. */
export type MarketListItem = RecordOf<typeof marketListItemFields>;
const listed = record({ ...marketListItemFields, marketName: bilingual });
/** The markets to choose from. A name that is missing in one language is replaced by the app's own name in both. */
export const marketList: Reader<MarketListItem[]> = list((input) => {
  const market = listed(input);
  const marketName = market?.marketName ?? MARKET_CONFIG[market?.code as MarketCode]?.country;
  return market && marketName && { ...market, marketName };
});
