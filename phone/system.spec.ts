import { expect, test, texts } from './test';

const t = texts.en;

test('a page of the web shop opens in a browser without Custom Tabs, not in the app again', async ({
  open,
}) => {
  const phone = await open('android', { stored: { language: 'en' } });
  await phone.see(t.join_now);
  phone.device.hasCustomTabs = false;
  const link = 'http://10.0.2.2:4000/en/wishlist/share?id=7';
  phone.link(link);
  await expect.poll(() => phone.device.opened).toEqual([link]);
});
