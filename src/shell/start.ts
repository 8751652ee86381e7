import { MARKET_CODES } from 'brisalde/domain/markets';
import { json, oneOf } from 'brisalde/domain/read';
import { events } from 'brisalde/events';
import { i18n } from 'brisalde/i18n';
import { isBoldText, onBoldText } from 'brisalde/platform/accessibility';
import { IS_IOS } from 'brisalde/platform/device';
import { setLanguageOfSystem } from 'brisalde/platform/direction';
import { orElse, report } from 'brisalde/platform/failures';
import { onRetry } from 'brisalde/platform/retry';
import { rootLayer } from 'brisalde/platform/rootLayer';
import { onOtherTab, storage } from 'brisalde/platform/storage';
import { chooseMarket } from 'brisalde/services/app/chooseMarket';
import { firstScreen } from 'brisalde/services/app/firstScreen';
import { restartWithoutHomePage } from 'brisalde/services/app/relaunch';
import { loadRemoteConfiguration } from 'brisalde/services/app/remoteConfiguration';
import { followRemoteTexts, loadTexts } from 'brisalde/services/app/texts';
import { resumeOrder } from 'brisalde/services/checkout/resumeAtStart';
import { loadHomePage } from 'brisalde/services/home';
import { askToSignInAgain } from 'brisalde/services/login/session';
import {
  addGoogleServiceKey,
  getEnv,
  setExponeaKeys,
  updateBoldModeStatus,
  AppReducer,
} from 'brisalde/state/app';
import { getHomeBlocks, isHomeAwaited } from 'brisalde/state/home';
import { setEnv } from 'brisalde/state/session';
import { restored, store, until } from 'brisalde/state/store';
import { restoreState } from 'brisalde/state/persistence';
import { fetchSaveLanguage, getSelectedMarket, selectedMarket } from 'brisalde/state/selection';
import { startFirstWorkflows, startOtherWorkflows } from 'brisalde/workflows';
import { createElement } from 'react';
import { applyBrand } from '../brand';
import { fontsLoaded } from '../brand/fonts';
import { hasBrand } from '../brand/hasBrand';
import { json_config, passphrase } from '../config';
import { firstDrawn } from '../navigation/firstDrawn';
import { receiveDeferredLink, receiveLinks } from './links';
import { startMarketServices, startServices } from './services';

/** Sets the environment at the first start, and returns whether this is the first. Later starts keep the environment. */
async function setEnvironment() {
  const { env } = json_config.env_switch;
  if (getEnv()) return false;
  if ((await storage.get('environmentSet')) === 'true') {
    // The stored slice was lost. `setEnv` would also delete the cart and the session.
    store.dispatch(restored({ AppReducer: { ...AppReducer(), ENV: env } }));
    return false;
  }
  store.dispatch(setEnv(env));
  await storage.set('environmentSet', 'true').catch(report);
  return true;
}

/** Restores the chosen market. The unencrypted entries take precedence over the stored slice, which may be lost or older. */
async function restoreMarket() {
  const [code, market] = await Promise.all([
    storage.get('selectedcode').then(oneOf(...MARKET_CODES)),
    storage.get('language_information').then(json(selectedMarket)),
  ]);
  if (code && code !== getSelectedMarket()) chooseMarket(code);
  if (market) store.dispatch(fetchSaveLanguage({ ...market, language: i18n.locale }));
}

/** Restarts when another browser tab has changed market or language. */
const followOtherTabs = () =>
  onOtherTab((entry) => {
    if (entry === 'selectedcode' || entry === 'language') restartWithoutHomePage();
  });

async function followBoldText() {
  const follow = (isBold: boolean) => store.dispatch(updateBoldModeStatus(isBold));
  onBoldText(follow);
  if ((await isBoldText()) !== AppReducer().isBold) follow(await isBoldText());
}

/** Draws the payment pages, which lie above all screens. */
async function showPaymentFrames() {
  const { PaymentFrames } = await import('brisalde/screens/payments/PaymentFrames');
  rootLayer.set(createElement(PaymentFrames));
}

/** Continues an interrupted order or payment. If a script for this fails to load, this is tried again. */
async function resumeWhatWasInterrupted() {
  try {
    await startOtherWorkflows();
    await resumeOrder(showPaymentFrames);
  } catch (failure) {
    onRetry(() => void resumeWhatWasInterrupted());
    report(failure);
  }
}

/** An app in Arabic needs the English texts, too, because orders are reported in English. */
async function loadEnglishTexts() {
  await until(() => !isHomeAwaited());
  await loadTexts('en');
}

async function begin() {
  await applyBrand();
  startFirstWorkflows();
  if (hasBrand) followRemoteTexts();
  i18n.locale = oneOf('en', 'ar')(await storage.get('language')) ?? 'en';
  setLanguageOfSystem(i18n.locale);
  const texts = loadTexts(i18n.locale);
  await restoreState(passphrase);
  events.on('unauthorized', askToSignInAgain);
  const isNew = await setEnvironment();
  await restoreMarket();
  followOtherTabs();
  startServices();
  receiveLinks();
  receiveDeferredLink(isNew).catch(orElse(undefined));
  const first = await firstScreen();
  // The home page is requested early, so that it loads while the app is rendered. If the device has stored one, that one is
  // shown first, and the new one is requested later.
  if (first !== 'SelectionPage' && !getHomeBlocks().length) loadHomePage();

  const { projectToken, authorizationToken, address } = json_config.exponea;
  store.dispatch(setExponeaKeys({ projectToken, authToken: authorizationToken, address }));
  store.dispatch(addGoogleServiceKey(json_config));
  void loadRemoteConfiguration().then(startMarketServices);
  if (IS_IOS) void followBoldText();
  if (i18n.locale === 'ar') void firstDrawn.then(loadEnglishTexts);
  void firstDrawn.then(resumeWhatWasInterrupted);
  await Promise.all([texts, fontsLoaded]);
  return first;
}

let started: ReturnType<typeof begin> | undefined;

/**
 * Starts the app, and resolves to the name of its first screen. The stored state is restored before the first screen is
 * chosen. The remote configuration loads while the first screen is shown.
 */
export const start = () => (started ??= begin());
