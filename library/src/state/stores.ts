import { createAction } from '@reduxjs/toolkit';
import type { CollectionStore } from '../domain/stores/collection';
import type { Position } from '../domain/markets';
import { addSlice } from './store';

/** The person who collects the order, and the store. */
export interface CollectorDetails {
  fullName: string;
  email: string;
  /** Without the dialling code. */
  mobileNo: string;
  storeData: ChosenStore;
}

/** A store with the position around which it was found, and its distance from there. */
export type ChosenStore = CollectionStore & { foundAround?: Position; distance?: string };

export const fetchStoreSuccess = createAction<CollectionStore[]>('FETCH_STORE_SUCCESS');

interface StoreState {
  data?: CollectionStore[];
}
const noStores: StoreState = {};

/** The stores of the market, as they were last loaded. */
export const StoreReducer = addSlice(
  'StoreReducer',
  noStores,
  (cases) => cases.addCase(fetchStoreSuccess, (_, { payload }) => ({ data: payload })),
  { outlivesSession: true },
);

export const getStores = StoreReducer(({ data }) => data);

export const loadCustomerDetails = createAction<CollectorDetails>('LOAD_CUSTOMER_DETAILS');

interface CollectionState {
  customerDetails?: CollectorDetails;
}
const initial: CollectionState = {};

export const CollectionDetailsReducer = addSlice('CollectionDetailsReducer', initial, (cases) =>
  cases.addCase(loadCustomerDetails, (_, { payload }) => ({ customerDetails: payload })),
);

/** Undefined until the shopper has chosen a store and a person. */
export const getCollectorDetails = CollectionDetailsReducer((collection) => collection.customerDetails);
