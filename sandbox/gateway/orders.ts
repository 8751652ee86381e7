import { Hono } from 'hono';
import { refuse, shopfrontOf } from '../visit';
import type { SandboxEnv, RequestContext } from '../world';
import { closedKnet, offered } from './checkout';
import { refuseStranger, signedInCustomer } from './customers';
import { invoiceOf } from './invoice';
import { ordersOf } from './orderHistory';
import { orderRecord } from './orderRecords';
import { paymentMethods } from './paymentMethods';

const noOrder = "The entity that was requested doesn't exist. Verify the entity and try again.";

const orderByNumber = (c: RequestContext) =>
  ordersOf(c).find(({ number }) => number === c.req.param('number')) ?? refuse(404, noOrder);

/** There is an invoice once the order has been delivered or collected. */
const hasInvoice = ({ history }: { history: { status: string }[] }) =>
  history.some(({ status }) => status === 'delivered' || status === 'collected_by_customer');

/** The endpoints for orders. */
export const orders = new Hono<SandboxEnv>()
  .get('/user/orders', (c) => {
    const customer = signedInCustomer(c);
    const front = shopfrontOf(c);
    const asked = (key: string) => c.req.query(`searchCriteria${key}`);
    if (Number(asked('[filter_groups][0][filters][0][value]')) !== customer.id) refuseStranger();
    const theirs = ordersOf(c)
      .filter((order) => order.customer === customer.id && order.market === front.market)
      .sort((one, other) => other.id - one.id);
    const size = Number(asked('[pageSize]') ?? theirs.length);
    const first = (Number(asked('[currentPage]') ?? 1) - 1) * size;
    return c.json({
      items: theirs.slice(first, first + size).map((order) => orderRecord(order, front)),
      total_count: theirs.length,
    });
  })
  .get('/order/is_first_transaction/:email', (c) =>
    c.json(ordersOf(c).some(({ email }) => email === c.req.param('email'))),
  )
  // A guest has no token: the order's id and e-mail address are required instead.
  .get('/orders/:id/:email', (c) => {
    const { id, email } = c.req.param();
    const order = ordersOf(c).find((one) => one.id === Number(id) && one.email === email);
    return c.json(orderRecord(order ?? refuse(404, noOrder), shopfrontOf(c)));
  })
  .get('/order-manager/invoice/:number/isExist', (c) => c.json(hasInvoice(orderByNumber(c))))
  .get('/order-manager/user/invoice/:number/:email', (c) => {
    const order = orderByNumber(c);
    const customer = signedInCustomer(c);
    if (order.customer !== customer.id || c.req.param('email') !== customer.email) refuseStranger();
    if (!hasInvoice(order)) refuse(404, 'There is no invoice yet.');
    return c.body(invoiceOf(order), 200, { 'Content-Type': 'application/pdf' });
  })
  .get('/payment-methods', (c) => {
    const { language, market } = shopfrontOf(c);
    const usual = offered[market].split(' ').filter((code) => code !== closedKnet());
    return c.json(
      Object.entries(paymentMethods).map(([code, name]) => ({
        code,
        name: name[language],
        visibility: usual.includes(code),
      })),
    );
  });
