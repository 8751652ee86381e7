import { createAction } from '@reduxjs/toolkit';
import type { CollectionStore } from '../domain/stores/collection';
import type { Position } from '../domain/markets';
import { slice } from './store';

/** Who collects the order, and where. */
export interface CollectorDetails {
  fullName: string;
  email: string;
  /** Without the dialling code. */
  mobileNo: string;
  storeData: ChosenStore;
}

/** With the place around which the shopper found it, and how far it is from there. */
export type ChosenStore = CollectionStore & { foundAround?: Position; distance?: string };

export const loadCustomerDetails = createAction<CollectorDetails>('LOAD_CUSTOMER_DETAILS');

interface CollectionState {
  customerDetails?: CollectorDetails;
}
const initial: CollectionState = {};

export const CollectionDetailsReducer = slice('CollectionDetailsReducer', initial, (cases) =>
  cases.addCase(loadCustomerDetails, (_, { payload }) => ({ customerDetails: payload })),
);

/** Missing until the shopper has chosen a store and said who comes. */
export const getCollectorDetails = CollectionDetailsReducer((collection) => collection.customerDetails);
