import { headerParams } from '../../api/environments';
import { tagWithOwnSku, tagsOf } from '../../domain/analytics';
import type { ListedProduct } from '../../domain/listing/products';
import type { Product } from '../../domain/product/products';
import { describeBasketAddition } from '../../domain/product/reports';
import { i18n } from '../../i18n';
import { useFocusEffect } from '../../navigation';
import { withEnglishList, type EnglishList } from '../../services/analytics/englishList';
import { withEnglishProduct } from '../../services/analytics/englishProduct';
import { AnalyticsTracker } from '../../services/analytics/tracker';
import { exponeaTrackEvent, marketProperties } from '../../services/analytics/customerData';
import { usePageTrace } from '../../services/analytics/pageTrace';
import { callDYPageViewEvent, sendCurrentPage } from '../../services/analytics/personalisation';
import { ScreenNames, useScreenReport } from '../../services/analytics/screenNames';
import { useAppSelector } from '../../state/hooks';
import { getListing, type Listing } from '../../state/listing';
import { getMarketConfig } from '../../state/market';
import { useEffect } from 'react';

/** Milliseconds on the page after which the category is reported to the personalisation service. */
const CATEGORY_REPORT_DELAY = 4000;

function reportProducts(
  id: Listing['about']['id'],
  { department, products }: Pick<EnglishList, 'department' | 'products'>,
) {
  if (!products.length) return;
  const { currency, ...around } = marketProperties();
  AnalyticsTracker.trackViewItemList(
    department ? products : { id, products },
    'Product List',
    currency ?? '',
    'Product List',
    department,
  );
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

/** Reports the product with its English names. `id` and `path` come from the list, as the English record lacks them. */
function reportInEnglish(product: ListedProduct, report: (product: Product) => void) {
  const { sku, id, path } = product;
  if (i18n.locale === 'en') report(product);
  else withEnglishProduct(sku, (english) => report({ ...english, id, path }));
}

export const reportOpened = (product: ListedProduct, index: number) =>
  reportInEnglish(product, (english) =>
    AnalyticsTracker.trackSelectItem(english, getMarketConfig()?.currency.en ?? '', index, 'Product List'),
  );

export const reportAdd = (product: ListedProduct) =>
  reportInEnglish(product, (english) =>
    exponeaTrackEvent('cart_update', {
      ...describeBasketAddition(tagWithOwnSku(english), 1, marketProperties()),
      brand: headerParams.brandApp,
      original_price: product.original_price,
      price: product.final_price,
      total_price: product.final_price,
      page_type: 'My Bag',
      location: 'PLP Page',
    }),
  );

/** Reports a list once its first products have loaded. */
export function useListReports(url: string, id: string, mainCategory: string[]) {
  useScreenReport(ScreenNames.ProductListPage);
  const hasLoaded = useAppSelector((root) => getListing(id)(root)?.isNew === false);
  usePageTrace('ProductListPage', hasLoaded);
  useEffect(() => {
    const listing = hasLoaded && getListing(id)();
    if (!listing) return;
    AnalyticsTracker.trackScreenView(`-PLP - ${listing.about.title}`);
    const { about, products } = listing;
    if (i18n.locale === 'en') reportProducts(about.id, { department: about.department, products });
    else withEnglishList(url, (english) => reportProducts(about.id, english));
  }, [hasLoaded, id, url]);

  useFocusEffect(() => {
    const [, category] = /\/(\d+)\//.exec(url) ?? [];
    if (category) sendCurrentPage(category);
    const timer = setTimeout(() => {
      const title = getListing(id)()?.about.title;
      if (title) callDYPageViewEvent('category', 'CATEGORY', [...mainCategory, title]);
    }, CATEGORY_REPORT_DELAY);
    return () => clearTimeout(timer);
  });
}
