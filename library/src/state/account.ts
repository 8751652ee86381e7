import { createAction } from '@reduxjs/toolkit';
import { always, number, record, text, type Read } from '../domain/read';
import { slice } from './store';

const account = always({
  MyAccounts: always({ data: record({ id: number, email: text }) }),
  billingData: always({ email: text }),
  customerData: always({ email: text }),
});
export type MyAccountState = Read<typeof account>;

export const clearCustomerData = createAction('CLEAR_CUSTOMER_DATA');

export const MyAccountReducer = slice('MyAccountReducer', account, (cases) =>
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
