let resolve: () => void;
/** Resolves when the first screen has been painted. What that screen doesn't need is loaded afterwards. */
export const firstDrawn = new Promise<void>((resolver) => {
  resolve = resolver;
});
export const resolveFirstDrawn = () => resolve();
