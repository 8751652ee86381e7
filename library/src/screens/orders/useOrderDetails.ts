import { useEffect, useState } from 'react';
import { useReviewSetting } from '../../components/reviews/useReviewSetting';
import { useLateReturn } from '../../components/useLateReturn';
import { useLoad } from '../../components/useLoad';
import { useReconnect } from '../../components/useReconnect';
import type { OrderRecord } from '../../domain/orders/order';
import type { ProductDetail } from '../../domain/product/detail';
import type { ReviewRecord } from '../../domain/reviews/records';
import { useNavigation, useParams } from '../../navigation';
import { downloadInvoice, fetchOrder, hasInvoice, fetchOrderedProduct } from '../../services/orders/orders';
import { openProduct } from '../../services/product';
import { ScreenNames, useScreenReport } from '../../services/analytics/screenNames';
import { requestMyReviewsOf } from '../../services/reviews/myReviews';
import { hasOrderReviews } from '../../state/app';
import { useAppSelector } from '../../state/hooks';
import { getMyOrder } from '../../state/orders/list';

/** The order of the page. Until it has loaded, the record from the list of orders is shown. */
export function useOrderDetails() {
  useScreenReport(ScreenNames.MyOrderDetailsPage);
  const { orderID, isFromCancelClick = false } = useParams<'MyOrdersDetails'>();
  const id = Number(orderID);
  const known = useAppSelector(getMyOrder(id));
  const load = useLoad(() => fetchOrder(id));
  useLateReturn(load.load);
  // The phone may have had no network when the shopper returned.
  useReconnect(load.hasFailed ? load.load : undefined);
  return { load: { ...load, content: load.content ?? known }, isFromCancelClick };
}

/** The catalogue's records of the ordered products, each as soon as it is loaded. */
export function useOrderedProducts({ items }: OrderRecord) {
  const navigation = useNavigation();
  const [products, setProducts] = useState<Partial<Record<string, ProductDetail>>>({});
  const skus = [...new Set(items.map(({ sku }) => sku))].join();
  useEffect(() => {
    let isAwaited = true;
    for (const sku of skus ? skus.split(',') : []) {
      void fetchOrderedProduct(sku).then((product) => {
        if (isAwaited) setProducts((known) => ({ ...known, [sku]: product }));
      });
    }
    return () => {
      isAwaited = false;
    };
  }, [skus]);
  return {
    products,
    openOrdered: (product: ProductDetail) => openProduct(product, navigation),
    openPromotion: (url: string) => navigation.push('ProductListPage', { url }),
  };
}

/**
 * The shopper's own reviews of the ordered products, by SKU; undefined while they are loading, and where orders don't
 * show reviews.
 */
export function useOwnReviews({ items }: OrderRecord) {
  const isShown = useReviewSetting(hasOrderReviews);
  const { content = [], isLoading } = useLoad(async () =>
    isShown ? requestMyReviewsOf(items.map(({ sku }) => sku)) : [],
  );
  if (!isShown || isLoading) return undefined;
  return Object.fromEntries(content.map((review) => [review.ProductId, review])) as OwnReviews;
}
export type OwnReviews = Partial<Record<string, ReviewRecord>>;

const WITH_INVOICE = ['delivered', 'collected_by_customer'];

/** The download of the invoice; undefined if there is none. */
export function useInvoice({ increment_id, status }: OrderRecord) {
  const isThere = useLoad(() => hasInvoice(increment_id)).content;
  const [isBusy, setBusy] = useState(false);
  if (!isThere || !WITH_INVOICE.includes(status)) return undefined;
  return {
    isBusy,
    onPress: () => {
      setBusy(true);
      void downloadInvoice(increment_id).finally(() => setBusy(false));
    },
  };
}
