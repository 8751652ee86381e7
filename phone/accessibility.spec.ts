import { showcase } from '../sandbox/catalogue/showcase';
import { expect, test } from './test';

for (const platform of ['android', 'ios'] as const) {
  test(`screen readers reach labelled pictures, and each once: ${platform}`, async ({ open, sandbox }) => {
    const link = `mirelZove://product?id=${showcase.reviewed.sku}`;
    const phone = await open(platform, { stored: { slices: await sandbox.signIn() }, link });
    await phone.see(/^Reviews: \d.* \/ 5/);
    expect(phone.misreadPictures()).toEqual([]);
    await phone.tap(/^Reviews: /);
    await phone.see('brsd_review');
    expect(phone.misreadPictures()).toEqual([]);
  });
}
