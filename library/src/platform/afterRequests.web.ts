/** Runs a function in the next task. By then the browser has sent the requests that were begun before. */
export const afterRequests = (run: () => void) => void setTimeout(run);
