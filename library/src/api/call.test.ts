import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { MARKET_CONFIG } from '../domain/markets';
import { needed, number, record, untouched } from '../domain/read';
import { events } from '../events';
import { appNavigation } from '../navigation';
import { addMarketConfig } from '../state/app';
import { loginSuccess, sessionOf } from '../state/login';
import { doLogout, setEnv } from '../state/session';
import { store } from '../state/store';
import { getSelectedStore } from '../state/selection';
import { sendHttp, HttpFailure } from './http';
import { isRefusal, messageOf, request, statusOf, type ChangeOptions, type HttpMethod } from './call';
import { api_environments, dexsKeyUtils, getBaseURL, headerParams } from './environments';
import { unlessMessage } from './request';

const server = vi.fn<(url: string, init: RequestInit) => Promise<Response>>();
const raised: unknown[] = [];

const answers = (status: number, body: unknown = { message: 'No.' }) =>
  server.mockImplementation(
    async () => new Response(status === 204 ? null : JSON.stringify(body), { status }),
  );
const sentHeaders = () => Object.fromEntries(new Headers(server.mock.lastCall?.[1].headers).entries());
const refused = (status?: number) => ({ refused: status });
const ending = (answer: Promise<unknown>) =>
  answer.then(
    () => 'success',
    (failure) => refused(statusOf(failure)),
  );

events.on('MaintanenceError', () => raised.push('MaintanenceError'));
events.on('unauthorized', () => raised.push('unauthorized'));
events.on('PagenotFound', (record) => raised.push(record));

beforeEach(() => {
  vi.stubGlobal('fetch', server);
  localStorage.setItem('cookieID', 'cookie-7');
  headerParams.brandApp = 'mirel';
  Object.assign(api_environments, { prod: 'https://prod.example/', uat: 'https://uat.example/' });
  Object.assign(dexsKeyUtils, { prodDexKey: 'prod_key', uatDexKey: 'uat_key' });
});
afterEach(() => {
  server.mockReset();
  raised.length = 0;
  vi.useRealTimers();
});

const at = (path: string) => ({ url: `https://gateway.example/${path}` });
const notFound = (path: string) => ({ statusCode: 404, requestUrl: at(path).url });

test.each<[HttpMethod, string, number, unknown, unknown[]]>([
  ['GET', 'x', 200, 'success', []],
  ['POST', 'x', 202, 'success', []],
  ['GET', 'x', 201, refused(201), []],
  ['PUT', 'x', 204, refused(204), []],
  ['GET', 'x', 500, refused(500), []],
  ['GET', 'x', 503, refused(503), ['MaintanenceError']],
  ['PUT', 'x', 502, refused(502), ['MaintanenceError']],
  ['GET', 'x', 404, refused(404), [{ statusCode: 404 }]],
  ['GET', 'carts/mine', 404, refused(404), []],
  ['POST', 'x', 404, refused(404), []],
  ['PUT', 'x', 404, refused(404), [notFound('x')]],
  ['PUT', 'coupons/A', 404, refused(404), []],
  ['DELETE', 'coupons', 404, refused(404), [notFound('coupons')]],
  ['GET', 'x', 401, refused(401), ['unauthorized']],
  ['GET', 'customers/me', 401, refused(401), []],
  ['POST', 'x', 401, refused(401), ['unauthorized']],
  ['POST', 'guest-carts/', 401, refused(401), []],
  ['PUT', 'customers/me', 401, refused(401), ['unauthorized']],
  ['DELETE', 'carts/mine', 401, refused(401), ['unauthorized']],
])(
  '%s %s with the response status %i ends with %j and emits the app-wide events %j',
  async (method, path, status, end, signals) => {
    answers(status);
    expect(
      await ending(request(at(path), untouched, method === 'GET' ? {} : { method, session: undefined })),
    ).toEqual(end);
    expect(raised).toEqual(signals);
  },
);

