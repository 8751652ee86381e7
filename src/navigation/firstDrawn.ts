let resolve: () => void;
/** Resolves when the first screen has been painted, so that nothing that loads then delays it. */
export const firstDrawn = new Promise<void>((resolver) => {
  resolve = resolver;
});
export const tellDrawn = () => resolve();
