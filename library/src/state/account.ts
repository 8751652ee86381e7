import { createReducer } from '@reduxjs/toolkit';

export interface MyAccountState {
  MyAccounts: { data?: { id?: number; email?: string } };
  billingData: { email?: string };
  customerData: { email?: string };
}

const initial: MyAccountState = { MyAccounts: {}, billingData: {}, customerData: {} };

export const MyAccountReducer = createReducer(initial, () => {});
