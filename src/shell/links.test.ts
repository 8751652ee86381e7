import { identityServices } from 'brisalde/api/environments';
import { attribution } from 'brisalde/platform/sdk/attribution';
import { expect, test, vi } from 'vitest';
import { connectSandbox } from '../../sandbox/connect';
import { followLinks, receiveDeferredLink, receiveLinks } from './links';
import { startServices } from './services';

const phone = vi.hoisted(() => ({ launchedBy: '', listeners: [] as ((link: string) => void)[] }));
vi.mock('brisalde/platform/links', () => ({
  readLaunchLink: async () => phone.launchedBy,
  onLink: (listener: (link: string) => void) => phone.listeners.push(listener),
}));
vi.mock('../navigation/navigation', () => ({ container: undefined }));

test('the link that led to the app store is requested at each start until the service has answered', async () => {
  const sandbox = connectSandbox();
  const url = 'mirelzove://cart';
  await sandbox.overrideResponse({ path: 'getDeferredLink', status: 500, times: 1 });
  await sandbox.overrideResponse({ path: 'getDeferredLink', body: { url } });
  await expect(receiveDeferredLink(true)).rejects.toThrow('500');
  await receiveDeferredLink(false);
  expect(localStorage.getItem('earlyLink')).toBe(url);
  await receiveDeferredLink(false);
  expect(await sandbox.received('getDeferredLink')).toHaveLength(2);
});

test('the redirect of a sign-in page, which contains a token, is neither followed nor reported', async () => {
  const sandbox = connectSandbox();
  const reported = vi.spyOn(attribution, 'appWillOpenUrl');
  identityServices.facebook.back = 'fb7://authorize';
  identityServices.google.back = 'mirelzove://signed-in';

  phone.launchedBy = 'fb7://authorize/#access_token=7';
  receiveLinks();
  followLinks();
  startServices();
  const links = ['fb7://authorize/#access_token=7', 'mirelzove://signed-in?code=7', 'https://shop/en/a/b'];
  for (const link of links) phone.listeners.forEach((listener) => listener(link));

  await vi.waitFor(async () => expect(await sandbox.received('deeplink')).not.toEqual([]));
  expect((await sandbox.received('deeplink')).map(({ query }) => query.url)).toEqual(['/en/a/b']);
  expect(reported.mock.calls).toEqual([['https://shop/en/a/b']]);
});
