import { serve } from '@hono/node-server';
import { Session } from 'node:inspector/promises';
import type { AddressInfo } from 'node:net';
import { Sandbox, texts } from '../../e2e/app';
import { scriptPath } from '../../phone/bundle';
import type { Phone } from '../../phone/Phone';
import { openPhone } from '../../phone/test';
import { createSandbox } from '../../sandbox/app';
import { showcase } from '../../sandbox/catalogue/showcase';

// Counts the work of the Android app on the simulated phone. The figures don't depend on the machine's speed.

const t = texts.en;

/** The app's function calls are counted in periods of this many milliseconds. */
const PERIOD_DURATION = 1500;
/** The app is idle after a period with fewer calls. */
const MAX_IDLE_CALLS = 2000;
/** How many of the functions that were called most often are listed below each row. */
const TOP = Number(process.env.TOP ?? 0);

/** The functions in which React renders a component and makes a native view. */
const RENDER = ['renderWithHooks'];
const VIEW = ['createInstance', 'createTextInstance'];

type Counts = Map<string, number>;

const sumOf = (counts: Counts, names: Iterable<string> = counts.keys()) =>
  [...names].reduce((sum, name) => sum + (counts.get(name) ?? 0), 0);

async function startCounting() {
  const session = new Session();
  session.connect();
  await session.post('Profiler.enable');
  await session.post('Profiler.startPreciseCoverage', { callCount: true, detailed: false });
  const path = scriptPath('android');
  /**
   * Adds to `total` how often each function of the app was called since the last count. Returns the number of these
   * calls.
   */
  return async (total: Counts = new Map()) => {
    const before = sumOf(total);
    const { result } = await session.post('Profiler.takePreciseCoverage');
    for (const { functionName, ranges } of result.find(({ url }) => url.endsWith(path))?.functions ?? [])
      total.set(functionName, (total.get(functionName) ?? 0) + ranges[0].count);
    return sumOf(total) - before;
  };
}

const write = (title: string, cells: (string | number)[]) =>
  console.log(title.padEnd(46) + cells.map((cell) => `${cell}`.padStart(12)).join(''));

async function main() {
  const count = await startCounting();

  /** Does something in the app, and counts the calls that follow until the app is idle again. */
  async function measure(title: string, act: () => Promise<unknown>) {
    const counts: Counts = new Map();
    await count();
    await act();
    for (let left = 8; left > 0; left--) {
      await new Promise((resolve) => setTimeout(resolve, PERIOD_DURATION));
      if ((await count(counts)) < MAX_IDLE_CALLS) break;
    }
    write(title, [sumOf(counts), sumOf(counts, RENDER), sumOf(counts, VIEW)]);
    const most = [...counts].toSorted(([, one], [, other]) => other - one).slice(0, TOP);
    for (const [name, calls] of most) write(`  ${name || 'anonymous'}`, [calls]);
  }

  const server = serve({ fetch: createSandbox().fetch, port: 0, hostname: '127.0.0.1' });
  await new Promise((listening) => server.once('listening', listening));
  const address = `http://localhost:${(server.address() as AddressInfo).port}`;
  const stored = { slices: await new Sandbox(address).guestBag() };

  let phone!: Phone;
  write('\nThe work of a phone', ['Calls', 'Renders', 'Views']);
  await measure('Home page', async () => {
    phone = await openPhone(address, 'android', { stored });
    await phone.see('brsd_herobanner_component');
  });
  await measure('Ten seconds of nothing', () => new Promise((resolve) => setTimeout(resolve, 10_000)));
  await measure('Search opened', () => phone.tap('brsd_searchinput_touchable'));
  await measure('Letter typed', () => phone.type('brsd_search_input', 's'));
  await phone.tap(t.cancel);
  await measure('List opened', async () => {
    phone.openLink('mirelZove://listing?id=1201');
    await phone.see(t.filter_sort);
  });
  await phone.tap(t.filter_sort);
  await phone.tap('Brand');
  await phone.see('Mirel');
  await measure('Filter ticked', () => phone.tap('Mirel'));
  await measure('Product opened', async () => {
    phone.openLink(`mirelZove://product?id=${showcase.plain.sku}`);
    await phone.see(t.add);
  });
  await measure('Addition', () => phone.tap(t.add));
  await measure('Basket opened', async () => {
    phone.openLink('mirelZove://cart');
    await phone.see('brsd_bag_total');
  });
  await phone.tap('bsrd_dropdown');
  await phone.see(/^7$/); // No line has the quantity 7: this is one of the choices.
  await measure('Quantity changed', () => phone.tap(/^7$/));
  phone.close();
  process.exit();
}

void main();
