import { useEffect, useEffectEvent, useState } from 'react';
import { useLatest } from '../../components/useLatest';
import {
  emptied,
  fieldsOf,
  isPlaceField,
  placeFieldsOf,
  valuesFound,
  type AddressFormValues,
} from '../../domain/addresses/form';
import type { Places } from '../../domain/addresses/places';
import type { MarketConfig, Position } from '../../domain/markets';
import {
  findShopper,
  getAddress,
  getCoordinates,
  getCoordinatesFromPlaceId,
} from '../../services/addresses/places';

interface Asked {
  market: MarketConfig;
  places: Places;
  values: AddressFormValues;
  set: (values: Partial<AddressFormValues>) => void;
}

/** Ties the map to the form: a point fills the fields, and what is chosen there moves the map. */
export function useAddressMap({ market, places, values, set }: Asked) {
  const { latitude, longitude } = market;
  const { alpha2 } = market.code;
  const [centre, setCentre] = useState<Position>({ latitude, longitude });
  const [isAbroad, setAbroad] = useState(false);
  const [isLocating, setLocating] = useState(false);
  const latest = useLatest();

  async function moveTo(position: Position, before: Partial<AddressFormValues> = {}) {
    setCentre(position);
    const found = await latest(getAddress(position));
    if (!found) return;
    const isOutside = found.countryCode !== alpha2;
    setAbroad(isOutside);
    if (!isOutside) set({ ...before, ...valuesFound(found, places, alpha2) });
  }

  /** Shows on the map what the form says. */
  function follow(changed: AddressFormValues) {
    const words = fieldsOf(alpha2).map(({ name }) =>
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
    moveTo: (position: Position) => void moveTo(position),
    /** The shopper means the place in the middle, though they have not moved the map. What the form says stands. */
    select() {
      if (!values[placeFieldsOf(alpha2).last]) void moveTo(centre);
    },
    follow(changed: AddressFormValues) {
      setAbroad(false);
      follow(changed);
    },
    async locate() {
      setLocating(true);
      const position = await latest(findShopper());
      if (position) await moveTo(position);
      setLocating(false);
    },
    async choosePlace(id: string) {
      const position = await latest(getCoordinatesFromPlaceId(id));
      if (position) await moveTo(position, emptied(alpha2));
    },
  };
}
export type AddressMapControls = ReturnType<typeof useAddressMap>;
