/*
 * Reports a product list to analytics and personalisation. One effect waits for the first answer
 * and then sends the screen view and the products, reading the listing straight from the state. A
 * separate focus handler names the category at once and sends the page view only after a stay.
 * `reportAdd` stands apart and is called for a product put in the basket.
 */
import { soldItself, tagsOf } from 'brisalde/domain/analytics';
import type { ListedProduct } from 'brisalde/domain/listing/products';
import { addedToBasket } from 'brisalde/domain/product/reports';
import { useFocus } from 'brisalde/navigation';
import { AnalyticsTracker } from 'brisalde/services/analytics/tracker';
import { exponeaTrackEvent, surroundings } from 'brisalde/services/analytics/customerData';
import { usePageTrace } from 'brisalde/services/analytics/pageTrace';
import { callDYPageViewEvent, tellSurroundings } from 'brisalde/services/analytics/personalisation';
import { ScreenNames, useScreenReport } from 'brisalde/services/analytics/screenNames';
import { useAppSelector } from 'brisalde/state/hooks';
import { getListing, type Listing } from 'brisalde/state/listing';
import { useEffect } from 'react';

/** The personalisation service hears of a category that the shopper has stayed with for so long. */
const STAY = 4000;

/**
 * Needs at least one product, since the category path is taken from the first; the caller checks
 * this.
 */
function reportProducts({ about, products }: Listing) {
  const { id, department } = about;
  const { currency, ...around } = surroundings();
  // Without a department the products are sent together with the id of the list.
  AnalyticsTracker.trackViewItemList(
    department ? products : { id, products },
    'Product List',
    currency ?? '',
    'Product List',
    department,
  );
  // Keeps three levels at most: 'Women/Shoes/Boots/Ankle' becomes the path 'Women>Shoes>Boots'. A
  // missing category gives one empty level, and the other two are undefined.
  const levels = `${tagsOf(products[0]).category ?? ''}`.split('/').slice(0, 3);
  exponeaTrackEvent('view_category', {
    ...around,
    local_currency: currency,
    category_id: id,
    category_name: levels[0],
    category_1: levels[0],
    category_2: levels[1],
    category_3: levels[2],
    categories_path: levels.join('>'),
    category_listed_products: products.map(({ sku }) => sku),
    location: 'Product list screen',
  });
}

/**
 * Counts one piece per call. The fields after the spread win over fields of the same name from
 * `addedToBasket`.
 */
export function reportAdd(product: ListedProduct) {
  exponeaTrackEvent('cart_update', {
    ...addedToBasket(soldItself(product), 1, surroundings()),
    brand: 'mirel',
    original_price: product.original_price,
    page_type: 'My Bag',
    location: 'PLP Page',
  });
}

/** Tells the outside services of a list, once when its first products stand. */
export function useListReports(url: string, id: string, mainCategory: string[]) {
  useScreenReport(ScreenNames.ProductListPage);
  // The strict comparison makes a listing that isn't in the state yet count as unanswered.
  const isAnswered = useAppSelector((root) => getListing(id)(root)?.isNew === false);
  usePageTrace('ProductListPage', isAnswered);
  useEffect(() => {
    // Reads the listing here instead of depending on it, so products that load later don't send
    // the report again.
    const listing = isAnswered && getListing(id)();
    if (!listing) return;
    AnalyticsTracker.trackScreenView(`-PLP - ${listing.about.title}`);
    if (listing.products.length) reportProducts(listing);
  }, [isAnswered, id]);

  useFocus(() => {
    // Takes the first path segment made of digits alone: '/rest/v1/category/1234/product-list'
    // gives '1234'. The segment needs a slash on both sides.
    const [, category] = /\/(\d+)\//.exec(url) ?? [];
    if (category) tellSurroundings(category);
    const timer = setTimeout(() => {
      // Looked up when the timer fires, as the title may arrive during the wait. Without one
      // nothing is sent.
      const title = getListing(id)()?.about.title;
      if (title) callDYPageViewEvent('category', 'CATEGORY', [...mainCategory, title]);
    }, STAY);
    // Cancels the page view if the cleanup runs before the wait is over.
    return () => clearTimeout(timer);
  });
}
