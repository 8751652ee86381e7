/** Restarts without the link that launched the app. */
export function restartApp() {
  const page = new URL(location.href);
  page.searchParams.delete('link');
  page.hash = '';
  location.replace(page);
}
