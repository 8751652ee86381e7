import OrderConfirmation from './OrderConfirmation';

/** The confirmation of an order that was placed on a page above the tabs. */
export default function RootOrderConfirmation() {
  return <OrderConfirmation isAboveTabs />;
}