test('a failed request with the option `quiet` emits no app-wide event', async () => {
  answers(503);
  expect(await ending(request(at('x'), untouched, { quiet: true }))).toEqual(refused(503));
  expect(raised).toEqual([]);
});

test('`ifUnanswered` repeats or looks up a change after a 502, not after a 400; if that works, no maintenance event follows', async () => {
  const change = (ifUnanswered?: ChangeOptions['ifUnanswered'], method: 'POST' | 'DELETE' = 'POST') => {
    server.mockReset();
    answers(200, 'answer');
    server.mockImplementationOnce(async () => new Response('Bad gateway', { status: 502 }));
    return request(at('x'), untouched, { session: undefined, method, ifUnanswered }).then(
      (answer) => [answer, server.mock.calls.length],
      (failure) => [statusOf(failure), server.mock.calls.length],
    );
  };
  expect(await change('sendAgain')).toEqual(['answer', 2]);
  expect(await change(undefined, 'DELETE')).toEqual(['answer', 2]);
  expect(await change(async () => 'found')).toEqual(['found', 1]);
  expect(await change(async () => undefined)).toEqual([undefined, 1]);
  expect(raised).toEqual([]);
  expect(await change(() => Promise.reject(new Error()))).toEqual([502, 1]);
  expect(await change()).toEqual([502, 1]);
  expect(raised).toEqual(['MaintanenceError', 'MaintanenceError']);

  answers(400);
  server.mockClear();
  await ending(request(at('x'), untouched, { session: undefined, method: 'PUT', ifUnanswered: 'sendAgain' }));
  expect(server).toHaveBeenCalledTimes(1);
});

test("a change whose response can't be read is repeated or looked up; one that is refused with status 200 is not", async () => {
  const read = unlessMessage(record({ id: needed(number) }));
  const change = (body: unknown, ifUnanswered?: ChangeOptions['ifUnanswered']) => {
    server.mockReset();
    answers(200, { id: 7 });
    server.mockImplementationOnce(async () => Response.json(body));
    return request(at('x'), read, { session: undefined, method: 'PUT', ifUnanswered }).then(
      ({ id }) => [id, server.mock.calls.length],
      (failure) => [isRefusal(failure), server.mock.calls.length],
    );
  };
  expect(await change('<html>', 'sendAgain')).toEqual([7, 2]);
  expect(await change(null, async () => ({ id: 8 }))).toEqual([8, 1]);
  expect(await change({})).toEqual([false, 1]);
  expect(await change({ message: 'No.' }, 'sendAgain')).toEqual([true, 1]);
});

test.each<[string, ChangeOptions['ifUnanswered']]>([
  ['repeated', 'sendAgain'],
  ['looked up', () => new Promise(() => {})],
])('a change that gets no response, and is then %s, fails after 70 seconds', async (_, ifUnanswered) => {
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
  server.mockImplementation(
    (_url, { signal }) => new Promise((_resolve, reject) => signal!.addEventListener('abort', reject)),
  );
  const failed = vi.fn();
  request(at('x'), untouched, { session: undefined, method: 'POST', ifUnanswered }).catch(failed);
  await vi.advanceTimersByTimeAsync(69_000);
  expect(failed).not.toHaveBeenCalled();
  await vi.advanceTimersByTimeAsync(2000);
  expect(failed).toHaveBeenCalled();
});

