import { showcase } from '../sandbox/catalogue/showcase';
import { expect, layla, password, test, texts, threeUnits } from './test';

for (const platform of ['android', 'ios'] as const) {
  test(`screen readers read each labelled picture once, and announce a changed quantity: ${platform}`, async ({
    open,
    sandbox,
  }) => {
    const link = `mirelZove://product?id=${showcase.reviewed.sku}`;
    const phone = await open(platform, { stored: { slices: await sandbox.signIn() }, link });
    await phone.see(/^Reviews: \d.* \/ 5/);
    expect(phone.misreadPictures()).toEqual([]);
    await phone.tap(texts.en.one_more);
    await expect.poll(() => phone.device.spoken).toEqual(['2']);
    await phone.tap(/^Reviews: /);
    await phone.see('brsd_review');
    expect(phone.misreadPictures()).toEqual([]);
  });
}

test('screen readers announce a discount code when it is accepted, but not each time the basket opens', async ({
  open,
  sandbox,
}) => {
  const t = texts.en;
  await sandbox.fillCart(layla, threeUnits);
  const phone = await open('ios', { stored: { slices: await sandbox.signIn() }, link: 'mirelZove://cart' });
  await phone.type('brsd_kordiscountinput_textinput', 'WELCOME10');
  await phone.tap('brsd_kordiscountinput_button');
  await expect.poll(() => phone.device.spoken).toEqual([t.coupon_code_successfully_applied]);
  phone.restart('mirelZove://cart');
  await phone.see(t.coupon_code_successfully_applied);
  expect(phone.device.spoken).toHaveLength(1);
});

test('the quantity wheel of an iPhone keeps the pressed row while VoiceOver scrolls', async ({
  open,
  sandbox,
}) => {
  const t = texts.en;
  await sandbox.fillCart(layla, threeUnits);
  const phone = await open('ios', { stored: { slices: await sandbox.signIn() }, link: 'mirelZove://cart' });
  await phone.tap(`${t.qty} 3`);
  await phone.tap('4');
  await phone.scrollTo('9');
  await phone.tap(t.done);
  await expect.poll(async () => (await sandbox.cart()).quantities).toEqual([4]);
});

test('a new customer with a small iPhone hears why a password is refused, and no text after the registration is cut', async ({
  open,
}) => {
  const t = texts.ar;
  const phone = await open('ios', { stored: { language: 'ar' }, window: [320, 568] });
  await phone.tap(t.myMirel);
  await phone.tap('bsrd_register_button');
  await phone.type('register_Password', 'short');
  await phone.type('register_email', 'noura@example.com');
  await expect.poll(() => phone.device.spoken).toEqual([t.the_password_is_too_short]);
  await phone.type('register_fullname', 'Noura Ali');
  await phone.type('register_Password', password);
  await phone.tap('brsd_register_create_account_button');
  await phone.see(t.you_are_done);
});
