import { serve } from '@hono/node-server';
import { chromium, type Browser, type CDPSession, type Locator, type Page } from '@playwright/test';
import { readFileSync } from 'node:fs';
import type { AddressInfo } from 'node:net';
import { openApp, layla, pauseBetweenPresses, Sandbox, texts } from '../../e2e/app';
import { createSandbox } from '../../sandbox/app';
import { showcase } from '../../sandbox/catalogue/showcase';
import { fullList, measureFavourites } from './favourites';
import { measureLists } from './lists';
import { measureSearch } from './search';
import { measureShop } from './shop';
import { measureStart } from './start';
import { withPhotographs } from './photographs';
import { watch } from './watch';

const RUNS = 5;
const SLOWDOWN = 4;
/** After so many milliseconds the app has finished the work that follows its start, or the opening of a page. */
const SETTLE_TIME = 12_000;

type Figures = Record<string, number[]>;
type Phone = Awaited<ReturnType<typeof open>>;
declare const bench: ReturnType<typeof watch>;

const sleep = (milliseconds: number) => new Promise((resolve) => setTimeout(resolve, milliseconds));

const tab = (page: Page, index: number) => page.getByRole('tab').nth(index);
const search = (page: Page) => page.getByTestId('brsd_searchinput_touchable').filter({ visible: true });
const closeSearch = (page: Page) => page.getByRole('button', { name: texts.en.cancel, exact: true });
const back = (page: Page) => page.getByTestId('brsd_HeaderIcon').filter({ visible: true });

/** Opens an app for a shopper who has chosen a market, but has not seen the home page yet. */
async function open(browser: Browser, baseURL: string, visit: Parameters<typeof openApp>[1] = {}) {
  const context = await browser.newContext({
    baseURL,
    viewport: { width: 390, height: 844 },
    deviceScaleFactor: 2,
    hasTouch: true,
  });
  const page = await context.newPage();
  const phone = await context.newCDPSession(page);
  await phone.send('Emulation.setCPUThrottlingRate', { rate: SLOWDOWN });
  // The compiler inserts calls of a helper, `__name`, into the functions that run in the page. The page doesn't have it.
  await page.addInitScript('globalThis.__name = (named) => named');
  await page.addInitScript(`if (self === top) globalThis.bench = (${watch})()`);
  await openApp(page, visit);
  return { page, phone };
}

async function press(page: Page, target: Locator) {
  const answer = page.evaluate(() => bench.press());
  await target.tap();
  return answer;
}

async function scroll(phone: CDPSession, strokes: number) {
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', ...touchPoints: { x: number; y: number }[]) =>
    phone.send('Input.dispatchTouchEvent', { type, touchPoints });
  for (let stroke = 0; stroke < strokes; stroke++) {
    await touch('touchStart', { x: 195, y: 700 });
    for (let y = 680; y > 100; y -= 25) {
      void touch('touchMove', { x: 195, y });
      await sleep(16);
    }
    await touch('touchEnd');
  }
}

async function measureScrolling(page: Page, phone: CDPSession) {
  await page.evaluate(() => bench.startCounting());
  await scroll(phone, 10);
  const { framesPerSecond, longestTask } = await page.evaluate(() => bench.counted());
  return { frames: [framesPerSecond], longestTask: [longestTask] };
}

async function memory(phone: CDPSession) {
  await phone.send('HeapProfiler.collectGarbage');
  const { usedSize } = await phone.send('Runtime.getHeapUsage');
  return [usedSize / 1e6];
}

/**
 * Visits the app twice more, because most shoppers have been here before. On the third visit the browser has kept the
 * compiled code.
 */
async function visitTwice(page: Page) {
  for (let visit = 2; visit <= 3; visit++) {
    await page.reload();
    await page.evaluate(() => bench.home);
    await sleep(2000);
  }
}

