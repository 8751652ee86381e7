import { createAction } from '@reduxjs/toolkit';
import {
  customerRecord,
  guestValues,
  type CustomerAddress,
  type CustomerRecord,
} from '../domain/account/customer';
import { always, type Read } from '../domain/read';
import { putInto } from './putInto';
import { addSlice } from './store';

const account = always({
  /** The last loaded record. It stays when a later request fails. */
  MyAccounts: always({ data: customerRecord }),
  /** A guest's contact and delivery address. */
  customerData: guestValues,
  /** A guest's billing address. */
  billingData: guestValues,
});
export type MyAccountState = Read<typeof account>;

export const loadUserInfo = createAction<{ data: CustomerRecord }>('LOAD_USER_INFO_DATA');
/** Stores a guest's address form. */
export const initCustomerData = createAction<{
  postData: Read<typeof guestValues>;
  isBilling?: boolean;
}>('INIT_CUSTOMER_DATA');
export const clearCustomerData = createAction('CLEAR_CUSTOMER_DATA');

export const MyAccountReducer = addSlice('MyAccountReducer', account, (cases) =>
  cases
    .addCase(loadUserInfo, putInto<MyAccountState>()('MyAccounts'))
    .addCase(initCustomerData, (account, { payload: { postData, isBilling } }) => {
      account[isBilling ? 'billingData' : 'customerData'] = postData;
    })
    .addCase(clearCustomerData, (account) => {
      account.customerData = {};
      account.billingData = {};
    }),
);

const nobody: Partial<CustomerRecord> = {};
const none: CustomerAddress[] = [];

/** Undefined until it is loaded. */
export const getCustomerRecord = MyAccountReducer((account) => account.MyAccounts.data);
export const getCustomer = MyAccountReducer((account) => account.MyAccounts.data ?? nobody);
export const getSavedAddresses = MyAccountReducer((account) => account.MyAccounts.data?.addresses ?? none);
export const getGuestContact = MyAccountReducer((account) => account.customerData);
export const getGuestBilling = MyAccountReducer((account) => account.billingData);
export const guestCollectionOrBillingEmail = MyAccountReducer(
  (account) => account.billingData.email || account.customerData.email || '',
);
