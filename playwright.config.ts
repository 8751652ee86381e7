import { defineConfig } from '@playwright/test';

/** They refuse an unfit build before the tests that need it. A global setup isn't told which tests were chosen. */
const builds = { testDir: 'scripts', testMatch: 'build.spec.ts', retries: 0, use: { trace: 'off' } } as const;

export default defineConfig({
  projects: [
    { ...builds, name: 'build for browsers', grep: /for web/ },
    { ...builds, name: 'builds for phones', grep: /for (android|ios)/ },
    { name: 'browser', testDir: 'e2e', dependencies: ['build for browsers'] },
    { name: 'phones', testDir: 'phone', dependencies: ['builds for phones'] },
    { name: 'development', testDir: 'scripts', testMatch: 'dev.spec.ts' },
  ],
  fullyParallel: true,
  forbidOnly: Boolean(process.env.CI),
  reporter: 'list',
  // Whatever comes late on a busy machine still comes.
  timeout: 180_000,
  expect: { timeout: 15_000 },
  // What fails once in a while on a machine that is busy for a moment is told as flaky.
  retries: 1,
  use: {
    viewport: { width: 390, height: 844 },
    deviceScaleFactor: 2,
    hasTouch: true,
    locale: 'en-GB',
    timezoneId: 'Asia/Dubai',
    // While a page slides in, the one below it can be seen and pressed, too.
    contextOptions: { reducedMotion: 'reduce' },
    testIdAttribute: 'data-testid',
    trace: 'retain-on-failure',
    launchOptions: {
      executablePath: process.env.CHROMIUM_PATH,
      args: ['--disable-background-networking', '--disable-component-update', '--disable-sync'],
    },
  },
});
