import { Hono } from 'hono';
import { MARKET_CODES, MARKET_CONFIG } from 'brisalde/domain/markets';
import { convertDirhams } from './catalogue/prices';
import { POSTPAY_MERCHANT } from './gateway/payments';
import { currencyOf } from './markets';
import { refuse, shopfrontOf } from './visit';
import { page } from './webPages';
import type { SandboxEnv, RequestContext } from './world';

/** The market with this currency, in either language. */
const marketWithCurrency = (currency = '') =>
  MARKET_CODES.find((market) =>
    [MARKET_CONFIG[market].currency, currencyOf(market)].some(
      ({ en, ar }) => en === currency || ar === currency,
    ),
  ) ?? refuse(400, 'This currency is not supported.', 'currency');

/** A provider's page that explains how the amount is paid in instalments. */
function instalmentsPage(c: RequestContext, name: string, amount: number, parts: number, colour: string) {
  const { language } = shopfrontOf(c);
  const market = marketWithCurrency(c.req.query('currency'));
  const say = (en: string, ar: string) => (language === 'ar' ? ar : en);
  const part = (amount / parts).toFixed(MARKET_CONFIG[market].currencyDecimal);
  const money = say(`${currencyOf(market).en} ${part}`, `${part} ${currencyOf(market).ar}`);
  const dates = [
    say('Today', 'اليوم'),
    say('In 1 month', 'بعد شهر'),
    say('In 2 months', 'بعد شهرين'),
    say('In 3 months', 'بعد 3 أشهر'),
  ];
  const style = `
    main { padding: 24px 20px; color: #1d1d1b; }
    b.name { display: inline-block; padding: 4px 12px; border-radius: 14px; background: ${colour}; }
    h1 { font-size: 22px; margin: 20px 0 8px; }
    p { line-height: 1.5; color: #55555c; }
    li { display: flex; justify-content: space-between; padding: 14px 0; border-bottom: 1px solid #e6e6ea; }
    ol { padding: 0; }`;
  return c.html(
    page(
      name,
      say('ltr', 'rtl'),
      style,
      `<main><b class="name">${name}</b>
      <h1>${say(`Pay in ${parts}, without interest`, `ادفع على ${parts} دفعات بدون فوائد`)}</h1>
      <p>${say('No fees as long as you pay on time. Choose it at the checkout.', 'بدون رسوم عند السداد في الموعد. اختر هذه الطريقة عند الدفع.')}</p>
      <ol>${dates
        .slice(0, parts)
        .map((date) => `<li><span>${date}</span><b>${money}</b></li>`)
        .join('')}</ol></main>`,
    ),
  );
}

/** The pay-later providers. Requests to them don't have the shop's headers: the URL has the language and the currency. */
export const payLater = new Hono<SandboxEnv>()
  // Amounts are in the currency's smallest unit: 12345 is 123.45 dirhams.
  .get('/postpay/v1/settings', (c) => {
    if (c.req.query('merchant_id') !== POSTPAY_MERCHANT) refuse(404, 'Unknown merchant.', 'merchant_id');
    const market = marketWithCurrency(c.req.query('currency'));
    const smallest = (dirhams: number) =>
      Math.round(convertDirhams(dirhams, market) * 10 ** MARKET_CONFIG[market].currencyDecimal);
    return c.json({
      min_amount: smallest(100),
      max_amount: smallest(3000),
      payment_options: [{ num_instalments: 3 }],
    });
  })
  .get('/postpay/', (c) =>
    c.html(page('postpay', 'ltr', 'h1 { padding: 24px 20px; }', '<h1>Buy now, pay later. No interest.</h1>')),
  )
  .get('/postpay/widget/:language/', (c) => {
    const { currencyDecimal } = MARKET_CONFIG[marketWithCurrency(c.req.query('currency'))];
    return instalmentsPage(c, 'postpay', Number(c.req.query('amount')) / 10 ** currencyDecimal, 3, '#c7d9ff');
  })
  .get('/tabby/promos/:shop/product-page/installments/:language/', (c) =>
    instalmentsPage(c, 'tabby', Number(c.req.query('price')), 4, '#3bffc1'),
  );
