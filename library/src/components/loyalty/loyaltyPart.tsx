import type { ComponentType } from 'react';
import { isHomeAwaited } from '../../state/home';
import { View } from 'react-native';
import { useAppSelector } from '../../state/hooks';
import { hasOrvi } from '../../state/market';
import { isRTL } from '../../platform/direction';
import { pause } from '../../platform/pause';
import { until } from '../../state/store';
import { ofWidth } from '../../theme/sizes';
import { Boundary } from '../Boundary';
import { lazyComponent } from '../lazyComponent';

const waitForHomePage = () => until(() => !isHomeAwaited());

/** The home page is rendered when its first blocks have loaded, and painted in the next frame. */
async function waitForHomePaint() {
  await waitForHomePage();
  await new Promise(requestAnimationFrame);
  await pause(0);
}

interface Options {
  /** The height that is reserved until the code and the content of the part have loaded. */
  height?: number;
  after?: () => Promise<void>;
}

/**
 * A part of a page that is only rendered where the loyalty programme is available. Its code is loaded only there, after the
 * home page has loaded. If that fails, the page is shown without this part.
 */
export function loyaltyPart<Props extends object>(
  load: () => Promise<{ default: ComponentType<Props> }>,
  { height = 0, after = waitForHomePage }: Options = {},
) {
  const Part = lazyComponent(load, { placeholder: null, after });
  return function LoyaltyPart(props: Props) {
    if (!useAppSelector(hasOrvi)) return null;
    return (
      <Boundary>
        <View style={{ minHeight: height }}>
          <Part {...props} />
        </View>
      </Boundary>
    );
  };
}

/** The banner of the home page and of the Shop pages. */
export const LandingBanner = loyaltyPart(() => import('./KorOrviDiscoverBanner'), {
  height: ofWidth(isRTL ? 75.3 : 69),
  after: waitForHomePaint,
});
