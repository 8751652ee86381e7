import {
  getAdvertisingId,
  getTrackingPermissionsAsync,
  isAvailable,
  PermissionStatus,
  requestTrackingPermissionsAsync,
} from 'expo-tracking-transparency';
import { IS_IOS } from './device';

export type TrackingStatus = 'authorized' | 'denied' | 'not-determined' | 'restricted' | 'unavailable';

const STATUS: Record<PermissionStatus, TrackingStatus> = {
  [PermissionStatus.GRANTED]: 'authorized',
  [PermissionStatus.DENIED]: 'denied',
  [PermissionStatus.UNDETERMINED]: 'not-determined',
};

/** Only an iPhone asks its owner whether apps may follow them. */
const ask = async (question: typeof getTrackingPermissionsAsync): Promise<TrackingStatus> =>
  IS_IOS && isAvailable() ? STATUS[(await question()).status] : 'unavailable';

export const trackingStatus = () => ask(getTrackingPermissionsAsync);
export const requestTracking = () => ask(requestTrackingPermissionsAsync);

/** Nothing unless the shopper agreed to be followed. */
export const advertisingId = async () =>
  (await trackingStatus()) === 'authorized' ? (getAdvertisingId() ?? undefined) : undefined;
