import { sharedCartOf } from '../../domain/links/outsideLinks';
import { t } from '../../i18n';
import { appNavigation } from '../../navigation';
import { showAlert } from '../../platform/dialogs';
import { cartMerge } from '../../state/basket/cart';
import { GetSmartAgentCartData, type SharedCart } from '../../state/home';
import { getUserToken, isGuestUser, LoginReducer } from '../../state/login';
import { store } from '../../state/store';

const sayUsed = () =>
  showAlert('', t('kvx_link_already_used'), [
    { text: t('ok'), onPress: () => appNavigation.navigate('Discover') },
  ]);

const openBasket = () => appNavigation.navigate('Basket', { isSmartAgent: true });

/** A guest has the cart already; a signed-in shopper gets what lies in it. */
function takeOver({ cart_id }: SharedCart) {
  if (isGuestUser()) return openBasket();
  const customerId = LoginReducer().logedInUserData.id!;
  const step = { customerId, guestCartId: cart_id, token: getUserToken() };
  store.dispatch(cartMerge({ ...step, onSuccess: openBasket, onError: sayUsed }));
}

/** Opens the basket with what a store's agent put together for the shopper. */
export const openSharedCart = (link: string) =>
  store.dispatch(
    GetSmartAgentCartData({ payload: sharedCartOf(link), onSuccess: takeOver, onError: sayUsed }),
  );
