import { entries, json, needed, number, record, text } from '../../domain/read';
import { decrypt, encrypt, randomUUID } from '../cipher';
import { RequestFailure } from '../failures';
import { protectedStorage } from '../protectedStorage';
import { storage } from '../storage';
import { sendRequest } from './wire';

const ENTRY = 'remoteConfig';

const parameters = entries(text);
const readStored = json(record({ at: needed(number), values: needed(parameters) }));

let minimumFetchInterval = 12 * 60 * 60 * 1000;
/** The last response of the service and its time. */
let fetched: ReturnType<typeof readStored>;

/** The configuration holds keys of other services, so it is encrypted on the device. */
async function readOrCreateKey() {
  const known = await protectedStorage.get(ENTRY);
  if (known) return known;
  const fresh = randomUUID();
  await protectedStorage.set(ENTRY, fresh);
  return fresh;
}

async function readFromStorage() {
  const stored = await storage.get(ENTRY);
  return stored ? readStored(await decrypt(stored, await readOrCreateKey())) : undefined;
}

const keep = async () => storage.set(ENTRY, await encrypt(JSON.stringify(fetched), await readOrCreateKey()));

async function refresh() {
  fetched ??= await readFromStorage().catch(() => undefined);
  if (fetched && Math.abs(Date.now() - fetched.at) < minimumFetchInterval) return;
  const values = parameters(await sendRequest('remoteConfig', 'fetch'));
  if (!values || !Object.keys(values).length) throw new RequestFailure('The service has no configuration');
  fetched = { values, at: Date.now() };
  keep().catch(() => undefined); // It is requested again at the next start.
}

let refreshing: Promise<void> | undefined;

export const remoteConfig = {
  setSettings(settings: { minimumFetchIntervalMillis: number }) {
    minimumFetchInterval = settings.minimumFetchIntervalMillis;
  },

  /**
   * Uses the values that were fetched within the minimum interval, else requests new ones. When that fails,
   * the last values are kept.
   */
  fetchAndActivate() {
    refreshing ??= refresh().finally(() => {
      refreshing = undefined;
    });
    return refreshing;
  },

  getValue(name: string) {
    const value = fetched?.values[name] ?? '';
    return { asString: () => value, asBoolean: () => /^(1|true|t|yes|y|on)$/i.test(value) };
  },
};
