import { whenIdle } from './whenIdle';

export function whenUntouched(callback: () => void, _rest?: number) {
  whenIdle(callback);
}
