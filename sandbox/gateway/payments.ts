import { Hono } from 'hono';
import { shopfrontOf } from '../visit';
import type { Room } from '../world';

/** The settings of the payment providers. */
export const payments = new Hono<Room>()
  .get('/tabby/config', (c) => c.json({ merchant_code: `mirel_${shopfrontOf(c).market}` }))
  .get('/postpay/config', (c) => c.json({ in_context: true, merchant_id: 'sandbox-postpay' }));
