import { KorBagVideo } from 'brisalde/screens/basket/KorBagVideo';
import { KorBagTotalsPanel } from 'brisalde/screens/basket/KorBagTotalsPanel';
import { KorButtonMoveToBag } from 'brisalde/screens/basket/KorButtonMoveToBag';
import { KorDiscountInput } from 'brisalde/screens/basket/KorDiscountInput';
import { KorBagMessageBanner } from 'brisalde/screens/basket/KorBagMessageBanner';
import { Notice } from 'brisalde/components/notices/Notice';
import { BagLineItemList } from 'brisalde/screens/basket/BagLineItemList';
import { KorBagSkeleton } from 'brisalde/components/products/KorBagSkeleton';
import { cartLine, cartTotals, promotionLabels } from 'brisalde/domain/basket/cart';
import { cartDelivery } from 'brisalde/domain/product/delivery';
import { t } from 'brisalde/i18n';
import { useState, type ComponentProps } from 'react';
import { View } from 'react-native';
import tickIcon from '../../library/assets/images/validInputForm/valid.png';
import { toastCallbackOf, withFullWidth, type Shelf } from './shelf';

let lineCount = 0;

/** A line of the basket, as the cart service sends it. */
function line({ qty = 1, price = 79, stockmdc, ...itemData }: Record<string, unknown> = {}) {
  const sku = `${1003002 + lineCount++}`;
  return cartLine({
    item_id: lineCount,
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

const deliveryMethods = [
  { carrier_code: 'STANDARD', carrier_title: t('home_delivery'), available: true },
  { carrier_code: 'OTHER', carrier_title: t('express_delivery'), available: false },
].map((method) => ({ ...method, method_title: t('home_delivery_desc') }));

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
    { product_sku: lines['all there is'].sku, applicable_shipping_methods: deliveryMethods },
  ]),
};

function Line({ line: first }: { line: ReturnType<typeof line> }) {
  const [held, hold] = useState(first);
  return (
    <BagLineItemList
      {...cart}
      data={[held]}
      onPressProduct={({ sku }) => toastCallbackOf('Opens')(sku)}
      onPressRemove={({ sku }) => toastCallbackOf('Removes')(sku)}
      onPressMoveToFavorites={({ sku }) => toastCallbackOf('Moves')(sku)}
      onChangeQtyValue={(_, qty) => hold({ ...held, qty })}
      onPressPromo={toastCallbackOf('Opens')}
      onPressDynamicMessage={toastCallbackOf('Opens')}
    />
  );
}

const Panel = (props: Partial<ComponentProps<typeof KorBagTotalsPanel>>) => (
  <KorBagTotalsPanel
    subTotalPrice={1249.5}
    total={1249.5}
    text={t('continue_to_checkout')}
    onPress={() => toastCallbackOf('Pressed')()}
    {...props}
  />
);

/** Accepts every code that doesn't start with a zero. */
function Code({
  text: first = '',
  verdict: judged,
  ...texts
}: Partial<ComponentProps<typeof KorDiscountInput>>) {
  const [field, fill] = useState({ text: first, verdict: judged });
  return (
    <KorDiscountInput
      {...texts}
      {...field}
      isGuestUser={false}
      onChangeText={(text) => fill({ text, verdict: undefined })}
      onPressAddCoupon={() => fill({ ...field, verdict: /^[^0]/.test(field.text) ? 'accepted' : 'refused' })}
      onPressRemoveCoupon={() => fill({ text: '', verdict: undefined })}
    />
  );
}

function Film() {
  const [isOver, end] = useState(false);
  return (
    <View style={{ height: isOver ? 0 : 200 }}>
      {!isOver && <KorBagVideo url="/films/bag.mp4" onPlay={() => {}} onEnd={() => end(true)} />}
    </View>
  );
}

export const bag: Shelf = {
  BagLineItemList: withFullWidth(() =>
    Object.fromEntries(
      Object.entries(lines).map(([state, held]) => [state, <Line key={state} line={held} />]),
    ),
  ),
  KorBagTotalsPanel: withFullWidth(() => ({
    "in the brand's colour": <Panel fromOrder deliveryFree discountPrice={-124.95} />,
    'all there is': (
      <Panel
        renderToast={
          <Notice
            isvalid
            message={t('removed_from_bag')}
            clickText={t('undo')}
            onPressRightText={() => toastCallbackOf('Undo')()}
          />
        }
        discountPrice={-124.95}
        discountText={[t('discount_applied'), t('free_gift')].join('\n')}
        total={1124.55}
        deliveryFree
      />
    ),
    'own texts': (
      <Panel
        SubTotalLbl={t('order_summary')}
        DiscountLbl={t('Discount_Information')}
        discountPrice={-124.95}
        infoSource={tickIcon}
        totalLbl={t('order_total')}
      />
    ),
    'the total alone': <Panel isShowNonStickyView={false} isInclVat={false} />,
    'not yet': <Panel disable />,
  })),
  KorDiscountInput: withFullWidth(() => ({
    empty: <Code />,
    'own texts': <Code headerText={t('discount')} placeholderText={t('type_here_optional')} />,
    'in use': <Code text="GLOW20" verdict="accepted" />,
    'in use, with another message': (
      <Code text="GLOW20" verdict="accepted" validMsg={t('discount_applied')} />
    ),
    refused: <Code text="GLOW-20" verdict="refused" />,
    'refused without a code': <Code verdict="refused" />,
    'a staff card that is none': <Code text="5062410040000001" verdict="refused" />,
  })),
  KorBagMessageBanner: () => ({
    reached: <KorBagMessageBanner isReached message={t('home_delivery_desc')} />,
    'to be reached': <KorBagMessageBanner isReached={false} message={`${t('apple_sign_in_note')} 20%`} />,
  }),
  KorButtonMoveToBag: () => ({
    usual: <KorButtonMoveToBag onPressMoveToBag={() => toastCallbackOf('Moves')()} />,
  }),
  KorBagSkeleton: withFullWidth(() => ({ usual: <KorBagSkeleton /> })),
  KorBagVideo: withFullWidth(() => ({ usual: <Film /> })),
};
