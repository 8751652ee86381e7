import { onAppState } from '../appState';
import { RequestFailure } from '../failures';

/**
 * How the app talks to the relay in front of its outside services. Each service has its calls in a module of this folder.
 *
 * - What they are told: `POST <address>` with a list of `{ service, name, data }`, in the order in which
 *   it happened. The service has taken the list when it answers with a status below 500.
 * - What they are asked: `POST <address>/<service>/<name>` with the data as JSON; the answer is JSON.
 *   `sandbox/services.ts` has the answers of `remoteConfig`, `personalisation` and `reviewAnalytics`; that of
 *   `realtimeDatabase/set` isn't used.
 *   `attribution/getDeferredLink` is asked when the app has been installed, until it has answered. The answer holds
 *   `url`, the link that led the shopper to the app store, if there was one.
 * - Push messages of the customer-data service go to the token that `setPushToken` tells, on Android to the
 *   channel "shop". A message has a title, a text and `body`, an object, which Android wants as JSON. A tap
 *   opens its `url`, and `messageOpened` tells the service the object.
 */
let address = '/services';

export function configureServices(settings: { address: string }) {
  address = settings.address;
}

const PATIENCE = 10_000;
const GATHER_FOR = 500;
/** Milliseconds until a list goes again that was not taken. Each further try waits twice as long, up to the second. */
const RETRY_AFTER = [10_000, 300_000];
/** As many events wait while a service fails. The oldest are dropped. */
const MOST_EVENTS = 1000;
/** Browsers limit requests that outlive the page to 64 kB. */
const MOST_LETTERS = 20_000;

async function post(path: string, body: string) {
  const limit = new AbortController();
  const timer = setTimeout(() => limit.abort(), PATIENCE);
  try {
    return await fetch(address + path, {
      method: 'POST',
      headers: { 'Content-Type': 'application/json' },
      body,
      keepalive: body.length <= MOST_LETTERS,
      signal: limit.signal,
    });
  } catch (cause) {
    throw new RequestFailure(`No answer from ${path}`, { cause });
  } finally {
    clearTimeout(timer);
  }
}

/** Sends a request and returns its response; throws when it fails. */
export async function sendRequest(service: string, name: string, data: unknown = {}): Promise<unknown> {
  const answer = await post(`/${service}/${name}`, JSON.stringify(data));
  if (!answer.ok) throw new RequestFailure(`${service}/${name} answered ${answer.status}`);
  return answer.json();
}

const queue: string[] = [];
let timer: ReturnType<typeof setTimeout> | undefined;
let sending = false;
let wait = 0;

function nextList() {
  let letters = 0;
  const end = queue.findIndex((message) => (letters += message.length) > MOST_LETTERS);
  return end < 0 ? [...queue] : queue.slice(0, Math.max(end, 1));
}

/** Sends one list at a time and repeats it until it is accepted, so that events keep their order. */
function send() {
  if (sending || !queue.length) return;
  clearTimeout(timer);
  sending = true;
  const list = nextList();
  const settle = (taken: boolean) => {
    queue.splice(0, taken ? list.length : Math.max(0, queue.length - MOST_EVENTS));
    sending = false;
    wait = taken ? 0 : Math.min(Math.max(wait * 2, RETRY_AFTER[0]), RETRY_AFTER[1]);
    timer = queue.length ? setTimeout(send, wait) : undefined;
  };
  post('', `[${list.join()}]`).then(
    ({ status }) => settle(status < 500),
    () => settle(false),
  );
}

/** Queues an event for a service. It never throws, and the app doesn't wait for the response. */
export function sendEvent(service: string, name: string, data: unknown = {}) {
  try {
    queue.push(JSON.stringify({ service, name, data }));
  } catch {
    return; // A record with a circular reference can't be sent.
  }
  timer ??= setTimeout(send, GATHER_FOR);
}

onAppState((state) => {
  if (state === 'background') send();
});
