import { expect, test, vi } from 'vitest';
import { requestLocation } from './location';

const refusal = { PERMISSION_DENIED: 1, POSITION_UNAVAILABLE: 2 };

test.each([
  { what: 'a position', answer: { coords: {} }, status: 'granted' },
  { what: 'a refusal', answer: { ...refusal, code: 1 }, status: 'denied' },
  { what: 'no position', answer: { ...refusal, code: 2 }, status: 'not-determined' },
])('if the browser always reports "prompt", $what sets the status to $status', async ({ answer, status }) => {
  vi.stubGlobal('navigator', {
    permissions: { query: async () => ({ state: 'prompt' }) },
    geolocation: {
      getCurrentPosition: (found: (answer: object) => void, failed: typeof found) =>
        'coords' in answer ? found(answer) : failed(answer),
    },
  });
  expect(await requestLocation()).toBe(status);
});
