import { useAction } from '../../components/useAction';
import { useTemporary } from '../../components/useTemporary';
import type { CustomerAddress } from '../../domain/account/customer';
import type { AddressReferral } from '../../domain/addresses/book';
import { t } from '../../i18n';
import { useNavigation } from '../../navigation';
import { showAlert } from '../../platform/dialogs';
import { deleteAddress, makeDefault } from '../../services/addresses/book';
import { ScreenNames, useScreenReport } from '../../services/analytics/screenNames';
import { SavedAddresses } from './SavedAddresses';

const DONE = {
  add: 'address_added_successfully',
  edit: 'address_updated_successfully',
  delete: 'address_del_success',
} as const;

/** Milliseconds for which the page shows what was done. */
const NOTICE_DURATION = 4000;

function useAddressBook() {
  const navigation = useNavigation();
  const { isRunning: isBusy, run } = useAction();
  const [done, setDone] = useTemporary<keyof typeof DONE>(NOTICE_DURATION);

  const change = (act: () => Promise<unknown>, what?: keyof typeof DONE) =>
    run(async () => {
      await act();
      if (what) setDone(what);
    });

  const openForm = (params: object) =>
    navigation.navigate('AddAddress', {
      ...params,
      fromAddressBook: true,
      onGoBack: (action: AddressReferral['action']) => setDone(action),
    });

  return {
    isBusy,
    done,
    add: () => openForm({}),
    edit: (address: CustomerAddress) =>
      openForm({ isEditAddress: true, id: address.id, address: { address } }),
    choose: ({ id = 0 }: CustomerAddress) => void change(() => makeDefault(id, 'my-account')),
    remove: (address: CustomerAddress) =>
      showAlert(
        t('delete_address_alert_title'),
        t('delete_address_confirm'),
        [
          {
            text: t('delete_this_address'),
            onPress: () => void change(() => deleteAddress(address), 'delete'),
          },
          { text: t('take_me_back'), style: 'cancel' },
        ],
        { cancelable: false },
      ),
  };
}

export default function AddressBook() {
  useScreenReport(ScreenNames.AddressBookPage);
  const { isBusy, done, add, edit, choose, remove } = useAddressBook();
  return (
    <SavedAddresses
      title={t('address_book')}
      notice={done && { message: t(DONE[done]), isvalid: true }}
      isWaiting={isBusy}
      mark="default_shipping"
      choice="primary_address"
      onAdd={add}
      onEdit={edit}
      onChoose={choose}
      onDelete={remove}
    />
  );
}
