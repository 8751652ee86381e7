/** Runs it in the next task, when the requests that were begun before have been sent. */
export const afterRequests = (run: () => void) => void setTimeout(run);
