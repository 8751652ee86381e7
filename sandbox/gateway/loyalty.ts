import { Hono } from 'hono';
import { MARKET_CONFIG } from 'brisalde/domain/markets';
import { sendCode } from '../outbox';
import { bodyOf, secretId, refuse, shopfrontOf } from '../visit';
import { remember, type SandboxEnv, type RequestContext } from '../world';
import { totalsOf } from './cartRecords';
import { priceCart, type Cart } from './cartRules';
import { customerCart, guestCart } from './carts';
import { bearerOf, customerByToken, refuseStranger, signedInCustomer } from './customers';
import {
  addMember,
  balanceRecord,
  declineCard,
  memberSuggestedFor,
  memberOfCustomer,
  memberRecord,
  membersOf,
  memberWithCard,
  type Member,
} from './loyaltyMembers';
import { dictionaryNamed, pointsEarned, tiers } from './loyaltyRules';

const nobody = {
  tkr_identifier_number: null,
  error: true,
  message: 'No Customer Data found in TKR',
};

/**
 * The response to a search for a member. It contains the card and the tier; only the member's own account gets the whole
 * record.
 */
function searchAnswer(c: RequestContext, found: Member | undefined) {
  const customer = customerByToken(c, bearerOf(c));
  const isOwn = !!found && !!customer && memberSuggestedFor(c, customer) === found;
  if (isOwn) return memberRecord(found);
  return found ? { tkr_identifier_number: found.card, tier_code: found.tier.code } : nobody;
}

/** One-time codes by their kind and the phone or card that got them. */
const codesOf = remember(() => new Map<string, { code: string; isVerified?: boolean }>());

function newCode(c: RequestContext, kind: string, target: string, to: string) {
  const codes = codesOf(c);
  const number = parseInt(secretId(`${kind} ${target}`, codes.size).slice(0, 8), 16);
  const code = `${number % 1_000_000}`.padStart(6, '0');
  codes.set(`${kind} ${target}`, { code });
  sendCode(c, to, code);
  return true;
}

/** The member whose record the signed-in customer may read. */
function ownMember(c: RequestContext, id = c.req.param('customer')) {
  const customer = signedInCustomer(c);
  if (`${customer.id}` !== id) refuseStranger();
  return memberSuggestedFor(c, customer);
}

/**
 * Links a card to the signed-in customer's account. This needs a one-time code, unless the shop itself suggests this
 * card to the customer.
 */
function link(c: RequestContext, card: string, otp: unknown) {
  const customer = signedInCustomer(c);
  const found = memberWithCard(c, card);
  if (!found || (found.customer && found.customer !== customer.id)) return false;
  const isCode = !!otp && codesOf(c).get(`link ${card}`)?.code === otp;
  if (!isCode && (otp || memberSuggestedFor(c, customer) !== found)) return false;
  const former = memberOfCustomer(c, customer.id);
  if (former) delete former.customer;
  found.customer = customer.id;
  return true;
}

async function setCard(c: RequestContext, cart: Cart) {
  const { identifier_no: card } = await bodyOf(c, 'identifier_no');
  if (card && !memberWithCard(c, card)) refuse(400, 'This card does not exist.', 'identifier_no');
  cart.card = card ? `${card}` : undefined;
  return c.json(true);
}

interface Redemption {
  action: string;
  quote_id: unknown;
  redeem_points: unknown;
  currencyCode: string;
  payment_method: string;
}

/** Why these points can't pay for the cart; undefined if they can. */
function pointsRefusal(cart: Cart, { points: balance }: Member, { redeem_points, currencyCode }: Redemption) {
  const points = Number(redeem_points);
  const { spent } = priceCart({ ...cart, points: Infinity });
  if (currencyCode !== MARKET_CONFIG[cart.market].currency.en) return 'The currency is not that of the cart.';
  if (!Number.isInteger(points) || points < 1) return 'The number of points is not valid.';
  if (points > balance) return 'You do not have enough points.';
  if (points > spent) return 'This is more than the order costs.';
}

