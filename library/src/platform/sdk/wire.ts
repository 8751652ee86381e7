import { onAppState } from '../appState';
import { RequestFailure } from '../failures';

/**
 * The protocol between the app and the relay in front of its outside services. Each service has its calls in a module of
 * this folder.
 *
 * - Events: `POST <address>` with a list of `{ service, name, data }`, in the order in which the events happened. The
 *   relay has taken the list when it answers with a status below 500. Otherwise the app sends the list again.
 * - Requests: `POST <address>/<service>/<name>` with the data as JSON. The response is JSON, too. `sandbox/services.ts`
 *   has the responses of `remoteConfig`, `personalisation` and `reviewAnalytics`. That of `realtimeDatabase/set` isn't
 *   used. `attribution/getDeferredLink` is requested at the first start of the app, and at each further start until there
 *   is a response. Its `url` is the link that led the shopper to the app store, if there was one.
 * - Push messages: the customer-data service sends them to the token that the event `setPushToken` has reported, on
 *   Android to the channel "shop". A message has a title, a text and an object named `body`, which Android needs as JSON
 *   text. When the shopper taps the message, the app opens the `url` in that object, and reports the object with the
 *   event `messageOpened`.
 */
let address = '/services';

export function configureServices(settings: { address: string }) {
  address = settings.address;
}

const TIME_OUT = 10_000;
const GATHER_TIME = 500;
/**
 * Milliseconds after which a list is sent again if it wasn't taken: the first and the longest wait. Each wait is twice
 * as long as the one before.
 */
const RETRY_DELAYS = [10_000, 300_000];
/** The most events that are kept while the relay takes no list. The oldest are dropped. */
const MOST_EVENTS = 1000;
/** The most characters in a list. Browsers limit requests that outlive the page to 64 kB; a character can take 3 bytes. */
const MOST_LETTERS = 20_000;

async function post(path: string, body: string) {
  const limit = new AbortController();
  const timer = setTimeout(() => limit.abort(), TIME_OUT);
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

/** Sends a request and returns its response, which can be an empty text; throws when it fails. */
export async function sendRequest(service: string, name: string, data: unknown = {}): Promise<unknown> {
  const answer = await post(`/${service}/${name}`, JSON.stringify(data));
  if (!answer.ok) throw new RequestFailure(`${service}/${name} answered ${answer.status}`);
  try {
    const body = await answer.text();
    return body && JSON.parse(body);
  } catch (cause) {
    throw new RequestFailure(`${service}/${name} sent no usable response`, { cause });
  }
}

const queue: string[] = [];
let timer: ReturnType<typeof setTimeout> | undefined;
let isSending = false;
let wait = 0;

function nextList() {
  let letters = 1; // The opening bracket. After each message, 1 is added for a comma or the closing bracket.
  const end = queue.findIndex((message) => (letters += message.length + 1) > MOST_LETTERS);
  return end < 0 ? [...queue] : queue.slice(0, Math.max(end, 1));
}

/** Sends one list at a time and repeats it until it is accepted, so that events keep their order. */
function send() {
  if (isSending || !queue.length) return;
  clearTimeout(timer);
  isSending = true;
  const list = nextList();
  const settle = (taken: boolean) => {
    queue.splice(0, taken ? list.length : Math.max(0, queue.length - MOST_EVENTS));
    isSending = false;
    wait = taken ? 0 : Math.min(Math.max(wait * 2, RETRY_DELAYS[0]), RETRY_DELAYS[1]);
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
  timer ??= setTimeout(send, GATHER_TIME);
}

onAppState((state) => {
  if (state === 'background') send();
});
