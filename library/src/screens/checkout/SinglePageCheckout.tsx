import { useEffect, useRef, useState, type ReactNode } from 'react';
import { View, type ScrollView } from 'react-native';
import { KorFloatingButtonBag } from './KorFloatingButtonBag';
import { Boundary } from '../../components/Boundary';
import { KorPrimaryHeader } from '../../components/headers/KorPrimaryHeader';
import { KorTitleText } from '../../components/headers/KorTitleText';
import { Loaded } from '../../components/Loaded';
import { useIsShownFor } from '../../components/useIsShownFor';
import { KorLoader } from '../../components/notices/KorLoader';
import { Notice } from '../../components/notices/Notice';
import { KorBagFlatList } from '../../components/orders/KorBagFlatList';
import { KorOrderSummary } from '../../components/orders/KorOrderSummary';
import { scrollToPart } from '../../components/scrollToPart';
import { isTooMuch } from '../../domain/basket/lines';
import { isPaidAtDoor } from '../../domain/checkout/steps';
import { balanceOf } from '../../domain/orders/bill';
import { t } from '../../i18n';
import { itemCount } from '../../i18n/itemCount';
import { useNavigation } from '../../navigation';
import { FormScrollView } from '../../platform/FormScrollView';
import { isKeyboardShown, onKeyboard } from '../../platform/keyboard';
import { invisibleStyle } from '../../platform/outOfSight';
import { completePurchase } from '../../services/checkout/order';
import { refusalText } from '../../services/checkout/refusals';
import { priceText } from '../../services/money';
import { deliveryMethodChosen } from '../../state/checkout';
import { useAppDispatch, useAppSelector } from '../../state/hooks';
import { hasOrvi } from '../../state/market';
import { ofHeight } from '../../theme/sizes';
import { Wrapper } from '../../theme/text';
import { Legal } from '../../components/notices/Legal';
import { Billing } from './Billing';
import { Collection } from './Collection';
import { Delivery } from './Delivery';
import { DeliveryMethod, useDeliveryNotes } from './DeliveryMethod';
import { KorOrviCheckoutPage } from './KorOrviCheckoutPage';
import { Payment } from './Payment';
import { styles } from './styles';
import { useCheckout, useCheckoutOrder } from './useCheckout';
import { usePaymentSettings, type PaymentSettings } from './usePaymentOptions';

/** Milliseconds after which the shopper is told why they wait. */
const LONG_WAIT_TIME = 4000;

function OrderLoader({ onBack }: { onBack: () => void }) {
  const isLong = useIsShownFor(LONG_WAIT_TIME);
  return (
    <KorLoader loading isTransparent onBack={onBack} text={isLong ? t('order_being_placed') : undefined} />
  );
}

interface BelowProps {
  /** The content above doesn't have its final height yet. */
  isAwaited: boolean;
  children: ReactNode;
}

/** The rest of the page. It is hidden until the content above has its final height, so that it doesn't move later. */
function Below({ isAwaited, children }: BelowProps) {
  const [isShown, setShown] = useState(!isAwaited);
  if (!isShown && !isAwaited) setShown(true);
  return <View style={[styles.below, !isShown && invisibleStyle]}>{children}</View>;
}

interface PageProps extends Omit<ReturnType<typeof useCheckout>, 'load'> {
  notes: ReturnType<typeof useDeliveryNotes>;
  paymentSettings: PaymentSettings;
}

