type Load = (address: string) => Promise<unknown>;

/** What `import()` calls for code that the page lacks. */
const page = globalThis as unknown as { __loadBundleAsync: Load };
const load = page.__loadBundleAsync;

// The build names a later script together with those that it shares with others.
page.__loadBundleAsync = (address) => Promise.all(address.split(' ').map(load));
