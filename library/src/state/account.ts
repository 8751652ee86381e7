import { createAction, createReducer } from '@reduxjs/toolkit';

export interface MyAccountState {
  MyAccounts: { data?: { id?: number; email?: string } };
  billingData: { email?: string };
  customerData: { email?: string };
}

export const clearCustomerData = createAction('CLEAR_CUSTOMER_DATA');

const initial: MyAccountState = { MyAccounts: {}, billingData: {}, customerData: {} };

export const MyAccountReducer = createReducer(initial, (slice) =>
  slice.addCase(clearCustomerData, (account) => {
    account.customerData = {};
    account.billingData = {};
  }),
);
