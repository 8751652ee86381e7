/**
 * Runs in the page, and measures when a shopper sees something: the time at which the frame that shows it is painted, in
 * milliseconds since the page was requested.
 */
export function watch() {
  const whenSeen = (isThere: () => boolean) =>
    new Promise<number>((resolve, reject) => {
      const end = performance.now() + 30_000;
      const look = () =>
        requestAnimationFrame((time) => {
          if (time > end) return reject(new Error('Nothing appeared within 30 seconds'));
          if (!isThere()) return look();
          // Runs when the frame has been painted, and before React's next task.
          void scheduler.postTask(() => resolve(performance.now()), { priority: 'user-blocking' });
        });
      look();
    });

  const isVisible = (text: Element) =>
    text.checkVisibility({ visibilityProperty: true }) && !!text.textContent;
  const texts = (place: string) => [...document.querySelectorAll(`${place} [dir=auto]`)];
  /** The first text of the page in front. */
  const heading = () => texts('#root').find((text) => isVisible(text) && !text.closest('[role=tablist]'));

  let frames: number[] = [];
  let nextFrame = 0;
  let longestTask = 0;
  new PerformanceObserver((list) => {
    for (const { duration } of list.getEntries()) longestTask = Math.max(longestTask, duration);
  }).observe({ type: 'longtask' });
  const count = (time: number) => {
    frames.push(time);
    nextFrame = requestAnimationFrame(count);
  };

  return {
    firstText: whenSeen(() => texts('#root').some(isVisible)),
    home: whenSeen(() => texts('[data-testid=brsd_herobanner_component]').some(isVisible)),

    /** How long after the next press the old page disappears, and how long until the text of the new one is shown. */
    press: () =>
      new Promise<{ answered: number; shown: number }>((resolve) => {
        const before = heading()!;
        const measure = async ({ timeStamp }: Event) => {
          const answered = await whenSeen(() => !before.checkVisibility());
          const shown = heading() ? answered : await whenSeen(() => !!heading());
          resolve({ answered: answered - timeStamp, shown: shown - timeStamp });
        };
        addEventListener('pointerdown', (event) => void measure(event), { once: true, capture: true });
      }),

    /** How long after the next press, or another event, the text of this part of the page in front changes. */
    changed: (part: string, event = 'pointerdown') =>
      new Promise<number>((resolve) => {
        const said = () => [...document.querySelectorAll(part)].find(isVisible)?.textContent;
        const before = said();
        const measure = async ({ timeStamp }: Event) =>
          resolve((await whenSeen(() => said() !== before)) - timeStamp);
        addEventListener(event, (start) => void measure(start), { once: true, capture: true });
      }),

    /** How long after the next press at least `count` of these parts are shown. */
    filled: (part: string, count: number) =>
      new Promise<number>((resolve) => {
        const isThere = () => [...document.querySelectorAll(part)].filter(isVisible).length >= count;
        const measure = async ({ timeStamp }: Event) => resolve((await whenSeen(isThere)) - timeStamp);
        addEventListener('pointerdown', (event) => void measure(event), { once: true, capture: true });
      }),

    /** How long after the next press the picture and the price of a product are shown. */
    product: () =>
      new Promise<number>((resolve) => {
        const pictures = () => [
          ...document.querySelectorAll<HTMLImageElement>('[data-testid=brsd_pdp_imagecarousel_text] img'),
        ];
        const isThere = () =>
          [...document.querySelectorAll('[data-testid=ProductPrice]')].some(isVisible) &&
          pictures().some((picture) => picture.complete && picture.naturalWidth > 0);
        const measure = async ({ timeStamp }: Event) => resolve((await whenSeen(isThere)) - timeStamp);
        addEventListener('pointerdown', (event) => void measure(event), { once: true, capture: true });
      }),

    startCounting() {
      frames = [];
      longestTask = 0;
      cancelAnimationFrame(nextFrame); // Stops the previous count, or each frame would count twice.
      nextFrame = requestAnimationFrame(count);
    },
    counted: () => ({
      framesPerSecond: ((frames.length - 1) * 1000) / (frames[frames.length - 1] - frames[0]),
      longestTask,
    }),

    /** The compressed bytes that were downloaded before `until` resolved, except the back end's responses and pictures. */
    loaded: async (until: Promise<number>) => {
      const end = await until;
      return [...performance.getEntriesByType('navigation'), ...performance.getEntriesByType('resource')]
        .map((entry) => entry as PerformanceResourceTiming)
        .filter(
          ({ name, responseEnd }) =>
            responseEnd <= end && !/^\/(gateway|services|pictures)\//.test(new URL(name).pathname),
        )
        .reduce((sum, { encodedBodySize }) => sum + encodedBodySize, 0);
    },
  };
}
