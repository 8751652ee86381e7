import { showcase } from '../sandbox/catalogue/showcase';
import { expect, layla, password, test, texts } from './test';

const { plain } = showcase;
const t = texts.en;

test('the app doesn’t say that it is offline while Android learns of the connection', async ({ open }) => {
  const phone = await open('android', { stored: { language: 'en' } });
  const seen = new Set<string>();
  const look = () => phone.texts().forEach((text) => seen.add(text));
  await expect.poll(() => look() ?? [...seen], { intervals: [50] }).toContain(t.join_now); // on the home page
  expect([...seen]).not.toContain(t.offline_message);
});

test('a filter finds products although its query has characters that an iPhone encodes again', async ({
  open,
}) => {
  const phone = await open('ios', { stored: { language: 'en' }, link: 'mirelZove://listing?id=1201' });
  const range = 'Under AED 50.00';
  for (const button of [t.filter_sort, 'Price', range]) await phone.tap(button);
  const count = phone.texts()[phone.texts().indexOf(range) + 1].slice(1, -1); // "(285)"
  await phone.tap(`SHOW ${count} ITEMS`);
});

test('a page whose requests an iPhone has ended in the background is loaded when the shopper returns', async ({
  open,
  sandbox,
}) => {
  await sandbox.overrideResponse({ path: plain.sku, delay: 2000, times: 1 });
  const phone = await open('ios', {
    stored: { language: 'en' },
    link: `mirelZove://product?id=${plain.sku}`,
  });
  const requested = async () => (await sandbox.requests()).filter(({ path }) => path.includes(plain.sku));
  await expect.poll(requested).not.toEqual([]);
  phone.setInFront(false);
  phone.fallAsleep();
  phone.setInFront(true);
  await phone.see(t.add);
});

test('a customer is signed in although she has looked at another app before the question for her fingerprint', async ({
  open,
}) => {
  const phone = await open('android', { stored: { language: 'en' } });
  await phone.tap(t.myMirel);
  await phone.tap(t.sign_in_button);
  await phone.type('bsrd_kbml_login_email', layla);
  await phone.type('bsrd_kbml_login_password', password);
  await phone.tap(t.sign_in_button);
  phone.setInFront(false);
  await new Promise((next) => setTimeout(next, 3000));
  phone.setInFront(true);
  await phone.see('Layla Haddad');
});

test('an order whose connection breaks is placed once, and confirmed: android', async ({ open, sandbox }) => {
  await sandbox.setOnlyAddress('are');
  await sandbox.fillCart(layla, [{ sku: plain.sku, qty: 2 }]);
  await sandbox.overrideResponse({ path: '/order$', method: 'PUT', status: 0, isLate: true, times: 1 });
  const phone = await open('android', { stored: { language: 'en', slices: await sandbox.signIn() } });
  await phone.tap(t.basket);
  await phone.tap(t.continue_to_checkout);
  await phone.tap('brsd_payment_cod');
  await phone.tap(t.complete_purchase);
  await phone.see(t.thanks_shopping);
  const orders = (await sandbox.requests()).filter(
    ({ path, method }) => method === 'PUT' && path.endsWith('/order'),
  );
  expect(orders).toHaveLength(1);
});
