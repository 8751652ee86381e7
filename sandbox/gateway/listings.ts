import { Hono } from 'hono';
import {
  bannerPath,
  campaigns,
  categories,
  departments,
  productsOf,
  productsOfPromotion,
  promotions,
  type Product,
  type Text,
} from '../catalogue';
import { collections } from '../catalogue/collections';
import { canDeliver } from '../delivery/methods';
import { categoryLink, productCard, promotionLink, tagsOf } from '../records';
import { deliveryMethods } from '../search/facets';
import { pathOf } from '../search/hits';
import { inOrder, isSortOrder, sortOrders } from '../search/orders';
import { searchSettings } from '../search/settings';
import { refuse, shopfrontOf, type Shopfront } from '../visit';
import type { SandboxEnv, RequestContext } from '../world';
import { listFilters, narrow } from './listingRules';

interface Listing {
  id: string;
  name: Text;
  /** Its path in the web shop, without the language. */
  path: string;
  link: string;
  products: Product[];
  department?: Text;
  /** The categories below it. */
  below: { id: string; name: Text }[];
  /** The level of the categories below it: 0 for departments. */
  level: number;
}

function categoryListing(id: string): Listing | undefined {
  const collection = collections.find((one) => one.id === id);
  if (collection) {
    const below = collection.slug === 'shop-all' ? departments : [];
    return { ...collection, path: collection.slug, link: categoryLink(collection), below, level: 0 };
  }
  const category = categories.find((one) => one.id === id);
  if (!category) return undefined;
  const { name, path } = category;
  const levels = path.split('/');
  return {
    id,
    name,
    path,
    link: categoryLink(category),
    products: productsOf(path),
    department: departments.find(({ slug }) => slug === levels[0])?.name,
    below: categories.filter(({ parent }) => parent === id),
    level: levels.length,
  };
}

function promotionListing(id: string): Listing | undefined {
  const promotion = promotions.find((one) => one.id === id);
  if (!promotion) return undefined;
  const { label: name, slug } = promotion;
  const products = productsOfPromotion(slug);
  return {
    id,
    name,
    path: `promotion/${slug}`,
    link: promotionLink(promotion),
    products,
    below: [],
    level: 0,
  };
}

/** The campaigns of the personalised banners above lists, by category. */
const personalised: Record<string, string> = { 'shop-skincare/cleanse': 'HOME_SUN_BANNER' };

/** Departments whose products the app takes from the search index. */
const indexed = ['shop-fragrance'];
/** Markets whose index is of the newer kind, with both languages in one. */
const bilingualMarkets = ['kwt', 'sau'];

function indexData({ path, level, products }: Listing, { market, language }: Shopfront) {
  if (!indexed.includes(path.split('/')[0])) return undefined;
  const names = products[0].categories.slice(0, level).map(({ name }) => name[language]);
  const place = bilingualMarkets.includes(market) ? `field_category.${language}` : 'field_category';
  return {
    filter_field: `${place}.lvl${level - 1}`,
    filter_value: pathOf(names),
    rule_contexts: [path.replaceAll('/', '_')],
  };
}

/** A product of a list: what its tile shows, and its analytics tags. */
function listedProduct(product: Product, front: Shopfront) {
  const card = productCard(product, front);
  const { market } = front;
  const { labels, promotion, variants, rating } = product;
  const hasColours = variants[0]?.attribute === 'color';
  return {
    id: card.id,
    sku: card.sku,
    path: card.path,
    title: card.title,
    original_price: card.original_price,
    final_price: card.final_price,
    in_stock: card.in_stock,
    stock: card.stock,
    max_sale_qty: card.max_sale_qty,
    medias: card.medias,
    // The label of a gift has no link. Those of other offers open their list.
    promo: card.promo.map(({ deeplink, ...offer }) =>
      promotion?.kind === 'gift' ? offer : { ...offer, deeplink },
    ),
    labels: card.labels.map(({ text, image }) => ({ text, image: image.url, context: 'listing' })),
    is_new: Number(labels.includes('new')),
    attr_bv_average_overall_rating: rating.average,
    attr_bv_total_review_count: rating.count,
    attr_express_delivery: [
      canDeliver(product, market, deliveryMethods.express_day_delivery_available) ? '1' : '0',
    ],
    variant: hasColours ? variants.map(({ sku }) => sku) : [],
    gtm_attributes: { ...tagsOf(product, front), dimentions2: hasColours ? 'configurable' : 'simple' },
  };
}

/** The ticked options by filter: the app writes each as f[0]=attr_brand:Mirel. */
function tickedIn(c: RequestContext) {
  const ticked: Record<string, string[]> = {};
  for (const [name, term] of Object.entries(c.req.query())) {
    const [, key, option] = (/^f\[\d+\]$/.test(name) && /^(\w+):(.*)$/.exec(term)) || [];
    if (key) (ticked[key] ??= []).push(option);
  }
  return ticked;
}

function answer(c: RequestContext, listing: Listing | undefined) {
  if (!listing) refuse(404, 'The list does not exist.', 'id');
  const front = shopfrontOf(c);
  const { market, language, origin } = front;
  const { id, name, path, link, products, department = name, below, level } = listing;
  const { sort = 'relevance', limit = '0,24' } = c.req.query();
  const [, from, to] =
    /^(\d+),(\d+)$/.exec(limit) ?? refuse(400, 'The window is two positions: 0,24', 'limit');
  if (!isSortOrder(sort)) refuse(400, `There is no order "${sort}".`, 'sort');
  const menus = listFilters(front, level);
  const ticked = tickedIn(c);
  const unknown = Object.keys(ticked).find((key) => !menus.some((menu) => menu.key === key));
  if (unknown) refuse(400, `There is no filter "${unknown}".`, 'f');

  const { shown, filters } = narrow(inOrder(products, sort, market), menus, ticked);
  const campaign = campaigns.find(({ category, leadsTo = category }) => leadsTo === path);
  return c.json({
    id,
    label: name[language],
    department_name: department[language],
    deeplink: link,
    path: `/${language}/${path}`,
    total: shown.length,
    products: shown.slice(Number(from), Number(to)).map((product) => listedProduct(product, front)),
    filters,
    sort: Object.entries(sortOrders).map(([key, label]) => ({ key, label: label[language] })),
    default_sort: 'relevance',
    sub_categories: below.map((one) => ({
      id: one.id,
      label: one.name[language],
      deeplink: categoryLink(one),
    })),
    banner: campaign
      ? { url: origin + bannerPath(campaign, 1080, 420, language), width: 1080, height: 420 }
      : [],
    dy_banner: { plp_banner_name: personalised[path] ?? '' },
    algolia_data: indexData(listing, front),
  });
}

/**
 * The lists of products. These categories are useful for tests, as /category/<id>/product-list:
 *
 * - 1201 has over 700 products, 1203 has 60, 1204 has 30, and 1205 none.
 * - 1028 has a banner and subcategories, 1024 a personalised banner.
 * - For 1041 and its subcategories, the app takes the products from the search index. In Kuwait and Saudi Arabia this is
 *   the index of both languages.
 */
export const listings = new Hono<SandboxEnv>()
  .get('/category/:id/product-list', (c) => answer(c, categoryListing(c.req.param('id'))))
  .get('/promotion/:id/product-list', (c) => answer(c, promotionListing(c.req.param('id'))))
  .get('/search-settings', (c) => c.json(searchSettings(shopfrontOf(c), c.req.query('type'))));
