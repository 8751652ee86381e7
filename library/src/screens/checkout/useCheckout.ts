import { useEffect, useEffectEvent, useState } from 'react';
import { useLoad } from '../../components/useLoad';
import { usePlaces } from '../../components/usePlaces';
import { isServed } from '../../domain/checkout/addresses';
import { billOfCart } from '../../domain/checkout/bill';
import { canAllGo } from '../../domain/checkout/shipping';
import { isAgreed, nextStep } from '../../domain/checkout/steps';
import { methodOfCode } from '../../domain/payments/methods';
import { t } from '../../i18n';
import { useFocus, useNavigation } from '../../navigation';
import { openCheckout } from '../../services/checkout/open';
import { completePurchase } from '../../services/checkout/order';
import { settle } from '../../services/checkout/settle';
import { getSavedAddresses } from '../../state/account';
import { getCartItems, getCartTotal } from '../../state/basket';
import { getCheckout, getDraft, refused } from '../../state/checkoutPage';
import { useAppDispatch, useAppSelector } from '../../state/hooks';
import { isGuestUser } from '../../state/login';
import { getMarketConfig } from '../../state/market';
import { getCards, isCardReady } from '../../state/payments';

const saysSame = (one: unknown, other: unknown) => JSON.stringify(one) === JSON.stringify(other);

/** The address and what leads to another one. */
function useAddresses() {
  const { navigate } = useNavigation();
  const isGuest = useAppSelector(isGuestUser);
  const book = useAppSelector(getSavedAddresses);
  const { delivery, store } = useAppSelector(getDraft, saysSame);
  const market = useAppSelector(getMarketConfig);
  const isReached = !delivery || !!store || !market || isServed(delivery, market);
  return {
    isReached,
    add: () => navigate('AddAddress', { isFromCheckout: true, isFromEditAddress: true }),
    change() {
      const isOnlyToMend = book.length === 1 && !isReached;
      if (!isGuest && !isOnlyToMend) return navigate('ChangeAddress', { isFromCheckout: true });
      navigate('AddAddress', {
        address: { address: delivery },
        id: delivery?.id,
        isChangeShippingAddress: true,
        isFromCheckout: true,
      });
    },
  };
}

export function useCheckout() {
  const navigation = useNavigation();
  const dispatch = useAppDispatch();
  const places = usePlaces();
  const opening = useLoad(openCheckout);
  const draft = useAppSelector(getDraft, saysSame);
  const page = useAppSelector(getCheckout);
  const lines = useAppSelector(getCartItems);
  const totals = useAppSelector(getCartTotal);
  const isGuest = useAppSelector(isGuestUser);
  const addresses = useAddresses();

  const isOpen = !!opening.content && !!places.content;
  const mayGo =
    canAllGo(lines, page.isCollected ? 'click_and_collect' : 'home_delivery') && addresses.isReached;
  useEffect(() => {
    if (!isOpen || !mayGo || !draft.delivery) return;
    dispatch(refused());
    void settle();
  }, [dispatch, isOpen, mayGo, draft]);

  // Until the shop has heard of the store, its totals hold what it costs to bring the order.
  const isOfHome = page.isCollected && !page.done.delivery;

  // An order has taken all with it, or there was nothing.
  const cards = useAppSelector(getCards);
  const method = methodOfCode(draft.payment);

  const isEmpty = isOpen && !lines.length;
  const leave = () => (isEmpty && !page.refusal ? navigation.popToTop() : undefined);
  const [isInFront, setInFront] = useState(true);
  useFocus(() => {
    setInFront(true);
    leave();
    return () => setInFront(false);
  });
  const leaveNow = useEffectEvent(() => {
    if (navigation.isFocused()) leave();
  });
  useEffect(() => leaveNow(), [isEmpty]);

  return {
    load: {
      content: isOpen ? page : undefined,
      isLoading: opening.isLoading || places.isLoading,
      hasFailed: opening.hasFailed || places.hasFailed,
      load() {
        if (opening.hasFailed) opening.load();
        if (places.hasFailed) places.load();
      },
    },
    draft,
    lines,
    bill: totals && billOfCart(totals, isOfHome ? {} : draft),
    isCollected: page.isCollected,
    addresses,
    isReady:
      mayGo &&
      isCardReady(cards, method?.type) &&
      !page.isAsking &&
      !page.isOrdering &&
      isAgreed(draft, page.done),
    /** What the button says. */
    button: t(method?.button ?? 'complete_purchase'),
    /** While the shopper pays elsewhere, the page there shows how it goes. */
    isOrdering: page.isOrdering && isInFront,
    /** The shop has yet to accept something, and nobody asks it. */
    isStuck: !page.isAsking && !page.isOrdering && !!nextStep(draft, page.done),
    tryAgain() {
      dispatch(refused());
      void settle();
    },
    complete: () => void completePurchase(),
    /** A guest has come from the sign-in page, which stays open below. */
    goBack: () => (isGuest ? navigation.goBack() : navigation.popToTop()),
  };
}
