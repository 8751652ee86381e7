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

/** Only iPhones ask for the permission to track. */
const ask = async (question: typeof getTrackingPermissionsAsync): Promise<TrackingStatus> =>
  IS_IOS && isAvailable() ? STATUS[(await question()).status] : 'unavailable';

export const trackingStatus = () => ask(getTrackingPermissionsAsync);
export const requestTracking = () => ask(requestTrackingPermissionsAsync);

/** Undefined unless the shopper has allowed tracking. */
export const advertisingId = async () =>
  (await trackingStatus()) === 'authorized' ? (getAdvertisingId() ?? undefined) : undefined;
