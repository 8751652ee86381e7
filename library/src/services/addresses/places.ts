import { ADDRESS_AT, PLACE_DETAILS, PLACES_LIKE, POSITION_OF } from '../../api/maps';
import { request } from '../../api/request';
import { addressOf, geocodingAnswer, positionIn, suggestionsIn } from '../../domain/addresses/geocoding';
import type { Position } from '../../domain/markets';
import { t } from '../../i18n';
import { IS_IOS } from '../../platform/device';
import { showAlert } from '../../platform/dialogs';
import { orElse } from '../../platform/failures';
import { canOpenLink, openAppSettings, openLink } from '../../platform/links';
import { currentPosition, locationStatus, requestLocation } from '../../platform/location';
import { hasPhoneFunctions } from '../../platform/standIns';

const explainPermission = () =>
  showAlert(
    t('enable_location_services'),
    t('permission_message'),
    hasPhoneFunctions()
      ? [
          { text: t('go_to_settings'), onPress: () => void openAppSettings() },
          { text: t('cancel'), style: 'cancel' },
        ]
      : undefined,
  );

interface LocationOptions {
  /** The shopper has not pressed anything: a refusal is not explained. */
  silent?: boolean;
  /** An approximate position is not enough. */
  forStreet?: boolean;
}

/** Requests the location permission. */
export async function permissionRequest({ silent = false, forStreet = false }: LocationOptions = {}) {
  const status = await requestLocation(forStreet).catch(orElse(undefined));
  if (status === 'denied' && !silent) explainPermission();
  return status === 'granted';
}

/** The shopper's position; undefined if it is not available. On Android a refusal is explained even with `silent`. */
export async function locateShopper({ silent = false, forStreet }: LocationOptions = {}) {
  if (!(await permissionRequest({ silent: IS_IOS && silent, forStreet }))) return undefined;
  return currentPosition().catch(() => {
    if (IS_IOS && !silent) explainPermission();
    return undefined;
  });
}

/** Whether an iPhone has granted the location permission already. */
export const checkLocationEnabledStatus = async () => IS_IOS && (await locationStatus()) === 'granted';

/** The address at a position. */
export const getAddress = async (position: Position) =>
  addressOf(await request(ADDRESS_AT(position), geocodingAnswer));

/** The position of an address or a place. Fails if the map service doesn't find it. */
export const getCoordinates = (address: string) => request(POSITION_OF(address), positionIn);
export const getCoordinatesFromPlaceId = (id: string) => request(PLACE_DETAILS(id), positionIn);

/** The places whose names begin with this text. */
export const searchPlaces = (text: string) => request(PLACES_LIKE(text), suggestionsIn);

const MAPS = { apple: 'https://maps.apple.com/maps', google: 'https://maps.google.com/' };

const point = ({ latitude, longitude }: Position) => `${latitude},${longitude}`;

/** Opens the route to a place in a map app, by default in the phone's own. */
export async function getDirections(
  to: Position,
  from?: Position,
  maps: keyof typeof MAPS = IS_IOS ? 'apple' : 'google',
) {
  // Apple's map app starts from the shopper's position only when `saddr` is left out.
  const start = from || maps === 'google' ? `saddr=${from ? point(from) : ''}&` : '';
  const link = `${MAPS[maps]}?${start}daddr=${point(to)}`;
  if (await canOpenLink(link)) await openLink(link);
}
