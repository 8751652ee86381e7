import { statusOf } from '../api/call';
import { HttpFailure } from '../api/http';
import { PRODUCT_LIST } from '../api/listing';
import { request } from '../api/request';
import { personalisedBanner } from '../domain/content/blocks';
import { EMPTY_SELECTION } from '../domain/listing/facets';
import { listedProducts } from '../domain/listing/products';
import {
  conditionOf,
  indexFacets,
  searchAnswer,
  searchQueries,
  sortsOf,
  type PriceRange,
} from '../domain/listing/searchIndex';
import { facetsOf, listingAnswer, queryOf, type ListingAnswer } from '../domain/listing/service';
import { i18n, t } from '../i18n';
import { orElse, reportFault } from '../platform/failures';
import { pause } from '../platform/pause';
import { personalisation } from '../platform/sdk/personalisation';
import { mathAbsolute, withCurrency } from '../services/money';
import { search, settingsFor } from '../services/search';
import { setAlgoliaVersion } from '../state/app';
import { watchLatest, type Task } from '../state/engine';
import {
  errorPLP,
  fetchPLP,
  getListing,
  loadPLP,
  type AboutListing,
  type IndexSource,
  type ListingWindow,
} from '../state/listing';
import { getMarketBasedDecimal, getMarketConfig } from '../state/market';
import { getSelectedMarket } from '../state/selection';

/** The number of products in a window. */
const WINDOW = 24;

const priceLabel = ({ start, end }: PriceRange, isFirst: boolean) => {
  const written = (amount: number) => withCurrency(mathAbsolute(amount));
  return isFirst ? `${t('under')} ${written(end)}` : `${written(start)} - ${written(end)}`;
};

async function fromIndex(
  source: IndexSource,
  { signal }: Task,
  selection = EMPTY_SELECTION,
  from = 0,
): Promise<ListingWindow> {
  const settings = await settingsFor(source.purpose);
  const queries = searchQueries(settings, source, selection, Math.ceil(from / WINDOW), WINDOW);
  const [answer, ...counts] = (await search(settings, queries, signal)).map(searchAnswer);
  if (!answer) throw new HttpFailure('The response has no results');
  const facets = Object.assign({}, answer.facets, ...counts.map((count) => count?.facets));
  return {
    products: listedProducts(i18n.locale, 'index')(answer.hits),
    received: answer.hits.length,
    total: answer.nbHits,
    // The list's own filter, such as its brand, is not offered as a choice.
    facets: indexFacets(settings, facets, priceLabel).filter(
      ({ key }) => !source.filters.includes(`(${key}:`),
    ),
    sorts: sortsOf(settings),
  };
}

/**
 * Whether the search index holds both languages. The names of its fields then contain a language, such as ".en". Some lists
 * name no field, so the answer is stored in the market's configuration.
 */
function isBilingual(field: string, { dispatch }: Task) {
  if (getMarketConfig()?.algolia_version?.toLowerCase() === 'v2') return true;
  const isNamed = /\.(en|ar)\b/.test(field);
  if (isNamed) dispatch(setAlgoliaVersion('v2', getSelectedMarket()));
  return isNamed;
}

/** The query for a list whose products come from the search index; undefined if the listing service returns them. */
function indexSourceOf({ algolia_data, deeplink, id }: ListingAnswer, task: Task): IndexSource | undefined {
  const isPromotion = deeplink.includes('promotion');
  const listPurpose = isPromotion ? 'promotion' : 'plp';
  const purpose = isBilingual(algolia_data?.filter_field ?? '', task) ? listPurpose : 'search';
  if (algolia_data) {
    const { filter_field, filter_value, rule_contexts } = algolia_data;
    return { purpose, filters: conditionOf(filter_field, filter_value), ruleContexts: rule_contexts };
  }
  return isPromotion && id ? { purpose, filters: `promotion_nid:${id}` } : undefined;
}

const aboutOf = ({ id, label, department_name, banner, dy_banner, sub_categories }: ListingAnswer) =>
  ({
    id,
    title: label,
    department: department_name,
    banner,
    campaign: dy_banner?.plp_banner_name,
    subCategories: sub_categories,
  }) satisfies AboutListing;

async function fromService(url: string, task: Task, selection = EMPTY_SELECTION, from = 0) {
  const query = queryOf(selection, from, from + WINDOW);
  const answer = await request(PRODUCT_LIST({ url, query }), listingAnswer, { signal: task.signal });
  const about = aboutOf(answer);
  const source = indexSourceOf(answer, task);
  if (source) return { ...(await fromIndex(source, task)), about, source };
  const window: ListingWindow = {
    products: listedProducts(i18n.locale, 'service')(answer.products),
    received: answer.products.length,
    total: answer.total,
    facets: facetsOf(answer, getMarketBasedDecimal() ?? 2),
    sorts: answer.sort,
    about,
  };
  return window;
}

/** Milliseconds for which a new list waits for its personalised banner. A later banner would push the products down. */
const BANNER_TIME_OUT = 1000;

async function personalisedHtml(campaign: string) {
  const answer = await Promise.race([personalisation.loadBanner(campaign), pause(BANNER_TIME_OUT)]);
  return personalisedBanner(answer)?.selectedVar;
}

/**
 * Adds the HTML of the campaign to the listing service's data about the list. If the HTML was late or failed, it is
 * requested again when the service next returns the list from its beginning, as with a new filter. Loading more products
 * never waits for it.
 */
async function withPersonalisedBanner(about: AboutListing, known: AboutListing, isLoadingMore = false) {
  const { campaign } = about;
  const html = campaign === known.campaign ? known.personalised : undefined;
  if (!campaign || html || isLoadingMore) return { ...about, personalised: html };
  return { ...about, personalised: await personalisedHtml(campaign).catch(orElse(undefined)) };
}

export const listingWatchers = {
  fetchPLPData_Watcher: watchLatest(
    fetchPLP,
    async ({ id, isLoadingMore }, task) => {
      const list = getListing(id)();
      if (!list) return;
      const { source, wanted, received, about } = list;
      const from = isLoadingMore ? received : 0;
      try {
        const window =
          'url' in source
            ? await fromService(source.url, task, wanted, from)
            : await fromIndex(source, task, wanted, from);
        const newAbout = window.about && (await withPersonalisedBanner(window.about, about, isLoadingMore));
        task.dispatch(loadPLP({ id, window: { ...window, about: newAbout } }));
      } catch (failure) {
        reportFault(failure);
        task.dispatch(errorPLP({ id, status: statusOf(failure) }));
      }
    },
    ({ id }) => id,
    { outlivesSession: true },
  ),
};