/** How long a list takes to change when the shopper removes a filter, and hundreds of products come back. */
async function measureFilters(page: Page) {
  const inFront = { visible: true };
  await page.goto(`/?link=${encodeURIComponent('mirelZove://listing?id=1201')}`);
  await page.getByTestId('brsd_TouchableOpacity_testID').filter(inFront).tap();
  await page.getByRole('button', { name: 'Brand' }).filter(inFront).tap();
  const brands = page.getByRole('checkbox').filter(inFront);
  for (const index of [0, 1]) await brands.nth(index).tap();
  await page.getByTestId('brsd_button_EnglishLanguageButton').filter(inFront).tap();
  const times = [];
  for (const left of [1, 0]) {
    const chips = page.getByRole('button', { name: 'Remove ' }).filter(inFront);
    await chips.nth(left).waitFor();
    await pauseBetweenPresses(page);
    const time = page.evaluate(() => bench.changed('[data-testid=brsd_total_items]'));
    await chips.first().tap();
    times.push(await time);
  }
  return times;
}

/** How long the first product takes to open from the home page. */
async function measureProduct(page: Page) {
  const tile = page.getByTestId('brsd_products_component').getByRole('link').first();
  await tile.scrollIntoViewIfNeeded();
  const time = page.evaluate(() => bench.product());
  await tile.tap();
  const opened = await time;
  await back(page).tap();
  return [opened];
}

async function measureEmpty({ page, phone }: Phone) {
  return { ...(await measureScrolling(page, phone)), memory: await memory(phone) };
}

async function measureApp({ page, phone }: Phone) {
  await page.evaluate(() => bench.home);
  const opened = [await press(page, search(page)), await press(page, closeSearch(page))];
  const switched = [];
  for (const index of [1, 2, 3, 4, 0]) switched.push(await press(page, tab(page, index)));
  const product = await measureProduct(page);
  await scroll(phone, 10);
  const figures = {
    product,
    answered: [...opened, ...switched].map(({ answered }) => answered),
    opened: opened.map(({ shown }) => shown),
    switched: switched.map(({ shown }) => shown),
    memory: await memory(phone),
  };
  await visitTwice(page);
  return {
    ...figures,
    ...(await measureLists(page, phone, {
      scroll,
      measureScrolling,
      pause: () => sleep(SETTLE_TIME),
    })),
    filtered: await measureFilters(page),
    ...(await measureSearch(page)),
    ...(await measureShop(page)),
  };
}

/**
 * Scrolls the home page on two visits: first when the app has finished the work that follows the start, then as soon as
 * the page is shown.
 */
async function measureHomePage(browser: Browser, baseURL: string): Promise<Figures> {
  const figures: Figures = {};
  for (const pause of [SETTLE_TIME, 0]) {
    const { page, phone } = await open(browser, baseURL);
    await page.evaluate(() => bench.home);
    await sleep(pause);
    const { frames, longestTask } = await measureScrolling(page, phone);
    Object.assign(figures, pause ? { framesLater: frames } : { frames, longestTask });
    await page.context().close();
  }
  return figures;
}

/** Opens a guest's basket of ten lines for the first time, and changes a quantity. */
async function measureBasket(browser: Browser, baseURL: string): Promise<Figures> {
  const { page } = await open(browser, baseURL, { slices: await new Sandbox(baseURL).guestBag() });
  // Waits for the script of the basket, which the app loads before the shopper opens the page.
  await page.waitForFunction(() =>
    performance.getEntriesByType('resource').some(({ name }) => name.includes('/Basket-')),
  );
  const opened = page.evaluate(() => bench.filled('[data-testid=brsd_korlineitem_name_text]', 10));
  await tab(page, 2).tap();
  const figures: Figures = { basket: [await opened], quantity: [] };
  const quantity = page.getByTestId('bsrd_dropdown').and(page.locator(':enabled')).last();
  for (const wanted of ['2', '3']) {
    await quantity.tap();
    const changed = page.evaluate(() => bench.changed('[data-testid=brsd_bag_total]'));
    await page.getByRole('radio', { name: wanted, exact: true }).tap();
    figures.quantity.push(await changed);
  }
  await page.context().close();
  return figures;
}

