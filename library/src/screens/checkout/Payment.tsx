import { View } from 'react-native';
import { KorCheckBox } from '../../components/forms/KorCheckBox';
import { KorTitleText } from '../../components/headers/KorTitleText';
import { paymentOptions, type OfferedMethod } from '../../domain/payments/methods';
import { t } from '../../i18n';
import { paymentChosen } from '../../state/checkoutPage';
import { useAppDispatch, useAppSelector } from '../../state/hooks';
import { getSelectedCountry } from '../../state/selection';
import { styles } from './styles';

interface Props {
  /** What the shop takes for this cart; nothing before it knows where the order goes. */
  offered: OfferedMethod[];
  chosen?: string;
}

/** How the order is paid. */
export function Payment({ offered, chosen }: Props) {
  const dispatch = useAppDispatch();
  const market = useAppSelector(getSelectedCountry);
  const options = paymentOptions(offered, { market, isHomeDelivery: true, isIOS: false, takes: {} });
  const ready = options.filter(({ type }) => type === 'cod');
  if (!ready.length) return null;
  return (
    <>
      <KorTitleText label={t('payment_method')} testID="payment_method" style={styles.title} />
      <View role="radiogroup" style={styles.panel}>
        {ready.map(({ code, title = t('cash_on_delivery') }) => (
          <KorCheckBox
            key={code}
            isRadio
            label={title}
            checked={chosen === code}
            onPress={() => dispatch(paymentChosen(code))}
          />
        ))}
      </View>
    </>
  );
}
