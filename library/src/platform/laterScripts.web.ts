type Load = (address: string) => Promise<unknown>;

/** The function that `import()` calls to load a script. */
const page = globalThis as unknown as { __loadBundleAsync: Load };
const load = page.__loadBundleAsync;

// The build lists each script together with the scripts that it shares with others.
page.__loadBundleAsync = (address) => Promise.all(address.split(' ').map(load));
