import { KorBagFlatList } from 'brisalde/components/orders/KorBagFlatList';
import { KorDeliveryInfo } from 'brisalde/components/orders/KorDeliveryInfo';
import { KorOrderSummary } from 'brisalde/components/orders/KorOrderSummary';
import { KorLineItem } from 'brisalde/components/products/KorLineItem';
import { KorBillingAddressConfirm } from 'brisalde/screens/checkout/KorBillingAddressConfirm';
import { KorOrviOrderPoint } from 'brisalde/screens/orders/KorOrviOrderPoint';
import { KorRowWithText } from 'brisalde/screens/orders/KorRowWithText';
import type { Bill } from 'brisalde/domain/orders/bill';
import { t } from 'brisalde/i18n';
import { useState, type ComponentProps } from 'react';
import tickIcon from '../../library/assets/images/validInputForm/valid.png';
import { toastCallbackOf, withFullWidth, type Shelf } from './shelf';

const plain: Bill = { subtotal: 79, discount: 0, surcharge: 0, total: 79, paidWithPoints: 0 };
const full: Bill = {
  subtotal: 11249.5,
  discount: 250,
  delivery: { label: 'delivery_fee', amount: 15 },
  surcharge: 10,
  total: 11024.5,
  paidWithPoints: 1024.5,
};
const free: Bill = { ...plain, delivery: { label: 'collection_Charge', amount: 0 } };

const line = (item_id: number, title: string) => ({
  item_id,
  sku: `${1003002 + item_id}`,
  qty: item_id,
  itemData: { title, final_price: 79, original_price: item_id * 79 },
});

function Question(props: Partial<ComponentProps<typeof KorBillingAddressConfirm>>) {
  const [isEnabled, answer] = useState(true);
  return <KorBillingAddressConfirm isEnabled={isEnabled} onAnswer={answer} {...props} />;
}

export const orders: Shelf = {
  KorOrderSummary: withFullWidth(() => ({
    'with all there can be': <KorOrderSummary showsPoints bill={full} />,
    'with a free delivery': <KorOrderSummary bill={free} />,
    'of goods alone': <KorOrderSummary bill={plain} />,
  })),
  KorBagFlatList: withFullWidth(() => ({
    usual: (
      <KorBagFlatList
        data={[line(2, t('apple_sign_in_full_note'))]}
        onPressProduct={({ sku }) => toastCallbackOf('Opens')(sku)}
        onPressPromo={toastCallbackOf('Opens')}
      />
    ),
    'can be removed': (
      <KorBagFlatList
        isCrossIconVisible
        data={[line(1, t('apple_sign_in_note'))]}
        onPress={({ sku }) => toastCallbackOf('Selects')(sku)}
        onPressRemove={({ sku }) => toastCallbackOf('Removes')(sku)}
        onPressPromo={toastCallbackOf('Opens')}
      />
    ),
    'own title': (
      <KorBagFlatList
        isScroll={false}
        bagTitle={t('order_summary')}
        data={[line(1, t('apple_sign_in_note'))]}
        onPressPromo={toastCallbackOf('Opens')}
      />
    ),
  })),
  KorLineItem: () => {
    const { itemData } = line(2, t('apple_sign_in_note'));
    return {
      usual: (
        <KorLineItem
          lineData={itemData}
          itemCodeValue="1003004"
          onPressRemove={() => toastCallbackOf('Removes')()}
        />
      ),
      'own texts and icon': (
        <KorLineItem
          lineData={itemData}
          itemCode={t('order_id')}
          itemCodeValue="1003004"
          crossSource={tickIcon}
          onPressRemove={() => toastCallbackOf('Removes')()}
        />
      ),
      cancelled: <KorLineItem isCancelled lineData={itemData} itemCodeValue="1003004" />,
    };
  },
  KorBillingAddressConfirm: withFullWidth(() => ({
    usual: <Question />,
    'own texts': <Question label={t('payment_method')} YesLabel={t('ok')} NoLabel={t('cancel')} />,
  })),
  KorDeliveryInfo: withFullWidth(() => ({
    usual: (
      <KorDeliveryInfo
        headingTitle={t('delivery_to')}
        name={t('full_name')}
        address={{ city: t('city'), street: [t('street')], telephone: '+971501234567' }}
      />
    ),
  })),
  KorRowWithText: withFullWidth(() => ({
    usual: <KorRowWithText lefttext={t('number_of_items')} righttext={3} />,
    'with a link': (
      <KorRowWithText
        lefttext={t('order_id')}
        righttext={t('download_invoice')}
        onPress={() => toastCallbackOf('Loads')()}
      />
    ),
    'with a long text': (
      <KorRowWithText lefttext={t('expected_delivery_within')} righttext={t('benefitPayMOD_Status')} />
    ),
  })),
  KorOrviOrderPoint: withFullWidth(() => ({
    earned: <KorOrviOrderPoint value={120} />,
    used: <KorOrviOrderPoint isUsedPoints value={45} />,
  })),
};
