import { createAction } from '@reduxjs/toolkit';
import { slice } from './store';

export interface MyAccountState {
  MyAccounts: { data?: { id?: number; email?: string } };
  billingData: { email?: string };
  customerData: { email?: string };
}

export const clearCustomerData = createAction('CLEAR_CUSTOMER_DATA');

const initial: MyAccountState = { MyAccounts: {}, billingData: {}, customerData: {} };

export const MyAccountReducer = slice('MyAccountReducer', initial, (cases) =>
  cases.addCase(clearCustomerData, (account) => {
    account.customerData = {};
    account.billingData = {};
  }),
);

const nobody: NonNullable<MyAccountState['MyAccounts']['data']> = {};

export const getCustomer = MyAccountReducer((account) => account.MyAccounts.data ?? nobody);
export const guestCollectionOrBillingEmail = MyAccountReducer(
  (account) => account.billingData.email || account.customerData.email || '',
);
