import { DELETE_ADDRESS } from '../../api/addresses';
import { call, statusOf } from '../../api/call';
import { HttpFailure } from '../../api/http';
import type { CustomerAddress } from '../../domain/account/customer';
import { withAddress, withDefault, type AddressReferral } from '../../domain/addresses/book';
import { loadUserInfo, MyAccountReducer } from '../../state/account';
import { getUserToken } from '../../state/login';
import { store } from '../../state/store';
import { fetchUserInfo, updateUserInfo } from '../account';

/** Puts an address that the shopper has filled in into the address book. */
export const saveAddress = (address: CustomerAddress, referral: AddressReferral, id?: number) =>
  updateUserInfo((customer) => ({
    ...customer,
    addresses: withAddress(
      customer.addresses,
      { ...address, email: address.email || customer.email, customer_id: customer.id },
      referral,
      id,
    ),
  }));

/** Makes a saved address the default one. */
export const makeDefault = (id: number, referer: AddressReferral['referer']) =>
  updateUserInfo((customer) => {
    const addresses = withDefault(customer.addresses, id, referer);
    if (!addresses) throw new HttpFailure('The address has been deleted');
    return { ...customer, addresses };
  });

/** Bills that went to a deleted address go where orders go. */
export async function deleteAddress({ id = 0, default_billing: gotBills }: CustomerAddress) {
  await call(DELETE_ADDRESS(id), { method: 'DELETE', token: getUserToken() }).catch((failure) => {
    if (statusOf(failure) !== 404) throw failure;
  });
  // It is gone, whether or not the shop can be asked for more now.
  const data = MyAccountReducer().MyAccounts.data;
  const left = data?.addresses.filter((address) => address.id !== id);
  if (data && left) store.dispatch(loadUserInfo({ data: { ...data, addresses: left } }));
  await (
    gotBills
      ? updateUserInfo((customer) => {
          const home = customer.addresses.find(({ default_shipping }) => default_shipping);
          const addresses = home?.id && withDefault(customer.addresses, home.id, 'checkout-billing');
          return { ...customer, ...(addresses && { addresses }) };
        })
      : fetchUserInfo()
  ).catch(() => undefined);
}
