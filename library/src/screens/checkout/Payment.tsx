import { useEffect } from 'react';
import { KorTitleText } from '../../components/headers/KorTitleText';
import { Payments } from '../../components/payments/Payments';
import { usePaymentOptions } from '../../components/payments/usePaymentOptions';
import { methodOfCode, type OfferedMethod } from '../../domain/payments/methods';
import { t } from '../../i18n';
import { reportPaymentChosen } from '../../services/checkout/reports';
import { forgetCards } from '../../services/payments/cardInHand';
import { getCartTotal } from '../../state/basket';
import { paymentChosen } from '../../state/checkoutPage';
import { useAppDispatch, useAppSelector } from '../../state/hooks';
import { styles } from './styles';

interface Props {
  /** What the shop takes for this cart; nothing before it knows where the order goes. */
  offered: OfferedMethod[];
  chosen?: string;
}

/** How the order is paid. */
export function Payment({ offered, chosen }: Props) {
  const dispatch = useAppDispatch();
  const totals = useAppSelector(getCartTotal);
  const total = totals?.base_grand_total ?? 0;
  const surcharge = totals?.total_segments.find(({ code }) => code === 'surcharge')?.value;
  const options = usePaymentOptions(offered, total, true);
  useEffect(() => forgetCards, []);
  if (!options?.length) return null;
  return (
    <>
      <KorTitleText label={t('payment_method')} testID="payment_method" style={styles.title} />
      <Payments
        active
        options={options}
        selected={methodOfCode(chosen)?.type}
        total={total}
        surcharge={surcharge}
        onPaymentSelected={({ code }) => {
          dispatch(paymentChosen(code));
          reportPaymentChosen(code);
        }}
      />
    </>
  );
}
