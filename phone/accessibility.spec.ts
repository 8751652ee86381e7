import { showcase } from '../sandbox/catalogue/showcase';
import { expect, test, texts } from './test';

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
