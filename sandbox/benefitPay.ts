import { Hono } from 'hono';
import { ordersOf } from './gateway/orderHistory';
import type { Order } from './gateway/orderRules';
import { refuse, shopfrontOf } from './visit';
import { page } from './webPages';
import type { SandboxEnv, RequestContext } from './world';

/** The shop's credentials at the payment service. */
export const benefitPayKeys = {
  benefit_pay_merchant_id: 'sandbox-merchant',
  benefit_pay_app_id: 'sandbox-app',
  benefit_pay_secret_key: 'sandbox+secret/&=',
};

/** The part of the total that loyalty points have not paid. */
const amountOf = ({ total, points }: Order) => (total - points.paid).toFixed(3);

/** The order that a payment URL names. All parameters of the URL must be valid. */
function orderOfUrl(c: RequestContext) {
  const { merchantId, appId, API_SECRET, referenceNumber, transactionAmount } = c.req.query();
  const { benefit_pay_merchant_id, benefit_pay_app_id, benefit_pay_secret_key } = benefitPayKeys;
  const isShop =
    merchantId === benefit_pay_merchant_id &&
    appId === benefit_pay_app_id &&
    API_SECRET === benefit_pay_secret_key;
  if (!isShop) refuse(403, 'The payment service does not know this shop.');
  const order = ordersOf(c).find(({ paid }) => paid?.reference_number === referenceNumber);
  return order && amountOf(order) === transactionAmount ? order : refuse(404, 'There is no such payment.');
}

const style = `
  main { padding: 32px 24px; text-align: center; color: #1d1d1b; }
  b { display: block; font-size: 28px; margin: 16px 0 32px; }
  button { width: 100%; padding: 16px; border: 0; border-radius: 6px; background: #d7263d; color: #fff; font-size: 16px; }`;

function answer(c: RequestContext, content: (say: (en: string, ar: string) => string) => string) {
  const isArabic = shopfrontOf(c).language === 'ar';
  const say = (en: string, ar: string) => (isArabic ? ar : en);
  return c.html(page('BenefitPay', say('ltr', 'rtl'), style, `<main>BenefitPay${content(say)}</main>`));
}

/** The payment page of an order that has been placed. */
export const benefitPay = new Hono<SandboxEnv>()
  .get('/assets/BenefitPay/index.html', (c) => {
    const amount = amountOf(orderOfUrl(c));
    return answer(
      c,
      (say) => `<b>BHD ${amount}</b><form method="post"><button>${say('Pay', 'ادفع')}</button></form>`,
    );
  })
  .post('/assets/BenefitPay/index.html', (c) => {
    const order = orderOfUrl(c);
    Object.assign(order, { state: 'processing', status: 'received_in_oms', changedAt: new Date() });
    return answer(c, (say) => `<b>${say('Paid. Thank you.', 'تم الدفع. شكراً لك.')}</b>`);
  });
