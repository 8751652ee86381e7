import { Hono } from 'hono';
import { formatMoney, marketSettings } from '../markets';
import { benefitPayKeys } from '../benefitPay';
import { secretId, refuse, shopfrontOf } from '../visit';
import { remember, type SandboxEnv, type RequestContext } from '../world';
import { signedInCustomer } from './customers';

/** The shop's merchant id at Postpay. */
export const POSTPAY_MERCHANT = 'sandbox-postpay';

/** Each of the two card services has saved cards of its own. */
type CardService = 'checkout_com' | 'checkout_com_upapi';

/** The year in which saved cards expire, at the end of August. */
const EXPIRY_YEAR = new Date().getFullYear() + 5;

function savedCard(
  customer: number,
  service: CardService,
  type: string,
  bin: string,
  last: string,
  at: string,
) {
  const details = { type, bin, maskedCC: last, expirationDate: `8/${EXPIRY_YEAR}`, mada: type === 'MADA' };
  return {
    entity_id: Number(last),
    customer_id: customer,
    public_hash: secretId(`${service} ${last}`, customer),
    payment_method_code: service,
    token_details: JSON.stringify(details),
    gateway_token: `src_${secretId(type, customer)}`,
    created_at: `${at} 09:30:00`,
    expires_at: `${EXPIRY_YEAR}-09-01 00:00:00`,
  };
}

/** The saved cards by customer. */
const wallets = remember(() => ({}) as Record<number, ReturnType<typeof savedCard>[]>);

/** Every customer starts with saved cards. */
function cardsOf(c: RequestContext) {
  const { id } = signedInCustomer(c);
  return (wallets(c)[id] ??= [
    savedCard(id, 'checkout_com', 'VI', '424242', '4242', '2025-03-02'),
    savedCard(id, 'checkout_com', 'MADA', '446404', '0007', '2024-11-20'),
    savedCard(id, 'checkout_com_upapi', 'MC', '543603', '4444', '2025-10-18'),
  ]);
}

/** One of the customer's own cards. */
export const savedCardWith = (c: RequestContext, field: 'public_hash' | 'gateway_token', name: unknown) =>
  cardsOf(c).find((card) => card[field] === name) ?? refuse(404, 'No such card.', field);

export function keepCard(c: RequestContext, service: CardService, number: string) {
  const type = { 3: 'AE', 4: 'VI' }[number[0]] ?? 'MC';
  const today = new Date().toISOString().slice(0, 10);
  const { id } = signedInCustomer(c);
  cardsOf(c).push(savedCard(id, service, type, number.slice(0, 6), number.slice(-4), today));
}

const cardRoutes = (service: CardService) =>
  new Hono<SandboxEnv>()
    .get('/getTokenList', (c) => {
      const items = cardsOf(c).filter((card) => card.payment_method_code === service);
      return c.json({ items, total_count: items.length });
    })
    .delete('/deleteTokenByCustomerIdAndHash/:hash/customerId/:customer', (c) => {
      const cards = cardsOf(c);
      const { hash, customer } = c.req.param();
      const place = cards.findIndex(
        (card) =>
          card.public_hash === hash &&
          card.payment_method_code === service &&
          `${card.customer_id}` === customer,
      );
      if (place < 0) refuse(404, 'No such card.', 'public_hash');
      cards.splice(place, 1);
      return c.json(true);
    });

/** The settings of the checkout and of the payment services, and the saved cards. */
export const payments = new Hono<SandboxEnv>()
  .get('/tabby/config', (c) => c.json({ merchant_code: `mirel_${shopfrontOf(c).market}` }))
  .get('/postpay/config', (c) =>
    c.json({
      in_context: !!marketSettings[shopfrontOf(c).market].features.postpay,
      merchant_id: POSTPAY_MERCHANT,
    }),
  )
  .get('/checkoutcomupapi/config', (c) =>
    c.json({
      cvv_check: true,
      vault_enabled: '1',
      allowed_card_types: marketSettings[shopfrontOf(c).market].cards.join(','),
      apple_pay_supported_networks: 'visa,mastercard,amex',
      ...(marketSettings[shopfrontOf(c).market].features.benefitpay && benefitPayKeys),
    }),
  )
  .route('/checkoutcom', cardRoutes('checkout_com'))
  .route('/checkoutcomupapi', cardRoutes('checkout_com_upapi'))
  .get('/checkout-settings', (c) => {
    const { market, language } = shopfrontOf(c);
    const free = formatMoney(marketSettings[market].freeDeliveryFrom, market, language);
    const say = (en: string, ar: string) => (language === 'ar' ? ar : en);
    return c.json({
      checkout_hd_subtitle: say(`Free from ${free}`, `مجاني ابتداءً من ${free}`),
      cnc_subtitle_available: say('Free, ready in 2 hours', 'مجاني وجاهز خلال ساعتين'),
      cnc_subtitle_unavailable: say(
        'Something in your bag cannot be collected',
        'أحد منتجات سلتك غير متاح للاستلام من المتجر',
      ),
    });
  });
