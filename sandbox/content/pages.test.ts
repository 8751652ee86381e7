import { expect, test } from 'vitest';
import { development } from '../../src/config/development';
import { createSandbox } from '../app';

const sandbox = createSandbox();
const headers = { dexkey: development.gatewayKeys.prod, market: 'kwt' };

/** Every string in a record, at any depth. */
const textsIn = (value: unknown): string[] =>
  typeof value === 'string' ? [value] : Object.values(value ?? {}).flatMap(textsIn);

test.each(['en', 'ar'])('what the front page shows and links to exists (%s)', async (language) => {
  const gateway = `/gateway/prod/${language}`;
  const page = await sandbox.request(`${gateway}/rest/v1/page/advanced?page=front`, { headers });
  const texts = textsIn(await page.json());
  const pictures = texts.filter((text) => text.includes('/pictures/'));
  const links = texts.filter((text) => text.startsWith('/rest/v1/page/')).map((link) => gateway + link);
  const messages = texts.flatMap((text) => /href="([^"]+)"/.exec(text)?.[1] ?? []);
  const lookups = messages.map((link) => `${gateway}/rest/v1/deeplink?url=${link}`);
  expect([pictures.length, links.length, lookups.length].every((count) => count > 2)).toBe(true);

  const missing = [];
  for (const address of [...pictures, ...links, ...lookups]) {
    if ((await sandbox.request(address, { headers })).status !== 200) missing.push(address);
  }
  expect(missing).toEqual([]);
});

test.each(['en', 'ar'])('every page and list that taps can reach exists (%s)', async (language) => {
  const links = new Set(['/rest/v1/page/advanced?page=front', '/rest/v1/category/all']);
  const missing = [];
  for (const link of links) {
    const answer = await sandbox.request(`/gateway/prod/${language}${link}`, { headers });
    if (answer.status !== 200) missing.push(link);
    for (const text of textsIn(await answer.json())) {
      if (/^\/rest\/v1\/(page|category|promotion)\//.test(text)) links.add(text);
    }
  }
  expect(links.size).toBeGreaterThan(150);
  expect(missing).toEqual([]);
});
