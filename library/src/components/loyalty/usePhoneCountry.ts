import { useState } from 'react';
import { phoneCountries } from '../../domain/loyalty/phoneCountries';
import type { MarketCode } from '../../domain/markets';
import { getMarketConfigs } from '../../state/app';
import { useAppSelector } from '../../state/hooks';
import { getOrviConfig } from '../../state/loyalty/programme';
import { getSelectedCountry } from '../../state/selection';

/** The country of a mobile number: the selected market's until the shopper chooses another. */
export function usePhoneCountry() {
  const selected = useAppSelector(getSelectedCountry) as MarketCode;
  const [market = selected, choose] = useState<MarketCode>();
  const countries = phoneCountries(
    useAppSelector(getOrviConfig)?.data ?? [],
    useAppSelector(getMarketConfigs),
    selected,
  );
  const country = countries.find((each) => each.market === market)!;
  return { country, countries, choose };
}
