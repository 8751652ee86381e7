import type { MarketCode } from 'brisalde/domain/markets';
import { worth } from '../catalogue/prices';
import { collectionFee } from '../delivery/stores';

/** What the ways to the shopper's door cost, in dirhams. Only the first is free from a certain worth on. */
export const homeDelivery = { armx_s01: 15, armx_sd1: 25, armx_ex1: 35 };

/** How an order reaches the shopper, and how it is paid. */
export interface Manner {
  /** The code of the store or collection point where it waits; without one it is brought. */
  store?: string;
  /** The way on which it is brought. */
  method?: string;
  payment?: string;
}

/** What comes on top of the price of the goods. */
export function feesOf(market: MarketCode, hasFreeDelivery: boolean, { store, method, payment }: Manner) {
  const way = (method ?? 'armx_s01') as keyof typeof homeDelivery;
  const isFree = hasFreeDelivery && way === 'armx_s01';
  const brought = isFree ? 0 : worth(homeDelivery[way], market);
  return {
    delivery: store ? collectionFee(store, market) : brought,
    surcharge: payment === 'cashondelivery' ? worth(10, market) : 0,
  };
}
