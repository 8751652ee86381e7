import { expect, test, vi } from 'vitest';
import { requestLocation } from './location';

const refusal = { PERMISSION_DENIED: 1, POSITION_UNAVAILABLE: 2 };

test.each([
  { what: 'a position', answer: { coords: {} }, status: 'granted' },
  { what: 'a refusal', answer: { ...refusal, code: 1 }, status: 'denied' },
  { what: 'no position', answer: { ...refusal, code: 2 }, status: 'not-determined' },
])(
  'if the browser always reports "prompt" or has no permissions, $what sets the status to $status',
  async ({ answer, status }) => {
    const geolocation = {
      getCurrentPosition: (found: (answer: object) => void, failed: typeof found) =>
        'coords' in answer ? found(answer) : failed(answer),
    };
    for (const permissions of [{ query: async () => ({ state: 'prompt' }) }, undefined]) {
      vi.stubGlobal('navigator', { permissions, geolocation });
      expect(await requestLocation()).toBe(status);
    }
  },
);
