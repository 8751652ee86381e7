type Pages = typeof import('brisalde/services/payments/pages');

/** Loads the payment pages that the app opens in hidden frames. Module tests have no frames that could load them. */
export function loadFrames(
  { openPages, handlePageAddress, handlePageLoad, handlePageFailure }: Pages,
  request: (url: string) => Response | Promise<Response>,
) {
  const loaded = new Set<string>();
  const load = async (id: string, url: string) => {
    const address = (await request(url)).headers.get('location');
    if (address) handlePageAddress(id, address);
    handlePageLoad(id);
  };
  return openPages.subscribe(() => {
    for (const { id, url } of openPages.get()) {
      if (id === url || loaded.has(id)) continue;
      loaded.add(id);
      load(id, url).catch(() => handlePageFailure(id));
    }
  });
}
