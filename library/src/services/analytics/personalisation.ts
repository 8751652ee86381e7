import { firstValue, personalisedBanner, type CmsBlock } from '../../domain/content/blocks';
import {
  dyProductCarousel,
  fieldToFill,
  PERSONALISED_PAGES,
  recommendedItems,
  type PersonalisedPage,
} from '../../domain/content/personalisation';
import { i18n } from '../../i18n';
import { orElse } from '../../platform/failures';
import { pause } from '../../platform/pause';
import { personalisation, type PageContext } from '../../platform/sdk/personalisation';
import { getMarketConfig } from '../../state/market';
import { getSelectedCountry } from '../../state/selection';
import { until } from '../../state/store';

/** The page context that the personalisation service expects; undefined before a market is selected. */
export function pageContext(type: string, data?: string[]): PageContext | undefined {
  const market = getMarketConfig();
  return market && { type, lng: `${i18n.locale}_${market.code.alpha2}`, data };
}

const WITH_DATA = ['cart', 'product', 'category'];

/** Reports a page view. Only baskets, products and categories have data: their SKUs or their name. */
export function callDYPageViewEvent(page: string, type: string, data: string[] = []) {
  const context = pageContext(type, WITH_DATA.includes(page) && data.length ? data : ['']);
  if (context) personalisation.pageView(page, context);
}

/**
 * The service may still be starting: the id of the evaluator for the market is requested up to three times, after these
 * delays in milliseconds.
 */
const DELAYS = [0, 500, 2000];

async function marketEvaluatorId() {
  for (const delay of DELAYS) {
    if (delay) await pause(delay);
    const id = await personalisation.getSmartVariable('market', '0');
    if (id !== '0') return id;
  }
  return '1733';
}

/**
 * Sends the page, the language and the market as values of the service's evaluators. The ids of the evaluators are requested
 * first. The numbers are used when the service returns no id.
 */
async function sendEvaluators(page: string) {
  const { getSmartVariable } = personalisation;
  const [pageName, lng, language, market, postpay] = await Promise.all([
    getSmartVariable('pagename', '1737'),
    getSmartVariable('lng', '1729'),
    getSmartVariable('language', '0'),
    marketEvaluatorId(),
    getSmartVariable('postpay', '1471'),
  ]);
  await personalisation.setEvaluators({
    [pageName]: [page],
    [lng]: [i18n.locale],
    [language]: [i18n.locale],
    [market]: [getSelectedCountry()],
    ...(getMarketConfig()?.features?.postpay && { [postpay]: ['true'] }),
  });
}

let pageSent: Promise<void> | undefined;

/**
 * Sends the current page to the service: "DISCOVER", or a category's number. Later requests for
 * recommendations wait for it.
 */
export function sendCurrentPage(page: string) {
  pageSent = sendEvaluators(page).catch(orElse(undefined));
}

/** Resolves when the service knows the current page. If none was sent yet, it is the home page. */
function whenPageSent() {
  if (!pageSent) sendCurrentPage('DISCOVER');
  return pageSent;
}

/** Milliseconds that a page waits for the market's record. Without the record it shows no recommendations. */
const MARKET_TIME_OUT = 10_000;

async function waitForMarket() {
  if (!getMarketConfig()) await Promise.race([until(() => !!getMarketConfig()), pause(MARKET_TIME_OUT)]);
}

/** Recommended products as a carousel; undefined when the service has none. `page` has the parameters of `pageContext`. */
export async function requestRecommendations(
  campaign: string,
  title: string,
  ...page: Parameters<typeof pageContext>
) {
  await Promise.all([whenPageSent(), waitForMarket()]);
  const context = pageContext(...page);
  if (!context) return undefined;
  const selector = await personalisation.getSmartVariable(campaign, '0');
  const answer = recommendedItems(await personalisation.sendRecommendationRequest(selector, context));
  return dyProductCarousel(title, answer);
}

/** Sends the collection that the shopper views. The service also uses the last one to choose its recommendations. */
export async function sendViewedCollection(categoryPath: string) {
  const [, collection] = categoryPath.split('Collection/');
  if (!collection) return;
  await whenPageSent();
  const id = await personalisation.getSmartVariable('categoryName', '0');
  await personalisation.setEvaluators({ [id]: [collection] });
}

async function banner(campaign: string) {
  await whenPageSent();
  return personalisedBanner(await personalisation.loadBanner(campaign));
}

/**
 * Fills a block with the content of its campaign. Returns the block as it is when the service has nothing or
 * fails.
 */
export async function enrichCmsBlock(block: CmsBlock, page: PersonalisedPage): Promise<CmsBlock> {
  const field = fieldToFill(block, page);
  if (!field) return block;
  const campaign = firstValue(block.field_promo_block_seo_title);
  const title = firstValue(block.field_promo_block_seo_text);
  const { type = 'HOMEPAGE' } = PERSONALISED_PAGES[page];
  const filling = field === 'json' ? banner(campaign) : requestRecommendations(campaign, title, type);
  const content = await filling.catch(orElse(undefined));
  return content ? { ...block, [field]: content } : block;
}
