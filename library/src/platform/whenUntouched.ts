export { whenIdle as whenUntouched } from './whenIdle';
