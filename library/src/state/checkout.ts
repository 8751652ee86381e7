import { createAction, createReducer } from '@reduxjs/toolkit';
import { putInto } from './putInto';

export interface SecureCheckoutState {
  /** The settings of the instalment provider, as it gives them. */
  tabbyConfig: { merchant_code?: string };
}

export const loadTabbyConfig = createAction<SecureCheckoutState['tabbyConfig']>('LOAD_TABBY_CONFIG');

const initial: SecureCheckoutState = { tabbyConfig: {} };
const put = putInto<SecureCheckoutState>();

export const SecureCheckoutReducer = createReducer(initial, (slice) =>
  slice.addCase(loadTabbyConfig, put('tabbyConfig')),
);
