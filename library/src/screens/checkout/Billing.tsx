import { KorTitleText } from '../../components/headers/KorTitleText';
import { KorDeliveryInfo } from '../../components/orders/KorDeliveryInfo';
import { KorBillingAddressConfirm } from './KorBillingAddressConfirm';
import { fullNameOf } from '../../domain/account/customer';
import { isSameAddress } from '../../domain/checkout/addresses';
import type { CheckoutDraft } from '../../domain/checkout/steps';
import { t } from '../../i18n';
import { useNavigation } from '../../navigation';
import { billingAnswered } from '../../state/checkout';
import { useAppDispatch, useAppSelector } from '../../state/hooks';
import { isGuestUser } from '../../state/login';
import { AddRow } from './AddRow';
import { styles } from './styles';

/** The billing address. An order that is collected always needs one of its own. */
export function Billing({ delivery, store, billing }: CheckoutDraft) {
  const { navigate } = useNavigation();
  const dispatch = useAppDispatch();
  const isGuest = useAppSelector(isGuestUser);
  const isThere = !store && !!billing && !!delivery && isSameAddress(billing, delivery);
  const purpose = { isFromCheckout: true, isChangeBillingAddress: true, addBillingAddress: isGuest };
  const edit = () => navigate('AddAddress', { ...purpose, address: { address: billing } });
  return (
    <>
      <KorTitleText label={t('billing_address')} testID="billing_address" style={styles.title} />
      {!store && (
        <KorBillingAddressConfirm
          isEnabled={isThere}
          onAnswer={(answer) => dispatch(billingAnswered(answer))}
        />
      )}
      {!billing && (
        <AddRow
          text={store ? 'add_billing_address' : 'add_you_adress'}
          onPress={() => navigate('AddAddress', purpose)}
        />
      )}
      {billing && !isThere && (
        <KorDeliveryInfo
          name={fullNameOf(billing)}
          address={billing}
          onChange={isGuest ? edit : () => navigate('ChangeAddress', { isChangeBillingAddress: true })}
        />
      )}
    </>
  );
}
