import { DELETE_ADDRESS } from '../../api/addresses';
import { HttpFailure } from '../../api/http';
import { requestDeletion } from '../../api/request';
import type { CustomerAddress } from '../../domain/account/customer';
import { withAddress, withDefault, type AddressReferral } from '../../domain/addresses/book';
import { orElse } from '../../platform/failures';
import { loadUserInfo, MyAccountReducer } from '../../state/account';
import { billingAnswered } from '../../state/checkout';
import { currentSession } from '../../state/login';
import { store } from '../../state/store';
import { fetchUserInfo, updateUserInfo } from '../account';

/**
 * Changes the address book. Its default addresses then decide again whether the bill goes to the delivery address, whatever
 * the shopper has answered in the checkout.
 */
async function change(edit: Parameters<typeof updateUserInfo>[0]) {
  const { signal } = currentSession();
  await updateUserInfo(edit);
  if (!signal.aborted) store.dispatch(billingAnswered(undefined));
}

/** Saves the address form in the address book: as a new address, or under the `id` of the edited one. */
export const saveAddress = (address: CustomerAddress, referral: AddressReferral, id?: number) =>
  change((customer) => ({
    ...customer,
    addresses: withAddress(
      customer.addresses,
      { ...address, email: address.email || customer.email, customer_id: customer.id },
      referral,
      id,
    ),
  }));

/** Makes a saved address the default address. */
export const makeDefault = (id: number, referer: AddressReferral['referer']) =>
  change((customer) => {
    const addresses = withDefault(customer.addresses, id, referer);
    if (!addresses) throw new HttpFailure('The address has been deleted');
    return { ...customer, addresses };
  });

/** Deletes an address. If it was the default billing address, the default delivery address takes over. */
export async function deleteAddress({ id = 0, default_billing: wasForBills }: CustomerAddress) {
  const session = currentSession();
  await requestDeletion(DELETE_ADDRESS(id), { session });
  if (session.signal.aborted) return;
  // Shown at once, also if the customer can't be reloaded now.
  const data = MyAccountReducer().MyAccounts.data;
  const left = data?.addresses.filter((address) => address.id !== id);
  if (data && left) store.dispatch(loadUserInfo({ data: { ...data, addresses: left } }));
  await (
    wasForBills
      ? change((customer) => {
          const home = customer.addresses.find(({ default_shipping }) => default_shipping);
          const addresses = home?.id && withDefault(customer.addresses, home.id, 'checkout-billing');
          return { ...customer, ...(addresses && { addresses }) };
        })
      : fetchUserInfo()
  ).catch(orElse(undefined));
}
