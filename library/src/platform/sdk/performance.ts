import { tell } from './wire';

/** A stretch of time that the service is told of when it ends. It may be begun again. */
function stopwatch(name: string, describe: () => object) {
  let begun: number | undefined;
  return {
    start() {
      begun = Date.now();
    },
    stop() {
      if (begun === undefined) return;
      tell('performance', name, { ...describe(), duration: Date.now() - begun });
      begun = undefined;
    },
  };
}

export type PerformanceTrace = ReturnType<typeof stopwatch>;

export const performance = {
  newTrace: (trace: string): PerformanceTrace => stopwatch('trace', () => ({ trace })),

  newHttpMetric(url: string, method: string) {
    // Addresses carry tokens and e-mails behind the question mark.
    const metric: Record<string, unknown> = { url: url.split('?')[0], method };
    return {
      ...stopwatch('httpMetric', () => metric),
      setHttpResponseCode(code: number) {
        metric.responseCode = code;
      },
      setResponseContentType(type: string | null) {
        metric.contentType = type;
      },
    };
  },
};