async function measureFavouritesPage(browser: Browser, baseURL: string): Promise<Figures> {
  const { page, phone } = await open(browser, baseURL, { slices: fullList });
  const figures = await measureFavourites(page, phone, measureScrolling);
  await page.context().close();
  return figures;
}

/** A signed-in customer orders what is in her basket, with cash on delivery. */
async function measureCheckout(browser: Browser, baseURL: string): Promise<Figures> {
  const sandbox = new Sandbox(baseURL);
  await sandbox.setOnlyAddress('are');
  await sandbox.fillCart(layla, [{ sku: showcase.plain.sku, qty: 2 }]);
  const { page } = await open(browser, baseURL, { slices: await sandbox.signIn() });
  await tab(page, 2).tap();
  const button = (name: string) => page.getByRole('button', { name }).and(page.locator(':enabled'));
  await button(texts.en.continue_to_checkout).waitFor();
  await sleep(2000); // The shopper reads what is in the basket.
  // The payment methods are the last part that can be used: the shop needs the delivery address first.
  const way = ':has(> [data-testid^=brsd_payment_]:not([aria-disabled=true]))';
  const opened = page.evaluate((part) => bench.filled(part, 1), way);
  await button(texts.en.continue_to_checkout).tap();
  const checkout = [await opened];
  await page.getByRole('radio', { name: 'Cash on Delivery' }).tap();
  await button(texts.en.complete_purchase).waitFor();
  const confirmed = page.evaluate(() => bench.filled('[data-testid=Thanks]', 1));
  await button(texts.en.complete_purchase).tap();
  const ordered = [await confirmed];
  await page.context().close();
  return { checkout, ordered };
}

/**
 * Uses the app as much as a shopper who does something every five seconds for ten minutes. Returns the memory that it
 * takes then.
 */
async function browse({ page, phone }: Phone) {
  await page.goto('/');
  await page.evaluate(() => bench.home);
  await phone.send('Emulation.setCPUThrottlingRate', { rate: 1 });
  for (let round = 0; round < 15; round++) {
    await scroll(phone, 1);
    await sleep(1500); // While the page still scrolls, a tap only stops it.
    await press(page, search(page));
    await press(page, closeSearch(page));
    for (const index of [1, 2, 3, 4, 0]) await press(page, tab(page, index));
  }
  return memory(phone);
}

/**
 * The share of a processor that this process gets when it asks for a whole one. It is smaller when other processes keep
 * the machine busy.
 */
function measureProcessorShare() {
  const [before, start] = [process.cpuUsage(), performance.now()];
  while (performance.now() < start + 200);
  const { user, system } = process.cpuUsage(before);
  return (user + system) / 1000 / (performance.now() - start);
}

const median = (values: number[]) =>
  values.toSorted((one, other) => one - other)[Math.floor(values.length / 2)];