test("a sign-out cancels a customer's reads and unsent changes, except those with `outlivesSession`", async () => {
  answers(200);
  const sent = () => {
    const session = sessionOf('token-7');
    return [
      ending(request(at('orders'), untouched, { session })),
      ending(request(at('orders'), untouched, { session, method: 'DELETE' })),
      ending(request(at('orders'), untouched, { session, method: 'DELETE', outlivesSession: true })),
      ending(request(at('banners'), untouched)),
    ];
  };
  const notYetSent = sent();
  store.dispatch(doLogout());
  store.dispatch(
    loginSuccess({ userToken: 'token-8', id: 8, details: { email: '' }, isSocialSignIn: false }),
  );
  expect(await Promise.all(notYetSent)).toEqual([refused(), refused(), 'success', 'success']);
  expect(server.mock.calls.map(([, { headers }]) => new Headers(headers).get('authorization'))).toEqual([
    'Bearer token-7',
    null,
  ]);

  let answer = () => {};
  const signedOut = new Promise<void>((resolve) => (answer = resolve));
  server.mockImplementation(() => signedOut.then(() => new Response('{}')));
  const underWay = sent();
  await vi.waitFor(() => expect(server).toHaveBeenCalledTimes(6));
  store.dispatch(doLogout());
  answer();
  expect(await Promise.all(underWay)).toEqual([refused(), 'success', 'success', 'success']);
});

test('a 401 that arrives after the sign-out emits no `unauthorized` event', async () => {
  let answer = () => {};
  const signedOut = new Promise<void>((resolve) => (answer = resolve));
  server.mockImplementation(() => signedOut.then(() => new Response('{}', { status: 401 })));
  const change = ending(
    request(at('addresses/7'), untouched, { session: sessionOf('token-7'), method: 'DELETE' }),
  );
  await vi.waitFor(() => expect(server).toHaveBeenCalled());
  store.dispatch(doLogout());
  answer();
  expect([await change, raised]).toEqual([refused(401), []]);
});

test('once the shopper has left the screen, a 404 emits no event, but a 503 still does', async () => {
  const { fromHere } = appNavigation;
  appNavigation.replace({ fromHere: () => ({ ...fromHere(), isFocused: () => false }) });
  answers(404);
  await ending(request(at('x'), untouched));
  answers(503);
  await ending(request(at('x'), untouched));
  appNavigation.replace({ fromHere });
  expect(raised).toEqual(['MaintanenceError']);
});

test('a DELETE that gets a 404 is recorded in the realtime database without personal data', async () => {
  answers(404);
  const hash = '9f86d081884c7d659a2feaa0c55ad015';
  const { url } = at(`rest/V1/deleteTokenByCustomerIdAndHash/${hash}/customerId/7/mona@example.com?x=a@b.c`);
  await ending(request({ url }, untouched, { session: undefined, method: 'DELETE' }));
  const noted = server.mock.calls.find(([address]) => address.endsWith('/realtimeDatabase/set'));
  expect(JSON.parse(String(noted?.[1].body))).toEqual({
    path: expect.stringMatching(/^api-issues\/404\/[1-9]\d{5}\/\d{13}$/),
    record: {
      date: expect.stringMatching(/^\d\d\/\d\d\/\d{4} \d\d:\d\d:\d\d$/),
      URL: at('rest/V1/deleteTokenByCustomerIdAndHash/***/customerId/7/***?x=***').url,
      type: 'DELETE',
      env: '',
      market: '',
    },
  });
  expect(raised).toEqual([{ statusCode: 404, requestUrl: url }]);
});

test.each([
  ['addresses/7', {}],
  ['x', { quiet: true }],
])('a DELETE of %s that gets a 404 is recorded even if it emits no event', async (path, options) => {
  answers(404);
  await ending(request(at(path), untouched, { session: undefined, method: 'DELETE', ...options }));
  const noted = server.mock.calls.filter(([address]) => address.endsWith('/realtimeDatabase/set'));
  expect([noted.length, raised]).toEqual([1, []]);
});

test('a request without a response fails after a minute', async () => {
  vi.useFakeTimers();
  server.mockImplementation(
    (_, { signal }) =>
      new Promise((_, reject) => signal?.addEventListener('abort', () => reject(new Error('aborted')))),
  );
  const end = ending(request(at('x'), untouched));
  await vi.advanceTimersByTimeAsync(59_999);
  expect(vi.getTimerCount()).toBe(1);
  await vi.advanceTimersByTimeAsync(1);
  expect(await end).toEqual(refused());
  expect(raised).toEqual([]);
});

