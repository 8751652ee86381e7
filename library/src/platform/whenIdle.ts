/** Safari has no idle callbacks. */
export const whenIdle: (callback: () => void) => unknown = globalThis.requestIdleCallback ?? setTimeout;
