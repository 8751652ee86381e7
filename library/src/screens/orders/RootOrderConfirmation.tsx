import OrderConfirmation from './OrderConfirmation';

/** Confirms an order whose answer came when the shopper was on a page that covers the tabs. */
export default function RootOrderConfirmation() {
  return <OrderConfirmation isAboveTabs />;
}
