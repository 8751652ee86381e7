import { attributeOf, fullNameOf } from '../../domain/account/customer';
import type { Booker } from '../../domain/appointments/details';
import { numberForForm } from '../../domain/phoneNumbers';
import { orElse } from '../../platform/failures';
import { getMarketConfig } from '../../state/market';
import { knownCustomer } from '../account';
import { findClient } from './service';

/** The details of the signed-in customer: those of the appointment service, and what it lacks from their account. */
export async function findBooker(): Promise<Booker> {
  const [client, customer] = await Promise.all([findClient().catch(orElse(undefined)), knownCustomer()]);
  return {
    fullName:
      fullNameOf({ firstname: client?.firstName, lastname: client?.lastName }) || fullNameOf(customer),
    userDOB: client?.dob ?? '',
    mail: client?.email || customer.email,
    mobile: numberForForm(
      getMarketConfig()?.countryCode ?? '',
      client?.mobile || attributeOf(customer, 'phone_number'),
    ),
  };
}
