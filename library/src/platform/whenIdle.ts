/** Safari has no idle callbacks. */
export const whenIdle = (callback: () => void) => (globalThis.requestIdleCallback ?? setTimeout)(callback);
