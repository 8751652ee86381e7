import { useEffect, useEffectEvent, useState } from 'react';
import type { Load } from '../../components/Loaded';
import { useLoad } from '../../components/useLoad';
import { usePlaces } from '../../components/usePlaces';
import {
  isAccepted,
  isDeliverable,
  isPlaceServed,
  nextStep,
  type CheckoutDraft,
} from '../../domain/checkout/steps';
import { methodOfCode } from '../../domain/payments/methods';
import { t } from '../../i18n';
import { useBackButton, useFocusEffect, useIsInFront, useNavigation } from '../../navigation';
import { onAppState } from '../../platform/appState';
import { IS_IOS } from '../../platform/device';
import { withTimeOut } from '../../platform/timeOut';
import { enterCheckout } from '../../services/checkout/open';
import { leaveCheckout } from '../../services/checkout/points';
import { syncIfDeliverable } from '../../services/checkout/sync';
import { getSavedAddresses } from '../../state/account';
import { getPlaces, getPlacesLoad } from '../../state/addresses';
import { getCartItems } from '../../state/basket/cart';
import { getCheckout, getDraft } from '../../state/checkout';
import { useAppSelector } from '../../state/hooks';
import { isGuestUser } from '../../state/login';
import { getMarketConfig } from '../../state/market';
import { getCards, isCardReady } from '../../state/payments/cards';
import { until } from '../../state/store';
import { useBill } from './useBill';
import { useCheckoutReload } from './useCheckoutReload';
import { useReports } from './useReports';

const isSameJson = (one: unknown, other: unknown) => JSON.stringify(one) === JSON.stringify(other);

/** Whether the shop delivers to the address, and functions that open the pages to change it. */
function useAddresses(draft: CheckoutDraft) {
  const { navigate } = useNavigation();
  const isGuest = useAppSelector(isGuestUser);
  const book = useAppSelector(getSavedAddresses);
  const { delivery } = draft;
  const market = useAppSelector(getMarketConfig);
  const isServed = isPlaceServed(draft, market);
  return {
    isServed,
    add: () => navigate('AddAddress', { isFromCheckout: true, isFromEditAddress: true }),
    change() {
      const isHere = delivery?.country_id === market?.code.alpha2;
      const needsCorrectionOnly = book.length === 1 && isHere && !isServed;
      if (!isGuest && !needsCorrectionOnly) return navigate('ChangeAddress');
      navigate('AddAddress', {
        address: { address: delivery },
        id: delivery?.id,
        isChangeShippingAddress: true,
        isFromCheckout: true,
      });
    },
  };
}

/**
 * Loads what the page needs. A guest's address is built from the places of the market, so guests wait until these have
 * loaded or failed. Customers go on without them after five seconds.
 */
function useOpening(): Load<true> {
  const isGuest = useAppSelector(isGuestUser);
  const places = usePlaces();
  const waiting = useLoad(() =>
    withTimeOut(until(() => !!getPlaces() || !!getPlacesLoad()?.hasFailed)).then(() => true),
  );
  const opening = useLoad(enterCheckout);
  const arePlacesAwaited = places.isLoading && (isGuest || waiting.isLoading);
  const lacksPlaces = places.hasFailed && isGuest;
  return {
    content: (!!opening.content && !arePlacesAwaited && !lacksPlaces) || undefined,
    isLoading: opening.isLoading || arePlacesAwaited,
    hasFailed: opening.hasFailed || lacksPlaces,
    load() {
      if (opening.hasFailed) opening.load();
      if (places.content) return;
      places.load();
      waiting.load();
    },
  };
}

/**
 * Loads the page. The order changes often during the load, so this hook doesn't read it: `useCheckoutOrder` does, once
 * the page is shown.
 */
export function useCheckout() {
  const navigation = useNavigation();
  const load = useOpening();
  const isGuest = useAppSelector(isGuestUser);
  useReports(load.isLoading);
  /** Returns to the first page of the tab. Guests return to the sign-in page, from which they have come. */
  const goBack = () => (isGuest ? navigation.goBack() : navigation.popToTop());
  useBackButton(goBack);
  useEffect(() => leaveCheckout, []);
  return { load, goBack, bagActions: useCheckoutReload(load) };
}

/** Closes the page when the bag is empty. */
function useCloseWhenEmpty(isEmpty: boolean) {
  const navigation = useNavigation();
  const leave = () => (isEmpty ? navigation.popToTop() : undefined);
  useFocusEffect(leave);
  const leaveNow = useEffectEvent(() => {
    if (navigation.isFocused()) leave();
  });
  useEffect(() => leaveNow(), [isEmpty]);
}

/**
 * Whether the page is in front, and not covered by an iPhone's payment sheet. On Android a loader that is hidden and shown
 * again would lie above an alert that was open before.
 */
function useIsPageVisible() {
  const isInFront = useIsInFront();
  const [isCovered, setCovered] = useState(false);
  useEffect(() => (IS_IOS ? onAppState((state) => setCovered(state === 'background')) : undefined), []);
  return isInFront && !isCovered;
}

/** The order that the page shows once it has loaded. */
export function useCheckoutOrder(isBagOutdated: boolean) {
  const draft = useAppSelector(getDraft, isSameJson);
  const page = useAppSelector(getCheckout);
  const lines = useAppSelector(getCartItems);
  const market = useAppSelector(getMarketConfig);
  const addresses = useAddresses(draft);

  const canDeliver = isDeliverable(draft, lines, page.isCollected, market);
  const navigation = useNavigation();
  useEffect(() => {
    // The page where the shopper has changed the address may still be in front.
    if (getCheckout().isReady) void syncIfDeliverable(navigation);
  }, [canDeliver, draft, navigation]);

  const cards = useAppSelector(getCards);
  const method = methodOfCode(draft.paymentMethod);

  useCloseWhenEmpty(!lines.length);
  const isVisible = useIsPageVisible();

  return {
    page,
    draft,
    lines,
    bill: useBill(draft),
    addresses,
    /** The delivery methods for the address are loading, and none are known yet. */
    areDeliveryMethodsAwaited:
      canDeliver && !!draft.delivery && !draft.store && !page.deliveryMethods.length && !page.refusal,
    isReady:
      canDeliver &&
      isCardReady(cards, method?.type) &&
      !isBagOutdated &&
      !page.isUpdating &&
      !page.isOrdering &&
      !page.isChangingPoints &&
      isAccepted(draft, page.done),
    button: t(method?.button ?? 'complete_purchase'),
    /** Whether to show the loader. It is hidden while a payment page or the phone's payment sheet is in front. */
    isOrdering: page.isOrdering && isVisible,
    /** A step has failed and has to be repeated. */
    isStuck: !page.isUpdating && !page.isOrdering && (isBagOutdated || !!nextStep(draft, page.done)),
  };
}