function report(app: Figures, empty: Figures, isBusy: boolean) {
  // These aims are multiples of what the empty app takes, because packages grow and machines differ.
  const times = (factor: number, figure = 'firstText') => factor * median(empty[figure]);
  const rows: [name: string, figure: string, unit: string, least?: number, most?: number][] = [
    ['First load, compressed', 'loaded', 'kB', 0, times(3, 'loaded')],
    ['First text', 'firstText', 'ms', 0, times(3)],
    ['Home page usable', 'home', 'ms', 0, times(3)],
    ['The same on a later visit', 'laterVisit', 'ms'],
    ['Tab switch', 'switched', 'ms', 0, 300],
    ['Press until the screen changes', 'answered', 'ms', 0, 100],
    ['Press until a new page appears', 'opened', 'ms'],
    ['Filter tapped until the products change', 'filtered', 'ms'],
    ['Letter typed until its suggestions appear', 'suggested', 'ms'],
    ['Search sent until its first products', 'found', 'ms'],
    ['Shop tab opened until its departments appear', 'shop', 'ms'],
    ['Department opened until its categories appear', 'department', 'ms'],
    ['Product opened: its picture and price', 'product', 'ms'],
    ['Basket opened until its ten lines appear', 'basket', 'ms'],
    ['Favourites opened until the first appear', 'favourites', 'ms'],
    ['Quantity chosen until the total changes', 'quantity', 'ms'],
    ['Checkout opened until it can be used', 'checkout', 'ms', 0, times(2.5)],
    ['Purchase completed until it is confirmed', 'ordered', 'ms'],
    ['Scrolling the home page', 'frames', 'frames/s', 55, Infinity],
    ['Longest task meanwhile', 'longestTask', 'ms'],
    ['Scrolling it after twelve seconds', 'framesLater', 'frames/s'],
    ['List opened until its first products', 'listed', 'ms'],
    ['Scrolling a list of hundreds', 'listFrames', 'frames/s', 55, Infinity],
    ['Elements added to its page meanwhile', 'listNodes', 'nodes', 0, 200],
    ['Scrolling it after twelve seconds', 'listFramesLater', 'frames/s'],
    ['Scrolling 200 favourites', 'favouriteFrames', 'frames/s'],
    ['Memory', 'memory', 'MB'],
    ['Memory after ten minutes', 'memoryLater', 'MB'],
  ];
  const format = (figures: Figures, figure: string, unit: string) =>
    figures[figure] ? `${median(figures[figure]).toFixed(unit === 'MB' ? 1 : 0)} ${unit}` : '';
  console.log(`\n${''.padEnd(46)}${'Mirel'.padStart(12)}${'Empty app'.padStart(12)}   Aim`);
  for (const [name, figure, unit, least = 0, most] of rows) {
    const value = median(app[figure]);
    const aim = most && `${least ? `at least ${least}` : `under ${most.toFixed(0)}`} ${unit}`;
    const verdict = isBusy ? '?' : value >= least && value <= (most ?? value) ? 'met' : 'missed';
    const numbers = [app, empty].map((figures) => format(figures, figure, unit).padStart(12)).join('');
    console.log(`${name.padEnd(46)}${numbers}   ${aim ? `${aim}: ${verdict}` : ''}`);
  }
  const [, before] =
    /First load, compressed *\| *(\d+) kB/.exec(readFileSync('scripts/bench/README.md', 'utf8')) ?? [];
  const growth = median(app.loaded) - Number(before);
  console.log(
    `\nThe first load has grown by ${growth.toFixed(0)} kB since the figure in scripts/bench/README.md.`,
  );
  if (isBusy) console.log('\nOther work kept this machine busy: these numbers say little.');
}

async function main(emptyApp: string) {
  const browser = await chromium.launch({ executablePath: process.env.CHROMIUM_PATH });
  const servers = [];
  for (const folder of [emptyApp, 'dist']) {
    const fetch = await withPhotographs(browser, createSandbox(folder).fetch);
    servers.push(serve({ fetch, port: 0, hostname: '127.0.0.1' }));
  }
  const figures: Figures[] = [{}, {}];
  const shares = [];
  // The first round only warms up the servers. The last one also measures the memory after ten minutes of use.
  for (let round = 0; round <= RUNS; round++) {
    console.log(round ? `Round ${round} of ${RUNS} …` : 'Warming up …');
    shares.push(measureProcessorShare());
    for (const [index, measure] of [measureEmpty, measureApp].entries()) {
      const baseURL = `http://localhost:${(servers[index].address() as AddressInfo).port}`;
      const home = index ? 'home' : 'firstText';
      const start = await measureStart(browser, baseURL, { slowdown: SLOWDOWN, home });
      const phone = await open(browser, baseURL);
      const measured: Figures = { ...start, ...(await measure(phone)) };
      if (index && round === RUNS) measured.memoryLater = await browse(phone);
      await phone.page.context().close();
      for (const measureMore of index
        ? [measureHomePage, measureBasket, measureFavouritesPage, measureCheckout]
        : []) {
        Object.assign(measured, await measureMore(browser, baseURL));
      }
      if (!round) continue;
      for (const [figure, values] of Object.entries(measured))
        (figures[index][figure] ??= []).push(...values);
    }
  }
  await browser.close();
  for (const server of servers) server.close();
  report(figures[1], figures[0], median(shares) < 0.95);
}

void main(process.argv[2]);
