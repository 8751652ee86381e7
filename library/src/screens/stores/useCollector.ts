import { useState } from 'react';
import { useForm } from '../../components/forms/useForm';
import type { CustomerRecord } from '../../domain/account/customer';
import { valuesOf } from '../../domain/addresses/form';
import type { MarketConfig } from '../../domain/markets';
import { isMobileNumber } from '../../domain/mobileNumbers';
import { numberForForm } from '../../domain/phoneNumbers';
import { emailFault, fullNameFault } from '../../domain/validation';
import { useNavigation, useParams } from '../../navigation';
import { getGuestContact } from '../../state/account';
import { useAppDispatch, useAppSelector } from '../../state/hooks';
import { isGuestUser } from '../../state/login';
import { getMarketConfig } from '../../state/market';
import {
  getCollectorDetails,
  loadCustomerDetails,
  type ChosenStore,
  type CollectorDetails,
} from '../../state/stores';

export function useStoreToCollectAt() {
  const former = useAppSelector(getCollectorDetails)?.storeData;
  return useParams<'CollectionDetailsPage'>().storeData ?? former;
}

type Contact = Omit<CollectorDetails, 'storeData'>;

/** The initial values: the person entered before, or the shopper. */
function firstContact(customer: Partial<CustomerRecord>, market?: MarketConfig): Contact {
  const own: Partial<Record<string, string>> = isGuestUser() ? getGuestContact() : valuesOf(market, customer);
  const former = getCollectorDetails();
  return {
    fullName: former?.fullName || own.full_name || '',
    email: customer.email || former?.email || own.email || '',
    mobileNo: numberForForm(market?.countryCode ?? '', former?.mobileNo) || own.mobile_number || '',
  };
}

export function useCollector(storeData: ChosenStore, customer: Partial<CustomerRecord>) {
  const navigation = useNavigation();
  const dispatch = useAppDispatch();
  const { from } = useParams<'CollectionDetailsPage'>();
  const market = useAppSelector(getMarketConfig);
  const [start] = useState(() => firstContact(customer, market));

  const form = useForm({
    start,
    storedValues: start,
    check: ({ fullName, email, mobileNo }) => ({
      fullName: fullNameFault(fullName),
      email: emailFault(email),
      mobileNo: isMobileNumber(mobileNo, market) ? undefined : 'please_enter_your_valid_mobile_number',
    }),
    async send(contact) {
      dispatch(loadCustomerDetails({ ...contact, storeData }));
      // Without `from`, the page where the store is chosen has opened this form. That page closes, too.
      if (from) navigation.goBack();
      else navigation.pop(2);
    },
  });
  return { form, hasEmail: !!customer.email };
}
