import { development } from '../../src/config/development';
import { createSandbox } from '../app';
import { UNCHECKED } from '../contract';

/** Returns a function that calls a new sandbox: the gateway, with the app's headers, or the control endpoints. */
export function createCaller() {
  const sandbox = createSandbox();
  return async (method: string, path: string, body?: unknown, headers: Record<string, string> = {}) => {
    const answer = await sandbox.request(path.startsWith('/_sandbox') ? path : `/gateway/prod/${path}`, {
      method,
      headers: {
        ...UNCHECKED,
        dexkey: development.gatewayKeys.prod,
        market: 'kwt',
        language: 'en',
        ...headers,
      },
      body: body === undefined ? undefined : JSON.stringify(body),
    });
    return { status: answer.status, data: answer.status === 204 ? undefined : await answer.json() };
  };
}
