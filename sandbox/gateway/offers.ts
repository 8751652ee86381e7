import { Hono } from 'hono';
import { promotions, type Promotion } from '../catalogue';
import { convertDirhams } from '../catalogue/prices';
import { formatMoney, marketSettings } from '../markets';
import { shopfrontOf, type Shopfront } from '../visit';
import type { SandboxEnv, RequestContext } from '../world';
import { priceCart, unitsToGo, type PricedLine } from './cartRules';
import { couponFor, coupons, worthOf } from './coupons';

/**
 * Reads the cart from the query: products[i][sku], products[i][quantity], products[i][price] and
 * cart[applied_rules]. Gifts, which have the price 0, are left out: `priceCart` adds them again.
 */
function cartIn(c: RequestContext) {
  const lines = Object.entries(c.req.query()).flatMap(([name, sku]) => {
    const [, line] = /^products\[(\d+)\]\[sku\]$/.exec(name) ?? [];
    const numberIn = (what: string) => Number(c.req.query(`products[${line}][${what}]`) ?? NaN);
    return line && numberIn('price') !== 0 ? [{ id: Number(line), sku, qty: numberIn('quantity') }] : [];
  });
  const rules = c.req.query('cart[applied_rules]')?.split(',') ?? [];
  return { lines, coupon: coupons.find(({ id }) => rules.includes(id))?.code };
}

const nothing = { label: '', threshold_reached: false, coupon: '' };

/** The label for the next offer that the cart can reach. */
function nextLabel(c: RequestContext, { market, language }: Shopfront) {
  const { lines, coupon, total, hasFreeDelivery } = priceCart({ market, ...cartIn(c) });
  if (!lines.length) return nothing;
  const say = (en: string, ar: string) => (language === 'ar' ? ar : en);
  // As in the shop's editor: an amount and its currency stay on one line.
  const strong = (text: string) => `<strong>${text.replaceAll(' ', '&nbsp;')}</strong>`;
  if (!hasFreeDelivery) {
    const more = strong(formatMoney(marketSettings[market].freeDeliveryFrom - total, market, language));
    return { ...nothing, label: say(`Add ${more} for free delivery`, `أضف ${more} لتحصل على توصيل مجاني`) };
  }
  if (coupon) return nothing;
  const { code, percent, from = 0 } = couponFor('GLOW20')!;
  const saving = strong(`${percent}%`);
  const missing = convertDirhams(from, market) - worthOf(lines);
  if (missing <= 0) {
    const label = say(`You can save ${saving}`, `يمكنك توفير ${saving}`);
    return { label, threshold_reached: true, coupon: code };
  }
  const more = strong(formatMoney(missing, market, language));
  return { ...nothing, label: say(`Add ${more} to save ${saving}`, `أضف ${more} لتوفر ${saving}`) };
}

/** The label of a line whose promotion does not apply yet. It says what is missing. */
function labelOf(promotion: Promotion, lines: PricedLine[], { language }: Shopfront) {
  const text = promotion.label[language];
  if (promotion.kind === 'gift') {
    return language === 'ar'
      ? `${text}: استخدم الرمز ${promotion.coupon}`
      : `${text}: use ${promotion.coupon}`;
  }
  const held = lines.filter(({ product }) => product.promotion === promotion);
  const count = unitsToGo(
    promotion,
    held.reduce((sum, { qty }) => sum + qty, 0),
  );
  return language === 'ar' ? `${text} (ينقصك ${count})` : `${text} (${count} to go)`;
}

/** The current promotions, and their labels for a cart. */
export const offers = new Hono<SandboxEnv>()
  .get('/promotion/all', (c) => {
    const { language } = shopfrontOf(c);
    const discounts = coupons.filter(({ percent }) => percent);
    return c.json(
      [...promotions, ...discounts].map(({ id, label }) => ({
        commerce_id: id,
        promo_label: label[language],
      })),
    );
  })
  .get('/promotions/dynamic-label-cart', (c) => {
    const front = shopfrontOf(c);
    const { lines, rules, hasFreeDelivery } = priceCart({ market: front.market, ...cartIn(c) });
    const freeDelivery = { en: 'Your delivery is <b>free</b>', ar: 'التوصيل <b>مجاني</b> لطلبك' };
    return c.json({
      cart_labels: {
        shipping_free: hasFreeDelivery,
        qualified: hasFreeDelivery ? { delivery: { label: freeDelivery[front.language] } } : {},
        next_eligible: nextLabel(c, front),
      },
      products_labels: Object.fromEntries(
        lines.flatMap(({ sku, isGift, product: { promotion } }) => {
          if (!promotion || isGift || rules.includes(promotion)) return [];
          const { id, slug } = promotion;
          const link = `/${front.language}/promotion/${slug}`;
          return [
            [sku, { labels: { [id]: { promotion_nid: id, label: labelOf(promotion, lines, front), link } } }],
          ];
        }),
      ),
    });
  });
