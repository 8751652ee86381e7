import { createAction } from '@reduxjs/toolkit';
import { always, flag, or, record, text, type Read } from '../../domain/read';
import { putInto } from '../putInto';
import { addSlice } from '../store';

export const tabbyConfig = record({ merchant_code: text });
export const postpayConfig = record({ in_context: flag, merchant_id: text });
export type PostpayConfig = Read<typeof postpayConfig>;

/** The settings of the providers with whom shoppers pay in instalments. */
const payLaterSettings = always({
  tabbyConfig: or(tabbyConfig, {}),
  postpayConfig: or(postpayConfig, {}),
});
type PayLaterSettings = Read<typeof payLaterSettings>;

export const initTabbyConfig = createAction('INIT_GET_TABBY_CONFIG');
export const initPostpayConfig = createAction('INIT_GET_POSTPAY_CONFIG');
export const loadTabbyConfig = createAction<PayLaterSettings['tabbyConfig']>('LOAD_TABBY_CONFIG');
export const loadPostpayConfig = createAction<PayLaterSettings['postpayConfig']>('LOAD_POSTPAY_CONFIG');

const put = putInto<PayLaterSettings>();

export const SecureCheckoutReducer = addSlice(
  'SecureCheckoutReducer',
  payLaterSettings,
  (cases) =>
    cases.addCase(loadTabbyConfig, put('tabbyConfig')).addCase(loadPostpayConfig, put('postpayConfig')),
  { outlivesSession: true },
);

export const getTabbyConfig = SecureCheckoutReducer((settings) => settings.tabbyConfig);
export const getPostpayConfig = SecureCheckoutReducer((settings) => settings.postpayConfig);
