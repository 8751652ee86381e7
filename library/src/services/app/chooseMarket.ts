import type { MarketCode } from '../../domain/markets';
import { events } from '../../events';
import { getEnv } from '../../state/app';
import { getSelectedMarket, getSelectedStore } from '../../state/selection';
import { setEnv } from '../../state/session';
import { store } from '../../state/store';

/** Selects a market. Bag and session belong to the former one and are deleted. */
export function chooseMarket(market: MarketCode) {
  const left = getSelectedMarket();
  if (left && left !== market) {
    events.emit('sessionEnding', {});
    store.dispatch(setEnv(getEnv()));
  }
  store.dispatch(getSelectedStore(market));
}
