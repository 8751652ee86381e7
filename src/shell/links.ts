import {
  campaignSteps,
  reportableLinkOf,
  decodeLink,
  stepsOf,
  type LinkContext,
  type LinkStep,
} from 'brisalde/domain/links/outsideLinks';
import type { MarketCode } from 'brisalde/domain/markets';
import { record, text } from 'brisalde/domain/read';
import { t } from 'brisalde/i18n';
import { appNavigation, type Moves } from 'brisalde/navigation';
import { openInAppBrowser } from 'brisalde/platform/browser';
import { showAlert } from 'brisalde/platform/dialogs';
import { report } from 'brisalde/platform/failures';
import { readLaunchLink, onLink } from 'brisalde/platform/links';
import { onMessageOpened } from 'brisalde/platform/notifications';
import { attribution } from 'brisalde/platform/sdk/attribution';
import { customerData } from 'brisalde/platform/sdk/customerData';
import { storage } from 'brisalde/platform/storage';
import { mayBagGrow } from 'brisalde/services/checkout/resumeAtStart';
import { isSignInRedirect, openWebAddress } from 'brisalde/services/links';
import { getCustomer } from 'brisalde/state/account';
import { getGatewayMarket, getMarketConfig } from 'brisalde/state/market';
import { schemes } from '../brand/links';
import { webShops } from '../config';
import { AppReducer } from 'brisalde/state/app';
import { LoginReducer } from 'brisalde/state/login';

/** The storage entry of a shared cart that opens after the restart in its market. */
const SHARED_CART = 'kvxDeeplink';
const CAMPAIGN = 'deeplinkUrlAd';
const EARLY_LINK = 'earlyLink';
const DEFERRED_LINK_WANTED = 'deferredLinkWanted';
const STORED_LINKS_DELAY = 3000;

function context(): LinkContext {
  const { isFromAppointment, isFromCheckout } = LoginReducer();
  return {
    schemes,
    webShops,
    market: getGatewayMarket(),
    remoteMarketingURL: getMarketConfig()?.remoteMarketingURL,
    isSignedIn: !!getCustomer().id,
    signsInFor: isFromAppointment ? 'appointment' : isFromCheckout ? 'checkout' : undefined,
  };
}

async function changeMarket(code: MarketCode, link: string) {
  try {
    const { enterMarket, fetchMarket } = await import('brisalde/services/app/enterMarket');
    const config = await fetchMarket(code);
    const market = AppReducer().marketList.find((each) => each.code === code);
    if (!market?.isEnabled) throw new Error(`The market ${code} is not on offer`);
    await storage.set(SHARED_CART, link);
    await enterMarket(market, config);
  } catch {
    showAlert(t('change_market'), t('something_went_wrong'), [{ text: t('ok') }]);
  }
}

/** The code for shared carts is loaded when a link to one arrives. */
const openSharedCart = (link: string) =>
  import('brisalde/services/basket/sharedCart').then(
    (module) => module.openSharedCart(link, mayBagGrow),
    () => showAlert(t('something_went_wrong')),
  );

const askToChangeMarket = (market: MarketCode, link: string) =>
  showAlert(
    t('change_market'),
    t('shopping_bag_emptied'),
    [
      { text: t('cancel'), style: 'cancel' },
      { text: t('ok'), onPress: () => void changeMarket(market, link) },
    ],
    { cancelable: false },
  );

/** Marks the pages that a link from outside the app opens. Lists with this mark close when the shopper leaves the app. */
const fromOutside = ({
  navigate,
  push,
}: Pick<Moves, 'navigate' | 'push'>): Pick<Moves, 'navigate' | 'push'> => ({
  navigate: (route, params) => navigate(route, Object.assign({ isExternalDeepLink: true }, params)),
  push: (route, params) => push(route, Object.assign({ isExternalDeepLink: true }, params)),
});

function followStep(step: LinkStep) {
  switch (step.to) {
    case 'screen':
      return fromOutside(appNavigation).navigate(step.route, step.params);
    case 'browser':
      return void openInAppBrowser(step.url);
    case 'lookUp':
      return void openWebAddress(step.path, fromOutside(appNavigation.fromHere()));
    case 'sharedCart':
      return void openSharedCart(step.link);
    case 'marketOfSharedCart':
      return askToChangeMarket(step.market, step.link);
  }
}

const open = (link: string) => stepsOf(link, context()).forEach(followStep);

async function openStored([campaign, sharedCart]: (string | null)[]) {
  if (campaign) {
    await storage.remove(CAMPAIGN);
    campaignSteps(decodeLink(campaign), context()).forEach(followStep);
  }
  if (sharedCart) {
    await storage.remove(SHARED_CART);
    await openSharedCart(sharedCart);
  }
}

/** Stores a link until the tabs are open. Before that, a new shopper chooses the market, which restarts the app. */
const storeEarlyLink = (link: string) => void storage.set(EARLY_LINK, link).catch(report);
let linkHandler: (link: string) => void = storeEarlyLink;

function receiveLink(link = '', decoded = link) {
  if (!link || isSignInRedirect(link)) return;
  const reportableLink = reportableLinkOf(link);
  if (reportableLink) attribution.appWillOpenUrl(reportableLink);
  linkHandler(decoded);
}

const pushMessage = record({ url: text });

/** Receives the link that launched the app and those that arrive while it runs, also from push messages. */
export function receiveLinks() {
  void readLaunchLink().then((link) => receiveLink(link));
  onLink((link) => receiveLink(link, decodeLink(link)));
  onMessageOpened((message) => {
    customerData.messageOpened(message);
    receiveLink(pushMessage(message)?.url);
  });
}

/**
 * Receives the link that led a new shopper to the app store. The choice of the market restarts the app, maybe before the
 * service has answered: then the next start requests the link again.
 */
export async function receiveDeferredLink(isFirstStart: boolean) {
  if (isFirstStart) await storage.set(DEFERRED_LINK_WANTED, 'true');
  else if (!(await storage.get(DEFERRED_LINK_WANTED))) return;
  receiveLink(await attribution.getDeferredLink());
  await storage.remove(DEFERRED_LINK_WANTED);
}

async function openEarly(link: string | null) {
  if (!link) return;
  await storage.remove(EARLY_LINK);
  open(link);
}

/** Opens the links that the app receives, first one that arrived before the tabs were open. */
export function followLinks() {
  linkHandler = open;
  void storage.get(EARLY_LINK).then(openEarly);
  // Read now and not after the delay, because a change of the market meanwhile stores entries for the next start.
  const stored = Promise.all([CAMPAIGN, SHARED_CART].map((key) => storage.get(key)));
  const timer = setTimeout(() => void stored.then(openStored), STORED_LINKS_DELAY);
  return () => {
    clearTimeout(timer);
    linkHandler = storeEarlyLink;
  };
}
