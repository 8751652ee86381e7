import { restartApp } from './restart.web';

const ENTRY = 'pagesBeforeNewVersion';
/**
 * After a restart for a new version, the app does not restart again for this many milliseconds. While a release
 * spreads, some servers still answer with the old version, and the app could restart again and again.
 */
const MIN_RESTART_INTERVAL = 60_000;

function takePages(): object | undefined {
  try {
    const pages = sessionStorage.getItem(ENTRY);
    sessionStorage.removeItem(ENTRY);
    return pages ? JSON.parse(pages) : undefined;
  } catch {
    return undefined;
  }
}

/** The pages that were open before a restart for a new version. */
export const pagesBefore = takePages();

/** The URL of the main script, which differs in each version. */
const mainScript = (page: Document) => page.querySelector<HTMLScriptElement>('[src*="/index-"]')?.src;

/** Whether a restart would start another version than the one that runs. */
export async function hasNewVersion() {
  if (pagesBefore && performance.now() < MIN_RESTART_INTERVAL) return false;
  const response = await fetch(location.href, { cache: 'no-cache' });
  const served = mainScript(new DOMParser().parseFromString(await response.text(), 'text/html'));
  return !!served && served !== mainScript(document);
}

/** Restarts the app, which then opens these pages. */
export function restartWith(pages: object) {
  sessionStorage.setItem(ENTRY, JSON.stringify(pages));
  restartApp();
}
