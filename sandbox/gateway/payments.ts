import { Hono } from 'hono';
import { money, terms } from '../markets';
import { benefitPayKeys } from '../benefitPay';
import { hidden, shopfrontOf } from '../visit';
import type { Room, Visit } from '../world';
import { signedInCustomer } from './customers';

/** The number under which the pay-later provider knows the shop. */
export const POSTPAY_MERCHANT = 'sandbox-postpay';

/** A customer's cards: each of the two card services keeps its own. */
const savedCards = (
  c: Visit,
  method: string,
  type: string,
  bin: string,
  lastDigits: string,
  added: string,
) => {
  const { id } = signedInCustomer(c);
  const details = { type, bin, maskedCC: lastDigits, expirationDate: '08/2031', mada: type === 'MADA' };
  return {
    items: [
      {
        entity_id: Number(lastDigits),
        customer_id: id,
        public_hash: hidden(method, id),
        payment_method_code: method,
        token_details: JSON.stringify(details),
        gateway_token: `src_${hidden(type, id)}`,
        created_at: `${added} 09:30:00`,
        expires_at: '2031-09-01 00:00:00',
      },
    ],
    total_count: 1,
  };
};

/** What the checkout has to know before it opens. */
export const payments = new Hono<Room>()
  .get('/tabby/config', (c) => c.json({ merchant_code: `mirel_${shopfrontOf(c).market}` }))
  .get('/postpay/config', (c) =>
    c.json({ in_context: !!terms[shopfrontOf(c).market].features.postpay, merchant_id: POSTPAY_MERCHANT }),
  )
  .get('/checkoutcomupapi/config', (c) =>
    c.json({
      cvv_check: true,
      vault_enabled: true,
      allowed_card_types: terms[shopfrontOf(c).market].cards.join(','),
      apple_pay_supported_networks: 'visa,mastercard,amex',
      ...(terms[shopfrontOf(c).market].features.benefitpay && benefitPayKeys),
    }),
  )
  .get('/checkoutcom/getTokenList', (c) =>
    c.json(savedCards(c, 'checkout_com', 'VI', '424242', '4242', '2025-03-02')),
  )
  .get('/checkoutcomupapi/getTokenList', (c) =>
    c.json(savedCards(c, 'checkout_com_upapi', 'MC', '543603', '4444', '2025-10-18')),
  )
  .get('/checkout-settings', (c) => {
    const { market, language } = shopfrontOf(c);
    const free = money(terms[market].freeDeliveryFrom, market, language);
    const say = (en: string, ar: string) => (language === 'ar' ? ar : en);
    return c.json({
      checkout_hd_subtitle: say(`Free from ${free}`, `مجاني ابتداءً من ${free}`),
      cnc_subtitle_available: say('Free, ready in 2 hours', 'مجاني وجاهز خلال ساعتين'),
      cnc_subtitle_unavailable: say(
        'Something in your bag cannot be collected',
        'أحد منتجات حقيبتك غير متاح للاستلام من المتجر',
      ),
    });
  });
