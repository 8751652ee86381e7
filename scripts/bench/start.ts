import type { Browser } from '@playwright/test';
import { storedEntries } from '../../e2e/app';
import { watch } from './watch';

interface Message {
  id?: number;
  method?: string;
  result: { result: { value: number } };
}

/**
 * Opens a page that Playwright doesn't control. Playwright's inspector makes the browser parse whole scripts again when
 * an error is thrown, even if it is caught, and some libraries throw errors while they load.
 */
async function openAlone(browser: Browser) {
  const session = await browser.newBrowserCDPSession();
  const { browserContextId } = await session.send('Target.createBrowserContext');
  const { targetId } = await session.send('Target.createTarget', { url: 'about:blank', browserContextId });
  const { sessionId } = await session.send('Target.attachToTarget', { targetId });

  const next = (isWanted: (message: Message) => boolean) =>
    new Promise<Message>((resolve) => {
      const read = ({ message }: { message: string }) => {
        const parsed = JSON.parse(message) as Message;
        if (!isWanted(parsed)) return;
        session.off('Target.receivedMessageFromTarget', read);
        resolve(parsed);
      };
      session.on('Target.receivedMessageFromTarget', read);
    });
  let last = 0;
  const send = (method: string, params: object = {}) => {
    const id = ++last;
    const answer = next((message) => message.id === id);
    void session.send('Target.sendMessageToTarget', {
      sessionId,
      message: JSON.stringify({ id, method, params }),
    });
    return answer;
  };
  return {
    send,
    async load(method: 'Page.navigate' | 'Page.reload', params?: { url: string }) {
      const loaded = next((message) => message.method === 'Page.loadEventFired');
      await send(method, params);
      await loaded;
    },
    async read(expression: string) {
      const answer = await send('Runtime.evaluate', { expression, awaitPromise: true, returnByValue: true });
      return answer.result.result.value;
    },
    close: () => session.send('Target.disposeBrowserContext', { browserContextId }),
  };
}

/** How long an app takes to show its first text and its home page, and how much it has loaded by then. */
export async function measureStart(
  browser: Browser,
  baseURL: string,
  { slowdown, home }: { slowdown: number; home: 'home' | 'firstText' },
) {
  const page = await openAlone(browser);
  const stored = JSON.stringify(await storedEntries({}));
  const source = `
    globalThis.__name = (named) => named;
    if (!localStorage.length) Object.assign(localStorage, ${stored});
    globalThis.bench = (${watch})();`;
  await page.send('Page.enable');
  await page.send('Page.addScriptToEvaluateOnNewDocument', { source });
  const size = { width: 390, height: 844, deviceScaleFactor: 2, mobile: false };
  await page.send('Emulation.setDeviceMetricsOverride', size);
  await page.send('Emulation.setCPUThrottlingRate', { rate: slowdown });

  await page.load('Page.navigate', { url: `${baseURL}/?phone=android` });
  const figures = {
    firstText: [await page.read('bench.firstText')],
    [home]: [await page.read(`bench.${home}`)],
    loaded: [(await page.read(`bench.loaded(bench.${home})`)) / 1000],
  };
  // On the third visit the app has stored its home page, and the browser the compiled code.
  let laterVisit = 0;
  for (let visit = 2; visit <= 3; visit++) {
    await new Promise((resolve) => setTimeout(resolve, 2000));
    await page.load('Page.reload');
    laterVisit = await page.read(`bench.${home}`);
  }
  await page.close();
  return { ...figures, laterVisit: [laterVisit] };
}
