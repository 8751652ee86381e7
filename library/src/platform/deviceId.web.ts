import { readOrCreateId } from './storedId';

export const deviceId = () => readOrCreateId('deviceId');
