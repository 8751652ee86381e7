import { GET_ORDER_PAGE } from '../../api/orders';
import { request } from '../../api/request';
import { ordersPage } from '../../domain/orders/order';
import { analytics } from '../../platform/sdk/analytics';
import { currentSession } from '../../state/login';

/** Sets the analytics properties of a customer that count their orders and coupons. */
export async function reportOrderHistory(customerId: number) {
  const options = { session: currentSession(), quiet: true };
  const { items, total_count } = await request(GET_ORDER_PAGE(customerId), ordersPage, options);
  analytics.setUserProperties({
    total_purchases: `${total_count}`,
    coupons_used: `${items.filter(({ coupon_code }) => coupon_code).length}`,
    customer_type: total_count ? 'repeat' : 'new',
  });
}
