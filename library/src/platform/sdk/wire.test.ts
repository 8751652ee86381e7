import { beforeEach, expect, test, vi } from 'vitest';
import { RequestFailure } from '../failures';
import { configureServices, sendEvent, sendRequest } from './wire';

interface Sent {
  path: string;
  body: { name: string }[];
}

let sent: Sent[];
/** The status of the next responses; 200 when there is none left. */
let answers: (number | 'no connection')[];

beforeEach(() => {
  vi.useFakeTimers();
  sent = [];
  answers = [];
  configureServices({ address: 'http://services.example' });
  vi.stubGlobal('fetch', async (path: string, { body }: { body: string }) => {
    sent.push({ path, body: JSON.parse(body) });
    const answer = answers.shift() ?? 200;
    if (answer === 'no connection') throw new TypeError('Failed to fetch');
    return Response.json({ accepted: true }, { status: answer });
  });
});

const names = () => sent.map(({ body }) => body.map(({ name }) => name).join(' '));

test('events that are sent at the same time go out in one request', async () => {
  sendEvent('analytics', 'first', { a: 1 });
  sendEvent('monitoring', 'second');
  await vi.runAllTimersAsync();
  expect(sent).toEqual([
    {
      path: 'http://services.example',
      body: [
        { service: 'analytics', name: 'first', data: { a: 1 } },
        { service: 'monitoring', name: 'second', data: {} },
      ],
    },
  ]);
});

test('events whose request has failed are sent again, before newer ones', async () => {
  answers = ['no connection', 503];
  sendEvent('analytics', 'first');
  await vi.advanceTimersByTimeAsync(1000);
  sendEvent('analytics', 'second');
  await vi.runAllTimersAsync();
  expect(names()).toEqual(['first', 'first second', 'first second']);
});

test('while the service fails it gets fewer than 20 requests an hour, and afterwards the newest 1000 events', async () => {
  answers = Array(20).fill(503);
  for (let event = 0; event < 1500; event++) sendEvent('analytics', `${event}`);
  await vi.advanceTimersByTimeAsync(3_600_000);
  expect(sent.length).toBeLessThan(20);
  answers = [];
  sent = [];
  await vi.runAllTimersAsync();
  expect(sent.flatMap(({ body }) => body.map(({ name }) => Number(name)))).toEqual(
    Array.from({ length: 1000 }, (_, place) => 500 + place),
  );
});

test("events that the service refuses aren't sent again, and later ones are sent", async () => {
  answers = [400];
  sendEvent('analytics', 'refused');
  await vi.runAllTimersAsync();
  sendEvent('analytics', 'next');
  await vi.runAllTimersAsync();
  expect(names()).toEqual(['refused', 'next']);
});

test('long events are sent in several requests, in order', async () => {
  const long = 'x'.repeat(15_000);
  for (const name of ['a', 'b', 'c']) sendEvent('analytics', name, long);
  sendEvent('analytics', 'd');
  await vi.runAllTimersAsync();
  expect(names()).toEqual(['a', 'b', 'c d']);
});

test('a request has at most 20,000 characters, including commas and brackets', async () => {
  for (let event = 0; event < 1000; event++) sendEvent('analytics', `${event}`);
  await vi.runAllTimersAsync();
  const lengths = sent.map(({ body }) => JSON.stringify(body).length);
  expect(lengths.length).toBeGreaterThan(1);
  expect(Math.max(...lengths)).toBeLessThanOrEqual(20_000);
});

test('an event with a circular reference is dropped, and the next one is sent', async () => {
  const circle: Record<string, unknown> = {};
  circle.self = circle;
  sendEvent('analytics', 'broken', circle);
  sendEvent('analytics', 'sound');
  await vi.runAllTimersAsync();
  expect(names()).toEqual(['sound']);
});

test('neither an empty response nor the sign-in page of a network counts as a fault of the app', async () => {
  const bodies = ['', '<html>'];
  vi.stubGlobal('fetch', async () => new Response(bodies.shift()));
  await expect(sendRequest('realtimeDatabase', 'set')).resolves.toBe('');
  await expect(sendRequest('realtimeDatabase', 'set')).rejects.toBeInstanceOf(RequestFailure);
});

test('sendRequest resolves with the response, and rejects if the service fails', async () => {
  answers = [200, 500];
  await expect(sendRequest('personalisation', 'loadBanner')).resolves.toEqual({ accepted: true });
  await expect(sendRequest('personalisation', 'loadBanner')).rejects.toThrow(
    'personalisation/loadBanner answered 500',
  );
});
