import { keptId } from './keptId';

export const deviceId = () => keptId('deviceId');
