import { BagLineItemList } from 'brisalde/components/products/BagLineItemList';
import { cartLine, cartTotals, promotionLabels } from 'brisalde/domain/basket/cart';
import { cartDelivery } from 'brisalde/domain/product/delivery';
import { t } from 'brisalde/i18n';
import { useState } from 'react';
import { say, wide, type Shelf } from './shelf';

let known = 0;

/** A line of the basket, as the cart service sends it. */
function line({ qty = 1, price = 79, stockmdc, ...itemData }: Record<string, unknown> = {}) {
  const sku = `${1003002 + known++}`;
  return cartLine({
    item_id: known,
    quote_id: 1,
    sku,
    qty,
    price,
    stockmdc,
    itemData: { sku, title: t('onboard_text1'), final_price: 79, original_price: 79, stock: 25, ...itemData },
  })!;
}

const shade = [{ key: 'color', value: t('colour') }];
const offers = [{ text: t('yes_email_me_offers'), deeplink: '/offer' }, { text: t('free_gift') }];

const lines = {
  usual: line({ attributes: shade }),
  'all there is': line({
    final_price: 11249.5,
    original_price: '14,999.00',
    title: t('apple_sign_in_full_note'),
    promotions: offers,
  }),
  'as much as there may be': line({ qty: 3, max_sale_qty: 3 }),
  'more than there are': line({ qty: 5, stock: 3 }),
  'sold out': line({ stock: 0, stockmdc: { qty: 0 } }),
  'a gift': line({ price: 0, final_price: 0 }),
  'a staff card that does not count': line(),
};

const ways = [
  { carrier_code: 'STANDARD', carrier_title: t('home_delivery'), available: true },
  { carrier_code: 'OTHER', carrier_title: t('express_delivery'), available: false },
].map((way) => ({ ...way, method_title: t('home_delivery_desc') }));

const cart = {
  cartTotal: cartTotals({
    items: [
      { item_id: lines['a gift'].item_id, qty: 1, price_incl_tax: 79, discount_amount: 79 },
      {
        item_id: lines['a staff card that does not count'].item_id,
        extension_attributes: { plr_card_applicable: 'false' },
      },
    ],
  }),
  promotionsData: promotionLabels({
    products_labels: {
      [lines['all there is'].sku]: { labels: { 1: { label: t('apple_sign_in_note'), link: '/offer' } } },
    },
  }),
  deliveryMethod: cartDelivery([
    { product_sku: lines['all there is'].sku, applicable_shipping_methods: ways },
  ]),
};

function Line({ line: first }: { line: ReturnType<typeof line> }) {
  const [held, hold] = useState(first);
  return (
    <BagLineItemList
      {...cart}
      data={[held]}
      onPressProduct={({ sku }) => say('Opens')(sku)}
      onPressRemove={({ sku }) => say('Removes')(sku)}
      onPressMoveToFavorites={({ sku }) => say('Moves')(sku)}
      onChangeQtyValue={(_, qty) => hold({ ...held, qty })}
      onPressPromo={say('Opens')}
      onPressDynamicMessage={say('Opens')}
    />
  );
}

export const bag: Shelf = {
  BagLineItemList: wide(() =>
    Object.fromEntries(
      Object.entries(lines).map(([state, held]) => [state, <Line key={state} line={held} />]),
    ),
  ),
};
