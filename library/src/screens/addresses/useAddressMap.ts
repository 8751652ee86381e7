import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useLatestRequest } from '../../components/useLatestRequest';
import {
  emptyValuesOf,
  fieldsOf,
  isPlaceField,
  placeFieldsOf,
  valuesFromMap,
  emptyUnchangedValues,
  type AddressFormValues,
} from '../../domain/addresses/form';
import type { Places } from '../../domain/addresses/places';
import { useLoad } from '../../components/useLoad';
import type { MarketConfig, Position } from '../../domain/markets';
import {
  checkLocationEnabledStatus,
  locateShopper,
  getAddress,
  getCoordinates,
  getCoordinatesFromPlaceId,
} from '../../services/addresses/places';

interface Options {
  market: MarketConfig;
  places: Places;
  values: AddressFormValues;
  set: (values: Partial<AddressFormValues>) => void;
}

/** Connects map and form: a position fills in the fields, and a place chosen in the form moves the map. */
export function useAddressMap({ market, places, values, set }: Options) {
  const { latitude, longitude } = market;
  const { alpha2 } = market.code;
  const [centre, setCentre] = useState<Position>({ latitude, longitude });
  const [isAbroad, setAbroad] = useState(false);
  const [isLocating, setLocating] = useState(false);
  const latest = useLatestRequest();
  /** What the map has filled in. */
  const filled = useRef<Partial<AddressFormValues>>({});
  const newest = useRef(values);
  useEffect(() => {
    newest.current = values;
  }, [values]);
  const hasPermission = useLoad(checkLocationEnabledStatus).content ?? false;

  /** Fills in the address at a position, except in fields that the shopper has changed since: `asked` has their former values. */
  async function moveTo(position: Position, asked = newest.current, before: Partial<AddressFormValues> = {}) {
    setCentre(position);
    const found = await latest(getAddress(position));
    if (!found) return;
    const isOutside = found.countryCode !== alpha2;
    setAbroad(isOutside);
    if (isOutside) return;
    const now = valuesFromMap(found, places, alpha2);
    const changes = { ...before, ...emptyUnchangedValues(filled.current, newest.current), ...now };
    for (const name of Object.keys(changes) as (keyof AddressFormValues)[])
      if (newest.current[name] !== asked[name]) delete changes[name];
    set(changes);
    filled.current = now;
  }

  /** Moves the map to the address in the form. */
  function follow(changed: AddressFormValues) {
    const words = (['city', 'area', 'block', 'street', 'building'] as const).map((name) =>
      isPlaceField(name) ? places.byId[changed[name]]?.label : changed[name],
    );
    void latest(getCoordinates(words.filter(Boolean).join(' '))).then(
      (position) => position && setCentre(position),
    );
  }

  const followFirst = useEffectEvent(() => {
    if (fieldsOf(alpha2).some(({ name }) => values[name])) follow(values);
  });
  useEffect(() => followFirst(), []);

  return {
    centre,
    isAbroad,
    isLocating,
    hasPermission,
    moveTo: (position: Position) => void moveTo(position),
    /** Confirms the centre of the map: fills in the address there, unless the form already has an area. */
    select() {
      if (!values[placeFieldsOf(alpha2).last]) void moveTo(centre);
    },
    follow(changed: AddressFormValues) {
      setAbroad(false);
      follow(changed);
    },
    async locate() {
      const asked = newest.current;
      setLocating(true);
      const position = await latest(locateShopper({ forStreet: true }));
      if (position) await moveTo(position, asked);
      setLocating(false);
    },
    async choosePlace(id: string) {
      const asked = newest.current;
      const position = await latest(getCoordinatesFromPlaceId(id));
      if (position) await moveTo(position, asked, emptyValuesOf(alpha2));
    },
  };
}
export type AddressMapControls = ReturnType<typeof useAddressMap>;