function Page({ goBack, bagActions, notes, paymentSettings }: PageProps) {
  const { page, draft, lines, bill, addresses, areDeliveryMethodsAwaited, ...order } = useCheckoutOrder(
    bagActions.isBagOutdated,
  );
  const { isCollected } = page;
  const dispatch = useAppDispatch();
  const hasLoyalty = useAppSelector(hasOrvi);
  const units = lines.reduce((sum, { qty }) => sum + qty, 0);
  const place = isCollected ? 'collection_store' : 'delivery_information';
  const [isKeyboardOpen, setKeyboardOpen] = useState(false);
  const { isFocused } = useNavigation();
  // The keyboard of a payment page may stay open when the shopper leaves that page: only this page's own counts.
  useEffect(() => onKeyboard((isShown) => setKeyboardOpen(isShown && isFocused())), [isFocused]);
  const scroller = useRef<ScrollView>(null);
  /** Scrolls the page so that the keyboard doesn't cover the form in which the shopper types. */
  function uncover(form: View) {
    // Android reports nothing when a keyboard that is open already moves to another field.
    if (isKeyboardShown()) setKeyboardOpen(true);
    scrollToPart(scroller.current, form, ofHeight(9));
  }
  return (
    <>
      {(page.refusal || bagActions.hasBagFailed) && (
        <Notice
          message={refusalText(page.refusal ?? {})}
          clickText={order.isStuck ? t('try_again') : undefined}
          onPressRightText={bagActions.tryAgain}
        />
      )}
      {/* A guest who signs in on the way to the checkout gets the products of an older bag, too. */}
      {lines.some(isTooMuch) && <Notice message={t('sorry_one_or_more_basket')} />}
      <FormScrollView ref={scroller} showsVerticalScrollIndicator={false}>
        <View style={styles.page}>
          <KorTitleText label={t('delivery_method')} testID="delivery_method" style={styles.title} />
          <DeliveryMethod notes={notes} />

          <KorTitleText label={t(place)} testID={place} style={styles.title} />
          {isCollected ? (
            <Collection />
          ) : (
            <Delivery
              address={draft.delivery}
              methods={page.deliveryMethods}
              chosen={draft.deliveryMethod}
              isAwaited={areDeliveryMethodsAwaited}
              onAdd={addresses.add}
              onChange={addresses.change}
              onChooseMethod={(code) => dispatch(deliveryMethodChosen(code))}
            />
          )}
          {!addresses.isServed && <Notice message={t('error_saved_address')} />}

          <Below isAwaited={areDeliveryMethodsAwaited}>
            {hasLoyalty && (
              <Boundary>
                <KorOrviCheckoutPage />
              </Boundary>
            )}

            {/* Once the order is placed, this page stays open below the confirmation, but must keep no card details. */}
            {lines.length > 0 && (
              <Payment
                settings={paymentSettings}
                offered={page.paymentMethods}
                chosen={draft.paymentMethod}
                isHomeDelivery={!isCollected}
                onTyping={uncover}
              />
            )}
            {draft.delivery && draft.paymentMethod && !isPaidAtDoor(draft) && <Billing {...draft} />}

            <KorTitleText label={t('order_summary')} testID="order_summary" style={styles.title} />
            <View aria-busy={page.isUpdating} style={page.isUpdating && styles.old}>
              {bill && <KorOrderSummary showsPoints bill={bill} />}
            </View>
            <KorBagFlatList
              data={lines}
              onPressProduct={bagActions.openLine}
              onPressPromo={bagActions.openOffer}
            />
            <Legal isCheckout />
          </Below>
        </View>
      </FormScrollView>
      {/* Above the keyboard, the bar would leave no room for the fields of a card. */}
      {!isKeyboardOpen && (
        <KorFloatingButtonBag
          TotalLabel={`${t('order_total')} (${itemCount(units)})`}
          TotalValue={bill && priceText(balanceOf(bill))}
          text={order.button}
          isActive={order.isReady}
          onPress={() => void completePurchase()}
        />
      )}
      {order.isOrdering && <OrderLoader onBack={goBack} />}
    </>
  );
}

/** The page on which the bag becomes an order. */
export default function SinglePageCheckout() {
  const { load, ...checkout } = useCheckout();
  const notes = useDeliveryNotes();
  const paymentSettings = usePaymentSettings();
  return (
    <Wrapper>
      <KorPrimaryHeader back label={t('secure_checkout')} onPress={checkout.goBack} />
      <Loaded {...load}>
        {() => <Page {...checkout} notes={notes} paymentSettings={paymentSettings} />}
      </Loaded>
    </Wrapper>
  );
}
