import { Hono } from 'hono';
import { terms } from '../markets';
import { shopfrontOf } from '../visit';
import type { Room } from '../world';

/** The number under which the pay-later provider knows the shop. */
export const POSTPAY_MERCHANT = 'sandbox-postpay';

/** The settings of the payment providers. */
export const payments = new Hono<Room>()
  .get('/tabby/config', (c) => c.json({ merchant_code: `mirel_${shopfrontOf(c).market}` }))
  .get('/postpay/config', (c) =>
    c.json({ in_context: !!terms[shopfrontOf(c).market].features.postpay, merchant_id: POSTPAY_MERCHANT }),
  );
