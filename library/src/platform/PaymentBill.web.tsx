import type { ApplePayRequest } from '../domain/payments/applePay';
import { phoneText } from './phoneSettings.web';

/** The cards of the simulated phone. The sandbox treats each differently. */
export const WALLET = ['4242424242424242', '4000000000000002', '4000000000003220', '4000000000000119'];

/** Turns the surrounding dialog into a bottom sheet. */
const STYLE = `
.phone-dialog:has(.bill) {
  place-items: end stretch; animation: phone-dialog 0.15s, bill-rests 0.4s;
  > div { position: relative; width: 100%; padding: 18px 20px 32px; border-radius: 14px 14px 0 0; text-align: start; animation: bill 0.25s }
  h2 { margin: 0 }
  footer { margin: 0; padding: 0; background: none }
  button { min-height: 50px; border-radius: 10px; font-weight: 600; background: light-dark(#000, #fff); color: light-dark(#fff, #000) }
  .cancel { position: absolute; top: 4px; inset-inline-end: 8px; padding: 0 12px; background: none; font-weight: 400; color: light-dark(#007aff, #0a84ff) }
}
@keyframes bill { from { translate: 0 100% } }
/* The sheet ignores presses at first, so that a second fast press on the button that opened it doesn't pay. */
@keyframes bill-rests { from, to { pointer-events: none } }
.phone-dialog .bill {
  margin: 18px 0 22px; font-size: 15px; line-height: 20px;
  > * { display: flex; justify-content: space-between; gap: 16px; padding: 8px 0 }
  label { min-height: 0; margin: 0 0 10px; padding: 12px; border-radius: 10px; background: light-dark(#fff, #3a3a3c); font-size: 15px }
  select { border: 0; background: none; font: inherit; color: inherit; direction: ltr }
  select:focus-visible { outline: 0; color: light-dark(#007aff, #0a84ff) }
  strong { margin-top: 8px; padding: 16px 0 0; border-top: 1px solid light-dark(#d6d6db, #48484a); font-size: 17px; font-weight: 600 }
}
`;

const amountText = ({ value, currency }: { value: string; currency: string }) =>
  new Intl.NumberFormat('en', { style: 'currency', currency }).format(Number(value));

interface Props extends Pick<ApplePayRequest['details'], 'displayItems' | 'total'> {
  onCard: (number: string) => void;
}

/** What a payment sheet shows: who is paid, what for, and by which card. */
export const PaymentBill = ({ displayItems, total, onCard }: Props) => (
  <>
    <style>{STYLE}</style>
    <div className="bill">
      <label>
        {phoneText('Card', 'البطاقة')}
        <select onChange={({ target }) => onCard(target.value)}>
          {WALLET.map((number) => (
            <option key={number} value={number}>
              •••• {number.slice(-4)}
            </option>
          ))}
        </select>
      </label>
      {displayItems.map(({ label, amount }) => (
        <div key={label}>
          <span>{label}</span>
          <bdi>{amountText(amount)}</bdi>
        </div>
      ))}
      <strong>
        <span>{phoneText(`Pay ${total.label}`, `ادفع إلى ${total.label}`)}</span>
        <bdi>{amountText(total.amount)}</bdi>
      </strong>
    </div>
  </>
);
