import {
  MARKET_CODES,
  MARKET_CONFIG,
  type Bilingual,
  type MarketCode,
  type MarketConfig,
  type MarketConfigs,
  type MarketListItem,
  type PantyGuideData,
} from 'brisalde/domain/markets';
import { categories, departments } from './catalogue';

/** The market's settings that the app's built-in record lacks. */
interface MarketSettings {
  name: string;
  centre: [latitude: number, longitude: number];
  features: NonNullable<MarketConfig['features']>;
  /** In percent; prices include it. */
  vat: number;
  /** The order value from which delivery is free. */
  freeDeliveryFrom: number;
  tabby: [min: number, max: number];
  cards: string[];
  search: Bilingual;
  debitCards?: number[];
  madaCards?: number[];
  /** A video that is shown in place of a filled basket when it is first opened. */
  bagFilm?: string;
}

export const marketSettings: Record<MarketCode, MarketSettings> = {
  kwt: {
    name: 'KWT',
    centre: [29.3759, 47.9774],
    features: { orvi: true, tabby: true, pudo: true, sdd: true, ed: true },
    vat: 0,
    freeDeliveryFrom: 15,
    tabby: [5, 500],
    cards: ['visa', 'master', 'amex'],
    search: { en: 'e.g. Salmiya', ar: 'مثال: السالمية' },
    debitCards: [450605, 537015, 589160],
  },
  are: {
    name: 'UAE',
    centre: [25.2048, 55.2708],
    features: { orvi: true, postpay: true, tabby: true, pudo: true, sdd: true, ed: true },
    vat: 5,
    freeDeliveryFrom: 200,
    tabby: [50, 5000],
    cards: ['visa', 'master', 'amex', 'diners'],
    search: { en: 'e.g. Dubai Marina', ar: 'مثال: دبي مارينا' },
  },
  sau: {
    name: 'KSA',
    centre: [24.7136, 46.6753],
    features: { orvi: true, tabby: true, ed: true },
    vat: 15,
    freeDeliveryFrom: 200,
    tabby: [50, 5000],
    cards: ['visa', 'master', 'amex', 'mada'],
    search: { en: 'e.g. Al Olaya', ar: 'مثال: العليا' },
    madaCards: [446404, 440795, 440647, 588845, 968201],
    bagFilm: '/films/bag.mp4',
  },
  egy: {
    name: 'EGY',
    centre: [30.0444, 31.2357],
    features: { sdd: true },
    vat: 14,
    freeDeliveryFrom: 1500,
    tabby: [500, 50000],
    cards: ['visa', 'master'],
    search: { en: 'e.g. Zamalek', ar: 'مثال: الزمالك' },
  },
  bhr: {
    name: 'BHR',
    centre: [26.2285, 50.586],
    features: { orvi: true, tabby: true, ed: true, benefitpay: true },
    vat: 10,
    freeDeliveryFrom: 20,
    tabby: [5, 500],
    cards: ['visa', 'master', 'amex'],
    search: { en: 'e.g. Seef', ar: 'مثال: السيف' },
  },
  qat: {
    name: 'QAT',
    centre: [25.2854, 51.531],
    features: { orvi: true, tabby: true, pudo: true },
    vat: 0,
    freeDeliveryFrom: 200,
    tabby: [50, 5000],
    cards: ['visa', 'master', 'amex'],
    search: { en: 'e.g. West Bay', ar: 'مثال: الخليج الغربي' },
    debitCards: [489203, 505285],
  },
};

/** Most fonts lack the app's built-in Arabic sign for the Qatari riyal (U+FDFC), so the shop sends another one. */
export const currencyOf = (code: MarketCode): Bilingual =>
  code === 'qat' ? { en: 'QAR', ar: 'ر.ق' } : MARKET_CONFIG[code].currency;

/** An amount as the shop's own texts write it. */
export function formatMoney(amount: number, code: MarketCode, language: keyof Bilingual) {
  const decimals = Number.isInteger(amount) ? 0 : MARKET_CONFIG[code].currencyDecimal;
  const written = amount.toLocaleString('en', {
    minimumFractionDigits: decimals,
    maximumFractionDigits: decimals,
  });
  const currency = currencyOf(code)[language];
  return language === 'ar' ? `${written} ${currency}` : `${currency} ${written}`;
}

