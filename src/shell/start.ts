import { events } from 'brisalde/events';
import { i18n, type Language } from 'brisalde/i18n';
import { isBoldText, onBoldText } from 'brisalde/platform/accessibility';
import { IS_IOS } from 'brisalde/platform/device';
import { report } from 'brisalde/platform/failures';
import { storage } from 'brisalde/platform/storage';
import { loadHomePage } from 'brisalde/services/homePage';
import { askToSignInAgain } from 'brisalde/services/session';
import { addGoogleServiceKey, setExponeaKeys, updateBoldModeStatus, AppReducer } from 'brisalde/state/app';
import { setEnv, restored, store } from 'brisalde/state/store';
import { restoreState } from 'brisalde/state/persistence';
import { fetchSaveLanguage } from 'brisalde/state/selection';
import { startFirstWorkflows, startOtherWorkflows } from 'brisalde/workflows';
import { applyBrand } from '../brand';
import { fontsLoaded } from '../brand/fonts';
import { json_config, passphrase } from '../config';
import { firstDrawn } from '../navigation/ScreenFrame';
import { firstScreen } from './firstScreen';
import { loadRemoteConfiguration } from './remoteConfiguration';
import { startMarketServices, startServices } from './services';
import { followRemoteTexts, loadTexts } from './texts';

/** Only the first start chooses the environment: later ones keep it, or what the environment switch chose. */
async function setEnvironment() {
  const { env } = json_config.env_switch;
  if ((await storage.get('environmentSet')) !== 'true') {
    await storage.set('environmentSet', 'true');
    store.dispatch(setEnv(env));
  } else if (!AppReducer().ENV) {
    // The stored slice was lost. Setting the environment anew would also empty the bag and sign out.
    store.dispatch(restored({ AppReducer: { ...AppReducer(), ENV: env } }));
  }
}

async function restoreMarket() {
  const market = await storage.get('language_information');
  if (market) store.dispatch(fetchSaveLanguage({ ...JSON.parse(market), language: i18n.locale }));
}

async function followBoldText() {
  const follow = (isBold: boolean) => store.dispatch(updateBoldModeStatus(isBold));
  onBoldText(follow);
  if ((await isBoldText()) !== AppReducer().isBold) follow(await isBoldText());
}

/**
 * From the first line of code to the first screen. What was stored comes back before anything reads or
 * changes it; the remote configuration arrives beside the first screen.
 */
export async function start() {
  applyBrand();
  startFirstWorkflows();
  followRemoteTexts();
  i18n.locale = ((await storage.get('language')) ?? 'en') as Language;
  const texts = loadTexts(i18n.locale);
  await restoreState(passphrase);
  events.on('unauthorized', askToSignInAgain);
  await setEnvironment();
  await restoreMarket();
  startServices();
  const first = await firstScreen();
  // It has waits of its own: meanwhile the app is drawn, and a new shopper reads the slides.
  if (first !== 'SelectionPage') loadHomePage();

  const { projectToken, authorizationToken } = json_config.exponea;
  store.dispatch(setExponeaKeys({ projectToken, authToken: authorizationToken }));
  store.dispatch(addGoogleServiceKey(json_config));
  void loadRemoteConfiguration().then(startMarketServices);
  if (IS_IOS) void followBoldText();
  void firstDrawn.then(() => loadTexts(i18n.locale === 'en' ? 'ar' : 'en'));
  firstDrawn.then(startOtherWorkflows).catch(report);
  await Promise.all([texts, fontsLoaded]);
  return first;
}
