import { MARKET_CODES, MARKET_CONFIG } from 'brisalde/domain/markets';
import { development } from '../src/config/development';
import type { Product } from './catalogue';
import { bannerOf } from './content/banners';
import { shelf } from './content/shelves';
import { productLink, promotionLink } from './records';
import { refuse, shopfrontOf, type Shopfront } from './visit';
import type { RequestContext } from './world';

/** Which products a campaign recommends: the first of these words that the campaign's name contains decides. */
const strategies: [word: string, selector: string][] = [
  ['KDL', 'deals'],
  ['NEW_IN', 'new'],
  ['PDP_RECOMMENDATION', 'similar'],
  ['PICKED', 'picked'],
  ['RECOMMENDATION', 'bestsellers'],
];

/** The ids of the service's context evaluators. */
const evaluatorIds: Record<string, string> = {
  pagename: '1737',
  lng: '1729',
  language: '1731',
  market: '1733',
  postpay: '1471',
};

/** A string such as "ar_KW" holds language and market. */
function shopfrontIn(c: RequestContext, lng = ''): Shopfront {
  const [language, alpha2] = lng.split('_');
  const market = MARKET_CODES.find((code) => MARKET_CONFIG[code].code.alpha2 === alpha2) ?? 'are';
  return { ...shopfrontOf(c), market, language: language === 'ar' ? 'ar' : 'en' };
}

function itemOf(product: Product, { market, language, origin }: Shopfront) {
  const { price, final } = product.prices[market];
  const { promotion, categories } = product;
  return {
    group_id: product.sku,
    name: product.title[language],
    url: productLink(product),
    image_url: origin + product.images[0],
    regular_price: price,
    price,
    on_sale: `${final < price}`,
    ...(final < price && { sale_price: final }),
    ...(promotion && { promo_label: promotion.label[language], promo_link: promotionLink(promotion) }),
    in_stock: `${product.stock > 0}`,
    is_new: `${product.labels.includes('new')}`,
    parent_category: categories[0].name[language],
    categories: categories.map(({ name }) => name[language]),
    description: product.description[language],
    preamble: product.brand.name[language],
    legal_text: '',
  };
}

const variable = (name: string) =>
  evaluatorIds[name] ?? strategies.find(([word]) => name.toUpperCase().includes(word))?.[1];

interface ServiceRequest {
  key?: string;
  names?: string[];
  selector?: string;
  campaign?: string;
  context?: { lng?: string; data?: string[] };
}

type Answer = (c: RequestContext, question: ServiceRequest) => unknown;

const forTheApp =
  (answer: Answer): Answer =>
  (c, question) =>
    question.key === development.personalisationKey ? answer(c, question) : refuse(403, 'Unknown key');

/** The requests of the app to the personalisation service. */
export const personalisation = {
  getSmartVariables: forTheApp((_, { names = [] }) =>
    Object.fromEntries(names.map((name) => [name, variable(name)])),
  ),
  sendRecommendationRequest: forTheApp((c, { selector = '', context }) => {
    const front = shopfrontIn(c, context?.lng);
    return shelf(selector, context?.data?.[0]).map((product) => ({ item: itemOf(product, front) }));
  }),
  loadBanner: forTheApp((c, { campaign = '' }) => ({ selectedVar: bannerOf(campaign, shopfrontOf(c)) })),
};
