import closeIcon from '../../../assets/images/close/close.png';
import { useAction } from '../../components/useAction';
import type { CustomerAddress } from '../../domain/account/customer';
import { t } from '../../i18n';
import { useNavigation, useParams } from '../../navigation';
import { showAlert } from '../../platform/dialogs';
import { makeDefault } from '../../services/addresses/book';
import { usePageTrace } from '../../services/analytics/pageTrace';
import { ScreenNames, useMonitoringView } from '../../services/analytics/screenNames';
import { SavedAddresses } from './SavedAddresses';

/** Chooses the delivery or billing address of the order from the saved addresses. */
export default function ChangeAddress() {
  useMonitoringView(ScreenNames.ChangeAddressPage);
  usePageTrace('EditAddressPage', true);
  const navigation = useNavigation();
  const { isChangeBillingAddress = false } = useParams<'ChangeAddress'>();
  const { isRunning, run } = useAction(showAlert);

  const openForm = (params: object) =>
    navigation.navigate('AddAddress', { ...params, fromChangeAddress: true, isChangeBillingAddress });

  const choose = ({ id = 0 }: CustomerAddress) =>
    run(async () => {
      await makeDefault(id, isChangeBillingAddress ? 'checkout-billing' : 'checkout-shipping');
      navigation.goBack();
    });

  return (
    <SavedAddresses
      title={t('change_address')}
      image={closeIcon}
      isWaiting={isRunning}
      mark={isChangeBillingAddress ? 'default_billing' : 'default_shipping'}
      choice="preferred_address"
      onAdd={() => openForm({})}
      onEdit={(address) => openForm({ isEditAddress: true, id: address.id, address: { address } })}
      onChoose={(address) => void choose(address)}
    />
  );
}
