import { useEffect } from 'react';
import { View } from 'react-native';
import { KorTitleText } from '../../components/headers/KorTitleText';
import { KorLoader } from '../../components/notices/KorLoader';
import { Payments } from './Payments';
import { usePaymentOptions, type PaymentSettings } from './usePaymentOptions';
import { splitTotal } from '../../domain/basket/totals';
import { methodOfCode, type OfferedMethod } from '../../domain/payments/methods';
import { t } from '../../i18n';
import { reportPaymentChosen } from '../../services/checkout/reports';
import { forgetCards } from '../../services/payments/typedCard';
import { getAppliedOffers, getCartTotal } from '../../state/basket/cart';
import { paymentMethodChosen } from '../../state/checkout';
import { useAppDispatch, useAppSelector } from '../../state/hooks';
import { views } from '../../views';
import { styles } from './styles';

interface Props {
  settings: PaymentSettings;
  /** The methods that the shop offers; empty until it has accepted an address. Those of the last visit are kept. */
  offered: OfferedMethod[];
  chosen?: string;
  isHomeDelivery: boolean;
  onTyping: (form: View) => void;
}

/** The choice of the payment method. */
export function Payment({ settings, offered, chosen, isHomeDelivery, onTyping }: Props) {
  const dispatch = useAppDispatch();
  const totals = useAppSelector(getCartTotal);
  const { byPoints, balance } = totals ? splitTotal(totals) : { byPoints: 0, balance: 0 };
  const surcharge = useAppSelector(getAppliedOffers)?.extension_attributes?.surcharge?.amount;
  const {
    options,
    postpayParts,
    isActive = false,
  } = usePaymentOptions(settings, offered, balance, isHomeDelivery) ?? {};
  useEffect(() => forgetCards, []);

  const selected = methodOfCode(chosen)?.type;
  const isCoveredByPoints = selected === 'orvi_payment';
  const isGone =
    isActive && !!chosen && !isCoveredByPoints && !options?.some(({ type }) => type === selected);
  useEffect(() => {
    if (isGone) dispatch(paymentMethodChosen(undefined));
  }, [dispatch, isGone]);

  if (options?.length === 0) return null;
  const List = views.Payments ?? Payments;
  return (
    <>
      <KorTitleText label={t('payment_method')} testID="payment_method" style={styles.title} />
      {options ? (
        <List
          active={isActive && !isCoveredByPoints}
          isOrviRedeem={byPoints > 0}
          options={options}
          selected={selected}
          total={balance}
          surcharge={surcharge}
          postpayParts={postpayParts}
          onTyping={onTyping}
          onPaymentSelected={({ code }) => {
            dispatch(paymentMethodChosen(code));
            reportPaymentChosen(code);
          }}
        />
      ) : (
        <View style={styles.awaited}>
          <KorLoader loading />
        </View>
      )}
    </>
  );
}
