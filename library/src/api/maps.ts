import type { Position } from '../domain/markets';
import { i18n } from '../i18n';
import { getGoogleKey } from '../state/app';
import { getMarketConfig } from '../state/market';
import { api_environments } from './environments';
import { urlPart, asIs, query, type Query } from './gateway';

/** The query of the map service, which answers in the app's language. */
const question = (keys: Query) => query({ ...keys, key: getGoogleKey(), language: i18n.locale });
/** Restricts the query to the selected market's country. */
const inMarket = (keys: Query) =>
  question({ ...keys, components: `country:${getMarketConfig()?.code.alpha2}` });

export const ADDRESS_AT = ({ latitude, longitude }: Position) =>
  urlPart`${asIs(api_environments.google_api)}?${question({ latlng: `${latitude},${longitude}` })}`;
export const POSITION_OF = (place: string) =>
  urlPart`${asIs(api_environments.google_api)}?${inMarket({ address: place })}`;
export const PLACES_LIKE = (input: string) =>
  urlPart`${asIs(api_environments.google_places)}/autocomplete/json?${inMarket({ input })}`;
export const PLACE_DETAILS = (placeid: string) =>
  urlPart`${asIs(api_environments.google_places)}/details/json?${inMarket({ placeid })}`;
