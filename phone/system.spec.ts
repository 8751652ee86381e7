import { showcase } from '../sandbox/catalogue/showcase';
import { stores } from '../sandbox/delivery/stores';
import { remoteConfig } from '../sandbox/remoteConfig';
import { expect, layla, password, test, texts } from './test';

const { plain, unreviewed } = showcase;
const t = texts.en;

test('without Custom Tabs a page of the web shop opens in the browser, not in the app again', async ({
  open,
}) => {
  const phone = await open('android', { stored: { language: 'en' } });
  await phone.see(t.join_now);
  phone.device.hasCustomTabs = false;
  const link = 'http://10.0.2.2:4000/en/wishlist/share?id=7';
  phone.openLink(link);
  await expect.poll(() => phone.device.opened).toEqual([link]);
});

test('on a tablet the filter sheet is no wider than a phone, and centred', async ({ open }) => {
  const phone = await open('android', {
    stored: { language: 'en' },
    link: 'mirelZove://listing?id=1201',
    window: [1280, 800],
  });
  await phone.tap(t.filter_sort);
  const [start, end] = await phone.edgesOf(t.sort_by_key);
  expect(start).toBeGreaterThanOrEqual((1280 - 390) / 2);
  expect(end).toBeLessThanOrEqual((1280 + 390) / 2);
});

test('the status bar of an iPhone is dark on the home page, and follows dark mode on the update page', async ({
  open,
  sandbox,
  address,
}) => {
  const phone = await open('ios', { stored: { language: 'en' } });
  await phone.see(t.join_now); // on the home page
  expect(phone.statusBarStyle()).toBe('dark');

  const values = remoteConfig(address);
  const body = { ...values, updateApp_varev: values.updateApp_varev.replaceAll('"1.0.0"', '"999.0"') };
  await sandbox.overrideResponse({ path: 'remoteConfig/fetch', body });
  const outdated = await open('ios', { stored: { language: 'en' } });
  await outdated.see(t.forceupdate_text1);
  expect(outdated.statusBarStyle()).toBe('auto');
});

test('an iPhone’s shopper who cancels on the page of Facebook can sign in by e-mail', async ({ open }) => {
  const phone = await open('ios', { stored: { language: 'en' } });
  await phone.tap(t.myMirel);
  await phone.tap(t.sign_in_button);
  await phone.tap(t.facebook_sigin);
  await phone.type('bsrd_kbml_login_email', layla);
});

test('a link opens its page after the shopper has left the app with the back button', async ({ open }) => {
  const link = `mirelZove://product?id=${plain.sku}`;
  const phone = await open('android', { stored: { language: 'en' }, link });
  await phone.see(t.add);
  await expect.poll(() => phone.goBack() ?? phone.device.hasLeftApp).toBe(true);
  phone.openLink('mirelZove://cart');
  await phone.see(t.your_shopping_bag_is_empty);
});

