import { createReducer } from '@reduxjs/toolkit';

export interface CartLineItem {
  sku: string;
  qty: number;
  price: number;
  /** The product as the catalogue knows it. */
  itemData: {
    title?: string;
    stock?: number | string;
    max_sale_qty?: number | string;
    gtm_attributes?: Partial<Record<'id' | 'name' | 'brand' | 'category' | 'variant' | 'price', string>>;
    attributes?: { key: string; value: string }[];
    categorisations?: { label: string; id: string | number }[][];
  };
}

export interface CartState {
  items: CartLineItem[];
}

const initial: CartState = { items: [] };

export const CartReducer = createReducer(initial, () => {});
