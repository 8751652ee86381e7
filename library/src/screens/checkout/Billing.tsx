import { KorTitleText } from '../../components/headers/KorTitleText';
import { KorDeliveryInfo } from '../../components/orders/KorDeliveryInfo';
import { KorBillingAddressConfirm } from './KorBillingAddressConfirm';
import { fullNameOf } from '../../domain/account/customer';
import { isSameAddress } from '../../domain/checkout/addresses';
import type { CheckoutDraft } from '../../domain/checkout/steps';
import { t } from '../../i18n';
import { useNavigation } from '../../navigation';
import { getSavedAddresses } from '../../state/account';
import { billingAnswered, getCheckout } from '../../state/checkout';
import { useAppDispatch, useAppSelector } from '../../state/hooks';
import { isGuestUser } from '../../state/login';
import { AddRow } from './AddRow';
import { styles } from './styles';

/** The billing address. Collected orders always need a separate address: their delivery address is the store's. */
export function Billing({ delivery, store, billing }: CheckoutDraft) {
  const { navigate } = useNavigation();
  const dispatch = useAppDispatch();
  const isGuest = useAppSelector(isGuestUser);
  const { isBilledToDeliveryAddress } = useAppSelector(getCheckout);
  const hasOthers = useAppSelector(getSavedAddresses).some(({ id }) => id !== delivery?.id);
  const purpose = { isFromCheckout: true, isChangeBillingAddress: true, addBillingAddress: isGuest };
  const choose = () => navigate('ChangeAddress', { isChangeBillingAddress: true });
  return (
    <>
      <KorTitleText label={t('billing_address')} testID="billing_address" style={styles.title} />
      {!store && (
        <KorBillingAddressConfirm
          isEnabled={
            isBilledToDeliveryAddress ?? (!!billing && !!delivery && isSameAddress(billing, delivery))
          }
          onAnswer={(answer) => dispatch(billingAnswered(answer))}
        />
      )}
      {!billing && (
        <AddRow
          text={store ? 'add_billing_address' : 'add_you_adress'}
          onPress={hasOthers ? choose : () => navigate('AddAddress', { ...purpose, isFromEditAddress: true })}
        />
      )}
      {billing && billing !== delivery && (
        <KorDeliveryInfo
          name={fullNameOf(billing)}
          address={billing}
          onChange={
            isGuest ? () => navigate('AddAddress', { ...purpose, address: { address: billing } }) : choose
          }
        />
      )}
    </>
  );
}