const [first] = departments;

/** The categories of the first department, for lists that show a guide above their products. */
const categoryGuide = (origin: string, language: keyof Bilingual): PantyGuideData => ({
  headerImage: `${origin}${first.picture}`,
  data: categories
    .filter(({ parent }) => parent === first.id)
    .map(({ id, name, picture }) => ({
      code: id,
      label: name[language],
      image: `${origin}${picture}`,
      description: `${first.name[language]}: ${name[language]}`,
    })),
});

/** The market's record in the remote configuration. */
export function marketRecord(code: MarketCode, origin: string): MarketConfig {
  const market = MARKET_CONFIG[code];
  const { name, centre, features, vat, tabby, cards, search, debitCards, madaCards, bagFilm } =
    marketSettings[code];
  const [latitude, longitude] = centre;
  const store = MARKET_CODES.indexOf(code) * 2 + 21;
  return {
    ...market,
    currency: currencyOf(code),
    latitude,
    longitude,
    market_name: name,
    google_market_name: market.country.en,
    storeId: { en: `${store}`, ar: `${store + 1}` },
    websiteId: { en: `${store}`, ar: `${store}` },
    groupId: { en: `${store}`, ar: `${store}` },
    features,
    vatInfo: vat
      ? {
          en: `All prices include ${vat}% VAT.`,
          ar: `جميع الأسعار تشمل ${vat}% ضريبة القيمة المضافة.`,
        }
      : { en: 'All prices include duties and taxes.', ar: 'جميع الأسعار تشمل الرسوم والضرائب.' },
    tabbyThreshold: { min: tabby[0], max: tabby[1] },
    checkoutInfo: {
      en: 'Orders placed before 2 pm leave our store the same day.',
      ar: 'الطلبات المقدمة قبل الساعة 2 ظهراً تغادر متجرنا في نفس اليوم.',
    },
    refundInfo: {
      en: 'Refunds reach your card within 14 days of our receiving your return.',
      ar: 'يصل المبلغ المسترد إلى بطاقتك خلال 14 يوماً من استلامنا للمرتجع.',
    },
    delivery_prompt: {
      en: `We deliver everywhere in ${market.country.en}.`,
      ar: `نوصل إلى جميع مناطق ${market.country.ar}.`,
    },
    search_placeholder: search,
    map: { latitude, longitude, latitudeDelta: 0.6, longitudeDelta: 0.4 },
    addressMap: { latitude, longitude },
    mada: { card_prefix: madaCards ?? [] },
    card_bins: debitCards ?? [],
    available_cards: cards,
    ...(bagFilm && { bagVideo: { en: origin + bagFilm, ar: origin + bagFilm } }),
    applePayTotalLabel: { en: 'Mirel', ar: 'ميريل' },
    url: { shop: '/rest/v1/page/advanced?url=shop' },
    remoteMarketingURL: `${origin}/pages/campaign`,
    BazarVoiceEnable: code !== 'qat',
    pantiesData: {
      en: categoryGuide(origin, 'en'),
      ar: categoryGuide(origin, 'ar'),
      braGuideId: [first.id],
    },
  };
}

export const marketSwitches: MarketConfigs = {
  isEventEnabled: true,
  isDatadogEnabled: true,
  in_app_review_enabled: true,
  in_app_review_delay: '5000',
  in_app_review_days: '15',
  social_login_version: 'V2',
};

/** The markets from which shoppers choose. The last two are disabled: a future country, and an entry for the shop's staff. */
export const marketList: MarketListItem[] = [
  ...MARKET_CODES.map((code) => ({ code, marketName: MARKET_CONFIG[code].country, isEnabled: true })),
  { code: 'omn', marketName: { en: 'Oman', ar: 'عُمان' }, isEnabled: false },
  { code: 'admin', marketName: { en: 'Admin', ar: 'المشرف' }, isEnabled: false },
].map((market, index) => ({ id: `${index + 1}`, ...market }));
