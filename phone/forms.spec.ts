import { showcase } from '../sandbox/catalogue/showcase';
import { expect, layla, test, texts } from './test';

for (const platform of ['android', 'ios'] as const) {
  const language = platform === 'ios' ? 'en' : 'ar';
  const t = texts[language];

  test(`a form scrolls to a required choice that is missing: ${platform}`, async ({ open, sandbox }) => {
    const phone = await open(platform, { stored: { language, slices: await sandbox.signIn() } });
    for (const button of [t.myMirel, t.address_book, t.addNewAddress]) await phone.tap(button);
    await phone.see('+971');
    await phone.scrollTo(t.add_address);
    await phone.tap(t.add_address);
    await phone.seeInPlace(t.please_enter_your_city);
  });

  test(`a customer can't change the e-mail address of the account in a new address: ${platform}`, async ({
    open,
    sandbox,
  }) => {
    const phone = await open(platform, { stored: { language, slices: await sandbox.signIn() } });
    for (const button of [t.myMirel, t.address_book, t.addNewAddress]) await phone.tap(button);
    expect([await phone.canChange(t.full_name), await phone.canChange(t.email)]).toEqual([true, false]);
  });

  test(`a street from the map can be corrected, even if it is too long for its field: ${platform}`, async ({
    open,
    sandbox,
  }) => {
    const country = { long_name: 'United Arab Emirates', short_name: 'AE', types: ['country'] };
    const road = { long_name: 'Sheikh Mohammed bin Rashid Boulevard', types: ['route'] };
    const results = [road, country].map((part) => ({ types: part.types, address_components: [part] }));
    await sandbox.overrideResponse({ path: 'latlng', body: { status: 'OK', results } });
    const phone = await open(platform, { stored: { language, slices: await sandbox.signIn() } });
    for (const button of [t.myMirel, t.address_book, t.addNewAddress, t.select_my_location])
      await phone.tap(button);
    await phone.see(road.long_name);
    await phone.edit(t.street, road.long_name.length, '⌫⌫⌫');
    await phone.see('Sheikh Mohammed bin Rashid Boulev');
  });

  test(`the return key moves the cursor to the next field: ${platform}`, async ({ open }) => {
    const host = platform === 'ios' ? 'localhost' : '10.0.2.2';
    const phone = await open(platform, {
      stored: { language },
      link: `http://${host}:4000/${language}/contact`,
    });
    const keys = [];
    for (const field of [t.first_name_mydetail, t.last_name, 'brsd_inputbox_done', t.email_address1])
      keys.push(await phone.pressReturn(field));
    expect(keys).toEqual([
      ['next', t.last_name],
      ['next', t.entr_your_mobile_number],
      ['next', t.email_address1],
      ['next', t.order_num_optional],
    ]);
  });

  test(`a button of a sheet can be pressed while the keyboard is open: ${platform}`, async ({ open }) => {
    const phone = await open(platform, { stored: { language } });
    await phone.tap(t.join_now);
    await phone.type(t.mobile_radio, '501234999');
    await phone.tap(t.send_one_time_pin);
    await phone.see(t.verify);
  });

  test(`a shopper corrects digits of a card number, and pays with a card that the phone fills in: ${platform}`, async ({
    open,
    sandbox,
  }) => {
    await sandbox.setOnlyAddress('are');
    await sandbox.fillCart(layla, [{ sku: showcase.plain.sku, qty: 1 }]);
    const phone = await open(platform, { stored: { language, slices: await sandbox.signIn() } });
    await phone.tap(t.basket);
    await phone.tap(t.continue_to_checkout);
    await phone.tap('brsd_payment_cards_upapi');
    await phone.type('brsd_korsavedcard_cvv', '123');
    await expect.poll(phone.texts).not.toContain(t.complete_purchase); // The fields need the room above the keyboard.
    await phone.pressReturn('brsd_korsavedcard_cvv');
    await phone.see(t.complete_purchase);
    await phone.tap(t.change);
    await phone.tap(t.add_new_card);
    const number = 'brsd_korcardinput_number';
    await phone.type(number, '4242434242424242');
    await phone.edit(number, 7, '⌫⌫42');
    await phone.see('4242 4242 4242 4242');
    await phone.edit(number, 5, '⌫3');
    await phone.see('4243 4242 4242 4242');
    await phone.fillIn({
      [number]: '4242424242424242',
      brsd_korcardinput_expiry: '12/40',
      brsd_korcardinput_cvv: '123',
    });
    await phone.tap(t.use_this_card);
    await phone.tap(t.complete_purchase);
    await phone.see(t.thanks_shopping);
  });

  test(`the button that places the order is there after a payment page was left with the keyboard open: ${platform}`, async ({
    open,
    sandbox,
  }) => {
    await sandbox.setOnlyAddress('are');
    await sandbox.fillCart(layla, [{ sku: showcase.plain.sku, qty: 2 }]);
    const phone = await open(platform, { stored: { language, slices: await sandbox.signIn() } });
    await phone.tap(t.basket);
    await phone.tap(t.continue_to_checkout);
    await phone.tap('brsd_payment_postpay');
    await phone.tap(t.complete_purchase);
    await phone.typeInWebPage();
    await phone.tap(t.go_back);
    await phone.see(t.complete_purchase);
    await phone.tap('brsd_payment_cards_upapi');
    await phone.type('brsd_korsavedcard_cvv', '123');
    await expect.poll(phone.texts).not.toContain(t.complete_purchase);
  });
}