for (const platform of ['android', 'ios'] as const) {
  test(`a link or a push message is followed once, even if the system has ended the app since: ${platform}`, async ({
    open,
    sandbox,
  }) => {
    const message = { url: `mirelZove://product?id=${plain.sku}` };
    const phone = await open(platform, { stored: { language: 'en' }, message });
    await phone.see(t.add);
    const reports = async () => (await sandbox.events()).filter(({ name }) => name === 'messageOpened');
    await expect.poll(reports).toHaveLength(1);
    phone.returnAfterEnd();
    await phone.see(t.join_now); // on the home page
    expect(await reports()).toHaveLength(1);

    phone.returnAfterEnd('mirelZove://cart');
    await phone.see(t.your_shopping_bag_is_empty);
    phone.returnAfterEnd();
    await phone.see(t.join_now);
  });

  test(`a customer cancels the question for her fingerprint, and reads later that the sensor is locked: ${platform}`, async ({
    open,
  }) => {
    const phone = await open(platform, { stored: { language: 'en' } });
    phone.device.fingerprintError = 'user_cancel';
    await phone.tap(t.myMirel);
    await phone.tap(t.sign_in_button);
    await phone.type('bsrd_kbml_login_email', layla);
    await phone.type('bsrd_kbml_login_password', password);
    await phone.tap(t.sign_in_button);
    await phone.see('Layla Haddad');

    phone.device.fingerprintError = 'lockout';
    await phone.tap(t.app_settings);
    await phone.tap(platform === 'ios' ? t.enable_touch_id : t.enable_finger_print);
    await phone.see(t.attempts_exceeded);
  });

  test(`the checkout stays open when the font size changes: ${platform}`, async ({ open, sandbox }) => {
    await sandbox.setOnlyAddress('are');
    await sandbox.fillCart(layla, [{ sku: plain.sku, qty: 2 }]);
    const phone = await open(platform, { stored: { language: 'en', slices: await sandbox.signIn() } });
    await phone.tap(t.basket);
    await phone.tap(t.continue_to_checkout);
    await phone.see('brsd_payment_cod');
    phone.setFontScale(1.3);
    await phone.tap('brsd_payment_cod');
    await phone.tap(t.complete_purchase);
    await phone.see(t.thanks_shopping);
  });

  test(`the digit groups of a number keep their order in Arabic: ${platform}`, async ({ open, sandbox }) => {
    const { ar } = texts;
    await sandbox.setOnlyAddress('are');
    await sandbox.fillCart(layla, [{ sku: plain.sku, qty: 2 }]);
    const phone = await open(platform, { stored: { language: 'ar', slices: await sandbox.signIn() } });
    await phone.tap(ar.myMirel);
    await phone.tap(ar.find_store);
    const store = stores.find(({ market, phone }) => market === 'are' && phone)!;
    await phone.tap(store.name.ar);
    await phone.see(store.phone.split(',')[0]);
    await phone.tap(ar.basket);
    await phone.tap(ar.continue_to_checkout);
    await phone.tap(/^brsd_payment_cards/);
    await phone.see(/: \*{4} \*{4} \*{4} \d{4}$/); // the saved card
    await phone.tap('brsd_korcard_change_text');
    await phone.tap(ar.add_new_card);
    await phone.type('brsd_korcardinput_number', '4242424242424242');
    await phone.see('4242 4242 4242 4242');
  });

  test(`each alert is shown until it is answered, also after a newer one or in the background: ${platform}`, async ({
    open,
    sandbox,
  }) => {
    await sandbox.overrideResponse({ path: 'wishlist', method: 'POST', status: 500, delay: 3000 });
    await sandbox.overrideResponse({ path: 'wishlist', method: 'DELETE', status: 500 });
    const phone = await open(platform, { stored: { language: 'en', slices: await sandbox.signIn() } });
    await phone.tap(t.favourite);
    await phone.see(plain.title.en);
    phone.openLink(`mirelZove://product?id=${unreviewed.sku}`);
    await phone.tap('brsd_pdp_favourite_component');
    phone.openLink(`mirelZove://product?id=${plain.sku}`);
    await phone.see(new RegExp(plain.sku));
    await phone.tap('brsd_pdp_favourite_component');
    await phone.see(t.favourite_not_removed);
    phone.setInFront(false);
    const added = async () =>
      (await sandbox.requests()).find(({ method, path }) => method === 'POST' && /wishlist/.test(path));
    await expect.poll(async () => (await added())?.status).toBe(500);
    phone.setInFront(true);
    await phone.see(t.error_fav);
    await phone.tap('OK');
    await phone.see(t.favourite_not_removed);
  });

  test(`a payment page can open an installed bank app, but neither files nor this app: ${platform}`, async ({
    open,
    sandbox,
  }) => {
    await sandbox.setOnlyAddress('are');
    await sandbox.fillCart(layla, [{ sku: plain.sku, qty: 2 }], 'are');
    const phone = await open(platform, { stored: { language: 'en', slices: await sandbox.signIn() } });
    await phone.tap(t.basket);
    await phone.tap(t.continue_to_checkout);
    await phone.tap('brsd_payment_postpay');
    await phone.tap(t.complete_purchase);
    await phone.waitForWebPage();
    for (const link of ['file:///etc/hosts', 'mirelzove://cart', 'examplebank://pay?id=7'])
      await phone.followLink(link);
    await expect.poll(() => phone.device.opened).toEqual(['examplebank://pay?id=7']);
    await phone.followLink('otherbank://pay');
    await phone.see(t.bank_app_missing);
    await phone.tap('OK');

    // The page fills such a frame itself, for example with the check for robots.
    expect(await phone.canLoadFrame('about:srcdoc')).toBe(true);
    // The phone can end the page while the shopper is in the app of the bank.
    await phone.endWebProcess();
    await phone.see(t.complete_purchase);
  });

  test(`the page of BenefitPay opens once, also after a restart if it could not be opened before: ${platform}`, async ({
    open,
    sandbox,
  }) => {
    await sandbox.setOnlyAddress('bhr');
    await sandbox.fillCart(layla, [{ sku: plain.sku, qty: 2 }], 'bhr');
    const stored = { language: 'en' as const, market: 'bhr' as const, slices: await sandbox.signIn() };
    // The keys of BenefitPay are missing.
    await sandbox.overrideResponse({ path: 'checkoutcomupapi/config', body: { vault_enabled: '1' } });
    const phone = await open(platform, { stored });
    await phone.tap(t.basket);
    await phone.tap(t.continue_to_checkout);
    await phone.tap('brsd_payment_benefitpay');
    await phone.tap(t.continue_benefitpay);
    await phone.see(t.benefitpay_not_opened);

    await sandbox.clearFaults();
    phone.restart();
    await expect.poll(() => phone.device.opened).toEqual([expect.stringContaining('BenefitPay')]);
    await expect.poll(() => phone.device.storage.has('requestedOrders')).toBe(false);
    phone.restart();
    await phone.see('brsd_searchblock_component'); // on the home page
    expect(phone.device.opened).toHaveLength(1);
  });
}
