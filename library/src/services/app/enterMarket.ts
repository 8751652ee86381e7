import type { MarketCode, MarketConfig, MarketListItem } from '../../domain/markets';
import { events } from '../../events';
import { i18n } from '../../i18n';
import { storage } from '../../platform/storage';
import { clearCustomerData } from '../../state/account';
import { addMarketSpecificConfig, getEnv } from '../../state/app';
import { setEnv } from '../../state/session';
import { store } from '../../state/store';
import { initPostpayConfig } from '../../state/payments/payLater';
import { getSelectedStore, getSelectedMarket } from '../../state/selection';
import { isGuestUser } from '../../state/login';
import { relaunch } from './relaunch';

/** Selects a market. Bag and session belong to the former one and are deleted. */
export function chooseMarket(market: MarketCode) {
  const left = getSelectedMarket();
  if (left && left !== market) {
    events.emit('basketIsLeft', {});
    store.dispatch(setEnv(getEnv()));
  }
  store.dispatch(getSelectedStore(market));
}

/** Stores market and language, and restarts the app with them. */
export async function enterMarket(
  market: MarketListItem,
  config: MarketConfig,
  { language = i18n.locale, isFirst = false } = {},
) {
  const code = market.code as MarketCode;
  // First, because it can fail: then nothing has changed.
  await storage.setAll({
    selectedcode: code,
    language,
    language_information: JSON.stringify(market),
    ...(config.bagVideoCount !== undefined && { bagVideoCount: `${config.bagVideoCount}` }),
    ...(isFirst && { firstTime: 'true', currencykey: 'currency received' }),
  });
  chooseMarket(code);
  if (isGuestUser()) store.dispatch(clearCustomerData());
  store.dispatch(addMarketSpecificConfig(false, { [code]: config }));
  store.dispatch(initPostpayConfig());
  i18n.locale = language;
  relaunch('market');
}
