import { Hono } from 'hono';
import { promotions } from '../catalogue';
import { shopfrontOf } from '../visit';
import type { Room, Visit } from '../world';
import { coupons, priceCart, worth } from './cartRules';

/** The app writes each line of the cart as products[i][sku], products[i][quantity]. */
const linesIn = (c: Visit) =>
  Object.entries(c.req.query()).flatMap(([name, sku]) => {
    const [, line] = /^products\[(\d+)\]\[sku\]$/.exec(name) ?? [];
    return line ? [{ id: Number(line), sku, qty: Number(c.req.query(`products[${line}][quantity]`)) }] : [];
  });

/** The running offers, and what they say of a cart. */
export const offers = new Hono<Room>()
  .get('/promotion/all', (c) => {
    const { language } = shopfrontOf(c);
    return c.json(
      [...promotions, ...coupons].map(({ id, label }) => ({ commerce_id: id, promo_label: label[language] })),
    );
  })
  .get('/promotions/dynamic-label-cart', (c) => {
    const { market, language } = shopfrontOf(c);
    const { lines, rules, subtotal, hasFreeDelivery } = priceCart({ market, lines: linesIn(c) });
    const [next] = coupons.filter(({ from }) => subtotal >= worth(from, market)).slice(-1);
    const waiting = lines.flatMap(({ sku, product: { promotion } }) =>
      promotion && !rules.includes(promotion) ? [{ sku, promotion }] : [],
    );
    return c.json({
      cart_labels: {
        shipping_free: hasFreeDelivery,
        next_eligible: { threshold_reached: !!next && lines.length > 0, coupon: next?.code ?? '' },
      },
      products_labels: Object.fromEntries(
        waiting.map(({ sku, promotion: { id, slug, label } }) => [
          sku,
          {
            labels: {
              [id]: { promotion_nid: id, label: label[language], link: `/${language}/promotion/${slug}` },
            },
          },
        ]),
      ),
    });
  });
