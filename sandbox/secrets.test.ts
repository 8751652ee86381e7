import { expect, test } from 'vitest';
import { createSandbox } from './app';

test("the sandbox records when a guest's masked cart id reaches an outside service, but not the cart's number", async () => {
  const sandbox = createSandbox();
  const cart = await sandbox.request('/_sandbox/carts', { method: 'POST', body: '{}' });
  const { id, masked_quote_id } = (await cart.json()) as { id: number; masked_quote_id: string };
  const sendEvent = (text: string) =>
    sandbox.request('/services', {
      method: 'POST',
      body: JSON.stringify([{ service: 'analytics', name: 'logEvent', data: { text } }]),
    });
  await sendEvent(`Cart ID: ${id}`);
  await sendEvent(`Cart ID: ${masked_quote_id}-Payment Error`);
  const differences = await sandbox.request('/_sandbox/differences');
  expect(await differences.json()).toEqual([expect.stringContaining(`Cart ID: ${masked_quote_id}`)]);
});
