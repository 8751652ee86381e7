import { expect, test, vi } from 'vitest';
import { showAlert } from '../../platform/dialogs';
import { requestLocation } from '../../platform/location';
import { permissionRequest } from './places';

vi.mock('../../platform/dialogs');
vi.mock('../../platform/location');

test.each([
  { answer: 'granted', silent: false, allowed: true, explained: 0 },
  { answer: 'denied', silent: false, allowed: false, explained: 1 },
  { answer: 'denied', silent: true, allowed: false, explained: 0 },
  { answer: undefined, silent: false, allowed: false, explained: 0 },
] as const)(
  'only a granted location permission counts, and a refusal is explained unless silent ($answer, silent: $silent)',
  async ({ answer, silent, allowed, explained }) => {
    vi.mocked(showAlert).mockClear();
    vi.mocked(requestLocation).mockImplementation(async () => {
      if (!answer) throw new Error('No location service');
      return answer;
    });
    expect(await permissionRequest({ silent })).toBe(allowed);
    expect(showAlert).toHaveBeenCalledTimes(explained);
  },
);
