import { call } from '../../api/call';
import { ADDRESS_AT, PLACE_DETAILS, PLACES_LIKE, POSITION_OF } from '../../api/maps';
import { addressOf, geocodingAnswer, positionIn, suggestionsIn } from '../../domain/addresses/geocoding';
import type { Position } from '../../domain/markets';
import type { Place } from '../../domain/stores/distance';
import { t } from '../../i18n';
import { IS_IOS } from '../../platform/device';
import { showAlert } from '../../platform/dialogs';
import { canOpenLink, openAppSettings, openLink } from '../../platform/links';
import { currentPosition, locationStatus, requestLocation } from '../../platform/location';

const explainPermission = () =>
  showAlert(t('enable_location_services'), t('permission_message'), [
    { text: t('go_to_settings'), onPress: () => void openAppSettings() },
    { text: t('cancel'), style: 'cancel' },
  ]);

/** Whether the app may ask for the shopper's position; a refusal is explained, unless the app asks by itself. */
export async function permissionRequest(silent = false) {
  // An iPhone asks its owner when the position is first wanted.
  if (IS_IOS) return true;
  const status = await requestLocation().catch(() => undefined);
  if (status === 'denied' && !silent) explainPermission();
  return status === 'granted';
}

/** Where the shopper is; nothing when the phone doesn't say. */
export async function findShopper() {
  if (!(await permissionRequest())) return undefined;
  return currentPosition().catch(() => {
    if (IS_IOS) explainPermission();
    return undefined;
  });
}

/** Whether an iPhone lets the app know the position, without asking. */
export const checkLocationEnabledStatus = async () => (await locationStatus()) === 'granted';

/** What the map service calls a point. */
export const getAddress = async (position: Position) =>
  addressOf(geocodingAnswer((await call(ADDRESS_AT(position))).data));

/** Where something lies; nothing when the map service doesn't know it. */
export const getCoordinates = async (place: string) => positionIn((await call(POSITION_OF(place))).data);
export const getCoordinatesFromPlaceId = async (id: string) =>
  positionIn((await call(PLACE_DETAILS(id))).data);

export const searchPlaces = async (text: string) => suggestionsIn((await call(PLACES_LIKE(text))).data);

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
