import { whenIdle } from './whenIdle';

export function whenUntouched(callback: () => void) {
  whenIdle(callback);
}