async function redeem(c: RequestContext) {
  const sent = (await bodyOf(c, 'redeemPoints')).redeemPoints as Redemption;
  const customer = signedInCustomer(c);
  const member = memberOfCustomer(c, customer.id);
  if (!member?.isComplete || member.card !== c.req.param('card')) return refuseStranger();
  const cart = customerCart(c);
  if (`${sent.quote_id}` !== `${cart.id}`) refuse(404, 'No such cart.', 'quote_id');
  const isSet = sent.action === 'set points';
  const message = isSet && pointsRefusal(cart, member, sent);
  if (message) return c.json({ error: 1, message });
  cart.points = isSet ? Number(sent.redeem_points) : undefined;
  // Cash on delivery can't be combined with points.
  if (isSet && cart.payment === 'cashondelivery') delete cart.payment;
  const { spent, paid, balance } = priceCart(cart);
  return c.json({
    redeem_response: { balance_payable: balance, cashback_deducted_value: paid, redeemed_points: spent },
    totals: totalsOf(cart),
  });
}

interface Sale {
  products: { quantity: number; amount: string }[];
}

/** The loyalty programme. */
export const loyalty = new Hono<SandboxEnv>()
  .get('/sendotp/phonenumber/:phone/type/:type', (c) => {
    const { phone, type } = c.req.param();
    return c.json(newCode(c, type, phone, `+${phone}`));
  })
  .get('/verifyotp/phonenumber/:phone/otp/:otp/type/:type', (c) => {
    const { phone, otp, type } = c.req.param();
    const sent = codesOf(c).get(`${type} ${phone}`);
    if (sent?.code !== otp) return c.json(false);
    sent.isVerified = true;
    return c.json(true);
  })
  .get('/sendotp/identifierNo/:card/type/:type', (c) => {
    const { card, type } = c.req.param();
    const found = memberWithCard(c, card) ?? refuse(400, 'This card does not exist.', 'identifierNo');
    return c.json(newCode(c, type, card, found.email));
  })
  .post('/customers/quick-enrollment', async (c) => {
    const sent = (await bodyOf(c, 'customer')).customer as Record<string, string | undefined>;
    const { firstname = '', lastname = '', email = '', mobile = '', isVerified, customerId } = sent;
    const phone = mobile.replace('+', '');
    if (isVerified !== 'Y' || !codesOf(c).get(`reg ${phone}`)?.isVerified) {
      refuse(400, 'The mobile number is not verified.', 'mobile');
    }
    const name = `${firstname} ${lastname}`.trim();
    const all = membersOf(c);
    if (all.some((one) => one.email === email)) {
      return c.json({ error: true, message: 'This email is already in use.' });
    }
    if (all.some((one) => one.name === name || one.phones.includes(phone))) {
      return c.json({ error: true, message: 'Customer is already registered' });
    }
    const customer = customerId ? Number(customerId) : undefined;
    return c.json(memberRecord(addMember(c, { name, email, phones: [phone], customer })));
  })
  .post('/customers/tkr-status-update', async (c) => {
    const sent = (await bodyOf(c, 'statusUpdate')).statusUpdate as Record<string, unknown>;
    const card = `${sent.tkrIdentifierId}`;
    if (sent.link !== 'N') return c.json(link(c, card, sent.otp));
    const customer = signedInCustomer(c);
    const named = memberSuggestedFor(c, customer);
    if (named?.card !== card) return c.json(false);
    declineCard(c, named, customer.id);
    return c.json(true);
  })
  .get('/customers/tkr-search/email/:email', (c) =>
    c.json(
      searchAnswer(
        c,
        membersOf(c).find(({ email }) => email === c.req.param('email')),
      ),
    ),
  )
  .get('/customers/tkr-search/phone/:phone', (c) =>
    c.json(
      searchAnswer(
        c,
        membersOf(c).find(({ phones }) => phones.includes(c.req.param('phone'))),
      ),
    ),
  )
  .get('/customers/tkr-search/tkrNumber/:card', (c) =>
    c.json(searchAnswer(c, memberWithCard(c, c.req.param('card')))),
  )
  .get('/customers/tkrCustomerData/:customer', (c) => {
    const member = ownMember(c);
    return c.json(member ? memberRecord(member) : nobody);
  })
  .get('/customers/tkrCustomerData/tkrIdentiferId/:card', (c) => {
    const member = memberWithCard(c, c.req.param('card'));
    return c.json(member ? memberRecord(member) : nobody);
  })
  .get('/customers/tkr-tiers/:customer', (c) => {
    const { tier, card } = ownMember(c) ?? { tier: tiers[0], card: null };
    const { code: tier_code, value: tier_info } = tier;
    return c.json({
      customer_id: c.req.param('customer'),
      tier_code,
      tier_info,
      tkr_identifier_number: card,
    });
  })
  .get('/customers/tkr-points-balance/:customer', (c) => {
    const member = ownMember(c);
    return c.json(member ? balanceRecord(member) : {});
  })
  .get('/customers/tkrTierProgressData/customerId/:customer', (c) => {
    const { tier, progress } = ownMember(c) ?? { tier: tiers[0], progress: 0 };
    const code = { Tier1: 'UPG_GLOW', Tier2: 'UPG_ELITE' }[tier.code] ?? 'REN_ELITE';
    const max = tier === tiers[0] ? 2000 : 10000;
    const tracker = { code, current_value: `${Math.min(progress, max)}`, max_value: `${max}` };
    return c.json({ tier_progress_tracker: [tracker] });
  })
  .get('/customers/tkrDicData/:name', (c) =>
    c.json({ items: dictionaryNamed(c.req.param('name')) ?? refuse(404, 'No such dictionary.', 'name') }),
  )
  .get('/customers/tkrTransactions', (c) => {
    const { fromDate, toDate, partnerCode, channel } = c.req.query();
    const member = ownMember(c, c.req.query('customerId'));
    const listed = (member?.transactions ?? []).filter(({ date, brand, isOnline }) => {
      const day = date.toISOString().slice(0, 10);
      const isBrand = partnerCode === 'all' || brand === partnerCode;
      return (
        day >= fromDate && day <= toDate && isBrand && (channel === 'all' || isOnline === (channel === 'K'))
      );
    });
    const { language } = shopfrontOf(c);
    return c.json({
      tkr_transactions: listed.map((one) => ({
        location_name: one.location[language],
        trn_no: one.number,
        date: one.date.toISOString(),
        total_value: one.total,
        currency_code: MARKET_CONFIG[one.market].currency.en,
        channel: one.isOnline ? 'K' : 'V',
        points: one.points,
        points_balances: [{ status_name: one.status[language] }],
      })),
    });
  })

  // The card and the points of a cart
  .post('/tkr/set-loyalty-card', async (c) => {
    const { quote_id } = await bodyOf(c, 'quote_id');
    return setCard(c, guestCart(c, `${quote_id}`));
  })
  // A customer's cart is found by the token: the quote id may be empty or that of a guest's cart.
  .post('/customers/mine/set-loyalty-card', (c) => setCard(c, customerCart(c)))
  .post('/tkr/:card/sales', async (c) => {
    const { products } = (await bodyOf(c, 'sales')).sales as Sale;
    const { tier } = memberWithCard(c, c.req.param('card')) ?? refuse(400, 'This card does not exist.');
    const amount = products.reduce((sum, product) => sum + Number(product.amount), 0);
    return c.json({ tkr_points: pointsEarned(shopfrontOf(c).market, amount, tier) });
  })
  .post('/tkr/:card/redeem-points', redeem);
