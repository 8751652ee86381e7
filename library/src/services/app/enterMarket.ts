import { marketConfigs, type MarketCode, type MarketConfig, type MarketListItem } from '../../domain/markets';
import { json } from '../../domain/read';
import { i18n } from '../../i18n';
import { remoteConfig } from '../../platform/sdk/remoteConfig';
import { storage } from '../../platform/storage';
import { clearCustomerData } from '../../state/account';
import { addMarketSpecificConfig } from '../../state/app';
import { isGuestUser } from '../../state/login';
import { initPostpayConfig } from '../../state/payments/payLater';
import { getSelectedMarket } from '../../state/selection';
import { store } from '../../state/store';
import { chooseMarket } from './chooseMarket';
import { relaunch } from './relaunch';
import { FETCH_AGAIN_AFTER } from './remoteConfiguration';

/** The configuration of a market that is not yet selected. If the cached one lacks the market, it is requested anew. */
export async function fetchMarket(code: MarketCode) {
  for (const minimumFetchIntervalMillis of [FETCH_AGAIN_AFTER, 0]) {
    remoteConfig.setSettings({ minimumFetchIntervalMillis });
    await remoteConfig.fetchAndActivate();
    const answer = remoteConfig.getValue(`marlin_marketconfig_${code}`).asString();
    const market = json(marketConfigs)(answer)?.[code];
    if (market) return market;
  }
  throw new Error(`The remote configuration lacks the market ${code}`);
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
  const isOther = code !== getSelectedMarket();
  chooseMarket(code);
  // The details that a guest has typed, such as an address, belong to the market. They stay when only the language changes.
  if (isOther && isGuestUser()) store.dispatch(clearCustomerData());
  store.dispatch(addMarketSpecificConfig(false, { [code]: config }));
  store.dispatch(initPostpayConfig());
  i18n.locale = language;
  relaunch('market');
}