test("the shop's headers replace those of the caller, and the appointment service gets only the session's token", async () => {
  answers(200);
  await request(at('x'), untouched, { headers: { brand: 'other', Authorization: 'cart-7' } });
  const withoutMarketRecord = sentHeaders();
  expect(withoutMarketRecord).toEqual({
    authorization: 'cart-7',
    brand: 'mirel',
    market: 'are',
    language: 'en',
    'x-cookie': 'cookie-7',
  });

  store.dispatch(setEnv('uat'));
  store.dispatch(getSelectedStore('kwt'));
  store.dispatch(addMarketConfig({ kwt: { ...MARKET_CONFIG.kwt, dex: { market: 'kw1' } } }));
  await request(at('x'), untouched, { headers: { Authorization: 'cart-7' }, session: sessionOf('token-7') });
  const signedIn = {
    ...withoutMarketRecord,
    authorization: 'Bearer token-7',
    market: 'kw1',
    dexkey: 'uat_key',
  };
  expect(sentHeaders()).toEqual(signedIn);

  await request(at('x'), untouched, {
    headers: { brand: 'other' },
    session: sessionOf('token-7'),
    isForAppointments: true,
  });
  expect(sentHeaders()).toEqual({ 'ba-authorization': 'token-7' });
});

test("a request to an outside service carries none of the shop's headers, and its failure opens no error page", async () => {
  answers(401);
  const answer = request('https://maps.example/geocode', untouched, {
    headers: { accept: 'text/plain' },
    session: sessionOf('token-7'),
  });
  expect(await ending(answer)).toEqual(refused(401));
  expect(sentHeaders()).toEqual({ accept: 'text/plain' });
  expect(raised).toEqual([]);
});

test('a request body is sent as JSON if it is a record, and unchanged if it is a text or a form', async () => {
  answers(200);
  const form = new FormData();
  const formType = { 'content-type': 'application/x-www-form-urlencoded' };
  const sent = async (method: 'POST' | 'PUT', body: unknown, headers?: Record<string, string>) => {
    await request('https://reviews.example', untouched, { session: undefined, method, body, headers });
    return [server.mock.lastCall?.[1].body, sentHeaders()['content-type']];
  };
  expect(await sent('PUT', { qty: 2 })).toEqual(['{"qty":2}', 'application/json']);
  expect(await sent('POST', 'reviewtext=a%20b', formType)).toEqual([
    'reviewtext=a%20b',
    formType['content-type'],
  ]);
  expect(await sent('POST', form)).toEqual([form, undefined]);
});

test('a request with the option `measured` reports method, status and masked URL to the performance service', async () => {
  vi.useFakeTimers();
  answers(404);
  await ending(sendHttp('https://pay.example/widget/7a3f?user=7', { measured: true }));
  await vi.runAllTimersAsync();
  expect(JSON.parse(String(server.mock.lastCall?.[1].body))).toEqual([
    {
      service: 'performance',
      name: 'httpMetric',
      data: expect.objectContaining({
        url: 'https://pay.example/widget/***',
        method: 'GET',
        responseCode: 404,
      }),
    },
  ]);
});

test('while no environment is set, the base URL is that of the last one', () => {
  store.dispatch(setEnv('uat'));
  expect(getBaseURL()).toBe('https://uat.example/');
  store.dispatch(setEnv(''));
  expect(getBaseURL()).toBe('https://uat.example/');
});

test.each([
  [new HttpFailure('Status 400', { status: 400, data: { message: 'No.' }, headers: {} }), 'No.'],
  [new HttpFailure('Status 502', { status: 502, data: '<html>', headers: {} }), undefined],
  [new HttpFailure('Network request failed'), undefined],
  [new TypeError('x is undefined'), undefined],
])('`messageOf` returns the message in the response, or undefined without one: case %#', (failure, words) =>
  expect(messageOf(failure)).toBe(words),
);
