import { Hono } from 'hono';
import { productBySku, products } from '../catalogue';
import { isDiscontinued } from '../catalogue/saleRules';
import { showcase } from '../catalogue/showcase';
import { productDetail } from '../productRecords';
import { bodyOf, refuse, shopfrontOf } from '../visit';
import { remember, type SandboxEnv, type RequestContext } from '../world';
import { signedInCustomer } from './customers';

interface Favourite {
  sku: string;
  date?: number;
  size?: string;
}

/** The favourites of one customer: those in the wishlist, and those in the older service, which the app still calls. */
interface Favourites {
  wishlist?: { wishlist_item_id: number; sku: string }[];
  older: Favourite[];
}

const MAX_FAVOURITES = 200;

/**
 * Layla's favourites, the newest first: one for each state that the page of favourites can show, and more than it loads
 * at once.
 */
function favouritesOfLayla() {
  const { soldOut, discontinued, shades, palettes, sizes, limited, imported, plain } = showcase;
  const most = products.reduce((best, next) => (next.variants.length > best.variants.length ? next : best));
  const notable = [plain, shades, sizes, soldOut, most, shades.variants[1], discontinued, imported];
  const skus = [...notable, palettes, limited, ...products.filter((_, place) => place % 40 === 7)].map(
    ({ sku }) => sku,
  );
  return [...new Set(skus)].slice(0, 25);
}

const lists = remember(() => {
  const wishlist = favouritesOfLayla().map((sku, place) => ({ wishlist_item_id: place + 1, sku }));
  const byCustomer: Record<number, Favourites> = { 1: { wishlist, older: [] } };
  return { byCustomer, nextItem: wishlist.length + 1 };
});

const favouritesOf = (c: RequestContext) => (lists(c).byCustomer[signedInCustomer(c).id] ??= { older: [] });

/** Removes the favourites of all customers, in both services. */
export const emptyWishlists = (c: RequestContext) => void (lists(c).byCustomer = {});

const wishlistOf = (c: RequestContext) =>
  favouritesOf(c).wishlist ?? refuse(404, 'There is no wishlist yet.');

const wishlistRecord = (c: RequestContext) => {
  const { wishlist } = favouritesOf(c);
  return { wishlist_id: wishlist ? 900 + signedInCustomer(c).id : null, items_count: wishlist?.length ?? 0 };
};

/** The products that a request to the older service names. This service identifies customers by their e-mail address. */
async function olderCall(c: RequestContext) {
  const { userId, products } = await bodyOf<'userId' | 'products'>(c, 'userId');
  if (userId !== signedInCustomer(c).email) refuse(401, 'This list belongs to somebody else.', 'userId');
  return (products ?? []) as Favourite[];
}

async function recordsOf(c: RequestContext) {
  const { products } = await bodyOf(c, 'products');
  const known = (products as Favourite[]).flatMap(({ sku }) => productBySku(sku) ?? []);
  return c.json(
    known.map((product) => ({
      ...productDetail(product, shopfrontOf(c)),
      id: product.variants[0]?.sku ?? product.sku,
      available: !isDiscontinued(product),
    })),
  );
}

export const favourites = new Hono<SandboxEnv>()
  .get('/wishlist/me/get', (c) => c.json(wishlistRecord(c)))
  .post('/wishlist/me/create', (c) => {
    favouritesOf(c).wishlist ??= [];
    return c.json(wishlistRecord(c));
  })
  .get('/wishlist/me/items', (c) => {
    const items = wishlistOf(c);
    return c.json({ ...(items.length > 0 && { items }), total_count: items.length });
  })
  .post('/wishlist/me/item/add', async (c) => {
    const wishlist = wishlistOf(c);
    const skus = ((await bodyOf(c, 'items')).items as Favourite[]).map(({ sku }) => sku);
    if (!skus.every(productBySku)) refuse(404, "The product that was requested doesn't exist.", 'sku');
    const added = skus.filter((sku) => !wishlist.some((item) => item.sku === sku));
    if (wishlist.length + added.length > MAX_FAVOURITES) refuse(400, 'The wishlist is full.');
    wishlist.unshift(...added.map((sku) => ({ wishlist_item_id: lists(c).nextItem++, sku })));
    return c.json({ status: true });
  })
  .delete('/wishlist/me/item/:item/delete', (c) => {
    const wishlist = wishlistOf(c);
    const place = wishlist.findIndex((item) => item.wishlist_item_id === Number(c.req.param('item')));
    if (place < 0) refuse(404, 'The wishlist has no such item.', 'itemId');
    wishlist.splice(place, 1);
    return c.json({ status: true });
  })

  // The older service. It refuses changes with the status of a success, and a `responseCode` other than 200.
  .post('/AddFavorite', async (c) => {
    const { older } = favouritesOf(c);
    const added = (await olderCall(c)).filter(({ sku }) => !older.some((one) => one.sku === sku));
    const isFull = older.length + added.length > MAX_FAVOURITES;
    if (!isFull) older.push(...added);
    return c.json({ products: older, responseCode: isFull ? '602' : '200' });
  })
  .post('/DeleteFavorite', async (c) => {
    const mine = favouritesOf(c);
    const removed = (await olderCall(c)).map(({ sku }) => sku);
    const left = mine.older.filter(({ sku }) => !removed.includes(sku));
    const isGone = left.length < mine.older.length;
    mine.older = left;
    return c.json({ products: left, responseCode: isGone ? '200' : '800' });
  })
  .post('/RetrieveFavoriteSKUs', async (c) => {
    await olderCall(c);
    return c.json({ products: favouritesOf(c).older });
  })
  .post('/RetrieveFavorites', (c) => {
    signedInCustomer(c);
    return recordsOf(c);
  })
  .post('/RetrieveFavoritesGuests', recordsOf);
