import { KorCardInput } from 'brisalde/components/payments/KorCardInput';
import { KorPaymentCard } from 'brisalde/screens/payments/KorPaymentCard';
import KorMultipleCards from 'brisalde/screens/checkout/KorMultipleCards';
import { Payments } from 'brisalde/screens/checkout/Payments';
import { hiddenNumber, type SavedCard } from 'brisalde/domain/payments/cards';
import { methodOfType, PAYMENT_METHODS, type PaymentType } from 'brisalde/domain/payments/methods';
import { savedCardsLoaded } from 'brisalde/state/payments/cards';
import { store } from 'brisalde/state/store';
import { type ComponentProps, useState } from 'react';
import { toastCallbackOf, withFullWidth, type Shelf } from './shelf';

const optionsOf = (...types: PaymentType[]) => types.map((type) => ({ type, code: methodOfType(type).code }));
const types = PAYMENT_METHODS.map(({ type }) => type);
const usualOptions = optionsOf(...types.filter((type) => !/orvi|applepay$|cards$|knet_upapi/.test(type)));

const List = (props: Partial<ComponentProps<typeof Payments>>) => (
  <Payments
    active
    total={320}
    surcharge={10}
    options={usualOptions}
    onPaymentSelected={({ type }) => toastCallbackOf('Chooses')(type)}
    {...props}
  />
);

function Choice() {
  const [selected, select] = useState<PaymentType>('cod');
  return <List selected={selected} onPaymentSelected={({ type }) => select(type)} />;
}

const card = (type: string, maskedCC: string): SavedCard => ({
  public_hash: type,
  customer_id: 1,
  created_at: '',
  token_details: { type, maskedCC, bin: '424242', expirationDate: '8/2031' },
});

const Saved = ({ type, digits }: { type: string; digits: string }) => (
  <KorPaymentCard
    item={card(type, digits)}
    number={hiddenNumber(digits)}
    action="remove"
    onPress={() => toastCallbackOf('Removes')(type)}
  />
);

/** The customer's saved cards. In the app the back end returns them after the sign-in. */
const wallet = { ...card('MADA', '0007'), payment_method_code: 'checkout_com' };
wallet.token_details.mada = true;
store.dispatch(savedCardsLoaded([wallet]));

export const payments: Shelf = {
  Payments: withFullWidth(() => ({
    usual: <Choice />,
    'new card': <List selected="cards_upapi" options={optionsOf('cards_upapi')} />,
    'saved card': <List selected="cards" options={optionsOf('cards')} />,
    'payment app': <List selected="benefitpay" options={optionsOf('benefitpay')} />,
    'no address yet': <List active={false} options={optionsOf('qpay', 'cod')} />,
    'points redeemed': <List isOrviRedeem options={optionsOf('qpay', 'cod')} />,
  })),
  KorMultipleCards: () => ({ usual: <KorMultipleCards type="cards" /> }),
  KorCardInput: () => ({
    usual: <KorCardInput onCard={(typed) => typed && toastCallbackOf('Complete')()} />,
  }),
  KorPaymentCard: () => ({
    Visa: <Saved type="VI" digits="4242" />,
    Amex: <Saved type="AE" digits="0005" />,
    mada: <Saved type="MADA" digits="0007" />,
  }),
};
