import { createAction } from '@reduxjs/toolkit';
import { beforeEach, expect, test, vi } from 'vitest';
import { needed, number, record } from '../domain/read';
import { watchLatest, startWorkflows } from '../state/engine';
import { store } from '../state/store';
import { load } from './load';

interface Asked {
  sku: string;
  onSuccess?: (answer: { stock: number }) => void;
  onError?: (failure: Error) => void;
}
const fetchStock = createAction<Asked>('FETCH_STOCK');
const stockLoaded = createAction<[string, number]>('STOCK_LOADED');
const stockFailed = createAction<[string, number | undefined]>('STOCK_FAILED');

const stockAnswer = record({ stock: needed(number) });

const dispatched: unknown[] = [];
startWorkflows([
  {
    stockWatcher: watchLatest(
      fetchStock,
      load({
        endpoint: ({ sku }) => `https://shop.example/${sku}`,
        read: stockAnswer,
        success: ({ stock }, { sku }) => stockLoaded([sku, stock]),
        failure: ({ response }, { sku }) => stockFailed([sku, response?.status]),
      }),
      ({ sku }) => sku,
    ),
    loaded: watchLatest(stockLoaded, (payload) => void dispatched.push(payload)),
    failed: watchLatest(stockFailed, (payload) => void dispatched.push(payload)),
  },
]);

const answer = vi.fn<() => Promise<Response>>();
beforeEach(() => {
  vi.stubGlobal('fetch', answer);
  dispatched.length = 0;
});

test.each([
  ['a valid response', 200, '{"stock":7,"more":1}', [['A', 7], { stock: 7 }]],
  ['an unreadable response', 200, '{"stock":null}', [['A', 200], 'failed']],
  ['a refusal', 409, '{}', [['A', 409], 'failed']],
])(
  'after %s the matching action is dispatched, then the matching callback is called',
  async (_, status, body, outcome) => {
    answer.mockResolvedValue(new Response(body, { status }));
    await new Promise<void>((resolve) => {
      const tell = (what: unknown) => {
        dispatched.push(what);
        resolve();
      };
      store.dispatch(fetchStock({ sku: 'A', onSuccess: tell, onError: () => tell('failed') }));
    });
    expect(dispatched).toEqual(outcome);
  },
);

test('a newer request for the same product cancels the one before, but not those for other products', async () => {
  const signals: (AbortSignal | null | undefined)[] = [];
  vi.stubGlobal('fetch', (_: string, { signal }: RequestInit) => {
    signals.push(signal);
    return new Promise(() => {});
  });
  for (const sku of ['A', 'B', 'A']) store.dispatch(fetchStock({ sku }));
  await vi.waitFor(() => expect(signals).toHaveLength(3));
  expect(signals.map((signal) => signal?.aborted)).toEqual([true, false, false]);
});
