import { attributeOf, fullNameOf } from '../../domain/account/customer';
import type { Booker } from '../../domain/appointments/details';
import { isMobileNumber } from '../../domain/mobileNumbers';
import { numberForForm } from '../../domain/phoneNumbers';
import { withTimeOut } from '../../platform/timeOut';
import { getMarketConfig } from '../../state/market';
import { findCustomer } from '../account';
import { findClient } from './service';

/** The details of the signed-in customer. Those that the appointment service lacks are taken from the customer's account. */
export async function findBooker(): Promise<Booker> {
  const [client, customer] = await Promise.all([withTimeOut(findClient()), findCustomer()]);
  const market = getMarketConfig();
  const [booked, own] = [client?.mobile, attributeOf(customer, 'phone_number')].map((number) =>
    numberForForm(market?.countryCode ?? '', number),
  );
  return {
    fullName:
      fullNameOf({ firstname: client?.firstName, lastname: client?.lastName }) || fullNameOf(customer),
    userDOB: client?.dob ?? '',
    mail: client?.email || customer.email,
    // The service keeps no dialling code: its number may be one of another market.
    mobile: isMobileNumber(booked, market) ? booked : own,
  };
}
