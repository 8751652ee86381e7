import { call } from '../../api/call';
import { GET_ORDER_PAGE } from '../../api/orders';
import { ordersPage } from '../../domain/orders/order';
import { analytics } from '../../platform/sdk/analytics';
import { getUserToken } from '../../state/login';

/** Lets the analytics service know how often this customer buys, and how. */
export async function tellOfPurchases(customerId: number) {
  const { data } = await call(GET_ORDER_PAGE(customerId), { token: getUserToken(), quiet: true });
  const page = ordersPage(data);
  if (!page) return;
  const withCoupon = page.items.filter(({ coupon_code }) => coupon_code);
  analytics.setUserProperties({
    total_purchases: `${page.total_count}`,
    coupons_used: `${withCoupon.length}`,
    customer_type: page.total_count ? 'repeat' : 'new',
  });
}
