/** A restarted app has forgotten the link that first launched it. */
export function restartApp() {
  const page = new URL(location.href);
  page.searchParams.delete('link');
  page.hash = '';
  location.replace(page);
}
