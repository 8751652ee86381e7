import type { MarketCode } from 'brisalde/domain/markets';
import { convertDirhams } from '../catalogue/prices';
import { collectionFee } from '../delivery/stores';

/** The prices of home delivery, in dirhams. Only the first is free from a minimum order value on. */
export const homeDelivery = { armx_s01: 15, armx_sd1: 25, armx_ex1: 35 };

/** How an order is delivered and paid. */
export interface DeliveryAndPayment {
  /** The code of the store or collection point; undefined for home delivery. */
  store?: string;
  /** The method of home delivery. */
  method?: string;
  payment?: string;
}

/** The fees added to the price of the goods. */
export function feesOf(
  market: MarketCode,
  hasFreeDelivery: boolean,
  { store, method, payment }: DeliveryAndPayment,
) {
  const homeMethod = (method ?? 'armx_s01') as keyof typeof homeDelivery;
  const isFree = hasFreeDelivery && homeMethod === 'armx_s01';
  const homeFee = isFree ? 0 : convertDirhams(homeDelivery[homeMethod], market);
  return {
    delivery: store ? collectionFee(store, market) : homeFee,
    surcharge: payment === 'cashondelivery' ? convertDirhams(10, market) : 0,
  };
}
