import type { ComponentType } from 'react';
import { isHomeLoading } from '../../state/home';
import { View } from 'react-native';
import { useAppSelector } from '../../state/hooks';
import { hasOrvi } from '../../state/market';
import { until } from '../../state/store';
import { ofWidth } from '../../theme/sizes';
import { Boundary } from '../Boundary';
import { later } from '../later';

/**
 * A part of a page that is only rendered where the loyalty programme is available. Its code is loaded then, but not
 * before the home page; the page works without it. `height` keeps its place meanwhile.
 */
export function loyaltyPart<Props extends object>(
  load: () => Promise<{ default: ComponentType<Props> }>,
  height = 0,
) {
  const Part = later(
    async () => {
      await until(() => !isHomeLoading());
      return load();
    },
    { placeholder: <View style={{ height }} /> },
  );
  return function LoyaltyPart(props: Props) {
    if (!useAppSelector(hasOrvi)) return null;
    return (
      <Boundary>
        <Part {...props} />
      </Boundary>
    );
  };
}

const loadBanner = () => import('./KorOrviDiscoverBanner');
/** The banner of the home page and of the Shop pages. */
export const LandingBanner = loyaltyPart(loadBanner, ofWidth(66));
export const AccountBanner = loyaltyPart(loadBanner);
