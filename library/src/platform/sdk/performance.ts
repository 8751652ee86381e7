import { sendEvent } from './wire';
import { withoutValues } from './withoutValues';

/** A timer whose duration is reported when it is stopped. It can be started again. */
function stopwatch(name: string, describe: () => object) {
  let begun: number | undefined;
  return {
    start() {
      begun = Date.now();
    },
    stop() {
      if (begun === undefined) return;
      sendEvent('performance', name, { ...describe(), duration: Date.now() - begun });
      begun = undefined;
    },
  };
}

type PerformanceTrace = ReturnType<typeof stopwatch>;

export const performance = {
  newTrace: (trace: string): PerformanceTrace => stopwatch('trace', () => ({ trace })),

  newHttpMetric(url: string, method: string) {
    const metric: Record<string, unknown> = { url: withoutValues(url), method };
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
