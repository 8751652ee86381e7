import { createAction } from '@reduxjs/toolkit';
import { record, text, type Read } from '../../domain/read';
import { putInto } from '../putInto';
import { slice } from '../store';

/** The settings of the instalment provider. */
export const tabbyConfig = record({ merchant_code: text });

export interface SecureCheckoutState {
  tabbyConfig: Read<typeof tabbyConfig>;
}

export const loadTabbyConfig = createAction<SecureCheckoutState['tabbyConfig']>('LOAD_TABBY_CONFIG');

const initial: SecureCheckoutState = { tabbyConfig: {} };
const put = putInto<SecureCheckoutState>();

export const SecureCheckoutReducer = slice('SecureCheckoutReducer', initial, (cases) =>
  cases.addCase(loadTabbyConfig, put('tabbyConfig')),
);

export const getTabbyConfig = SecureCheckoutReducer((checkout) => checkout.tabbyConfig);
