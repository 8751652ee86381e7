import { call } from '../api/call';
import { api_environments } from '../api/environments';
import { addressOf, geocodingAnswer } from '../domain/geocoding';
import type { Place } from '../domain/stores';
import { i18n, t } from '../i18n';
import { IS_IOS } from '../platform/device';
import { showAlert } from '../platform/dialogs';
import { canOpenLink, openAppSettings, openLink } from '../platform/links';
import { locationStatus, requestLocation } from '../platform/location';
import { getGoogleKey } from '../state/app';

/** Whether the app may ask for the shopper's position; a refusal is explained, unless the app asks by itself. */
export async function permissionRequest(silent = false) {
  // An iPhone asks its owner when the position is first wanted.
  if (IS_IOS) return true;
  const status = await requestLocation().catch(() => undefined);
  if (status === 'denied' && !silent) {
    showAlert(t('enable_location_services'), t('permission_message'), [
      { text: 'Go To Settings', onPress: () => void openAppSettings() },
      { text: 'Cancel', style: 'cancel' },
    ]);
  }
  return status === 'granted';
}

/** Whether an iPhone lets the app know the position, without asking. */
export const checkLocationEnabledStatus = async () => (await locationStatus()) === 'granted';

/** What the map service calls a point. */
export async function getAddress({ latitude, longitude }: Place) {
  const query = `latlng=${latitude},${longitude}&key=${getGoogleKey()}&language=${i18n.locale}`;
  const { data } = await call(`${api_environments.google_api}?${query}`);
  return addressOf(geocodingAnswer(data));
}

const MAPS = { apple: 'https://maps.apple.com/maps', google: 'https://maps.google.com/' };

const point = ({ latitude, longitude }: Place) => `${Number(latitude)},${Number(longitude)}`;

/** Opens the way to a place in the phone's own map app, or in the one chosen. */
export async function getDirections(
  to: Place,
  from?: Place,
  maps: keyof typeof MAPS = IS_IOS ? 'apple' : 'google',
) {
  const link = `${MAPS[maps]}?saddr=${from ? point(from) : ''}&daddr=${point(to)}`;
  if (await canOpenLink(link)) await openLink(link);
}
