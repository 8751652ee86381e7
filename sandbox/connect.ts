import { api_environments, dexsKeyUtils, headerParams } from 'brisalde/api/environments';
import { personalisation } from 'brisalde/platform/sdk/personalisation';
import { standIns } from 'brisalde/platform/standIns';
import { setEnv } from 'brisalde/state/session';
import { store } from 'brisalde/state/store';
import { expect, onTestFinished, vi } from 'vitest';
import { development } from '../src/config/development';
import { createSandbox } from './app';
import { UNCHECKED } from './contract';
import type { Order } from './gateway/orderRules';
import type { Fault, RequestRecord } from './world';

/** Connects module tests to a fresh sandbox in the same process. */
export function connectSandbox() {
  const sandbox = createSandbox();
  const fetch = (address: string, { signal, ...init }: RequestInit = {}) =>
    new Promise<Response>((resolve, reject) => {
      signal?.addEventListener('abort', reject);
      Promise.resolve(sandbox.request(address, init)).then(resolve, reject);
    });
  vi.stubGlobal('fetch', fetch);
  api_environments.prod = '/gateway/prod/';
  api_environments.hosted_search = 'http://localhost/hosted-search';
  dexsKeyUtils.prodDexKey = development.gatewayKeys.prod;
  headerParams.brandApp = 'mirel';
  standIns.areAllowed = true;
  personalisation.setSecretKey(development.personalisationKey);
  store.dispatch(setEnv('prod'));
  onTestFinished(async () => {
    const answer = await sandbox.request('/_sandbox/differences');
    expect(await answer.json(), 'requests that the shop may refuse').toEqual([]);
  });
  return {
    /** Signs in a customer and returns the session's token. */
    async signIn(username = 'layla@example.com'): Promise<string> {
      const body = JSON.stringify({ username, password: 'Sandbox1!' });
      const headers = { ...UNCHECKED, dexkey: development.gatewayKeys.prod };
      const address = '/gateway/prod/integration/customer/token';
      return (await sandbox.request(address, { method: 'POST', headers, body })).json();
    },
    async createEmptyCart(customer: string, market: string): Promise<{ id: number }> {
      const body = JSON.stringify({ customer, market, lines: [] });
      return (await sandbox.request('/_sandbox/carts', { method: 'POST', body })).json();
    },
    slowMerges: (milliseconds: number) =>
      sandbox.request('/_sandbox/carts/merges', { method: 'PUT', body: `${milliseconds}` }),
    emptyWishlists: () => sandbox.request('/_sandbox/favourites', { method: 'DELETE' }),
    approveReviews: () => sandbox.request('/_sandbox/reviews', { method: 'POST' }),
    overrideResponse: (fault: Fault) =>
      sandbox.request('/_sandbox/faults', { method: 'POST', body: JSON.stringify(fault) }),
    /** Returns the orders that were placed since the sandbox started. */
    async orders(): Promise<Order[]> {
      return (await sandbox.request('/_sandbox/orders')).json();
    },
    /** Returns the requests whose path contains this text. */
    async received(path: string) {
      const requests: RequestRecord[] = await (await sandbox.request('/_sandbox/requests')).json();
      return requests.filter((request) => request.path.includes(path));
    },
  };
}
