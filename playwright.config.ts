import { defineConfig } from '@playwright/test';

/**
 * Projects that check the builds before the tests that need them. A global setup can't do this: it doesn't know which
 * tests were chosen.
 */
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
  // Long, because everything takes longer on a busy machine.
  timeout: 180_000,
  expect: { timeout: 30_000 },
  // A test that fails only while the machine is busy passes the second time, and is reported as flaky.
  retries: 1,
  use: {
    viewport: { width: 390, height: 844 },
    deviceScaleFactor: 2,
    hasTouch: true,
    locale: 'en-GB',
    timezoneId: 'Asia/Dubai',
    // Pages appear without an animation. While one slides in, tests could also see and press the page below it.
    contextOptions: { reducedMotion: 'reduce' },
    testIdAttribute: 'data-testid',
    trace: 'retain-on-failure',
    launchOptions: {
      executablePath: process.env.CHROMIUM_PATH,
      args: ['--disable-background-networking', '--disable-component-update', '--disable-sync'],
    },
  },
});
