import { useState } from 'react';
import { useIsInFront } from '../../navigation';
import { isRTL } from '../../platform/direction';
import { getCartItems } from '../../state/basket/cart';
import { useAppSelector } from '../../state/hooks';
import { getMarketConfig } from '../../state/market';

/** The film is shown once per start of the app. */
let wasShown = false;

/** The film that some markets show when a filled basket is opened. */
export function useBasketVideo() {
  const films = useAppSelector(getMarketConfig)?.bagVideo;
  const hasLines = useAppSelector(getCartItems).length > 0;
  const isInFront = useIsInFront();
  const [isPlaying, setPlaying] = useState(false);
  const [isOver, setOver] = useState(wasShown);
  const isShown = isPlaying || (isInFront && hasLines && !isOver && !wasShown);
  return {
    film: isShown && films?.en && films.ar ? films[isRTL ? 'ar' : 'en'] : undefined,
    onPlay() {
      wasShown = true;
      setPlaying(true);
    },
    onEnd() {
      wasShown = true;
      setPlaying(false);
      setOver(true);
    },
  };
}
