import { createAction } from '@reduxjs/toolkit';
import type { CategoryNode } from '../domain/shop/categories';
import type { Language } from '../i18n';
import { putInto } from './putInto';
import { addSlice } from './store';

interface ShopState {
  /** The menu of the shop, empty until it is loaded. */
  ShopbyCategorydata: CategoryNode[];
}

export const GetCategoryAllData = createAction<Language>('SHOPCATEGORYDATA');
export const CategoryAllDataSuccess = createAction<CategoryNode[]>('SHOPCATEGORYDATA_SUCCESS');

const initial: ShopState = { ShopbyCategorydata: [] };

export const L2L3DeptReducer = addSlice(
  'L2L3DeptReducer',
  initial,
  (cases) => cases.addCase(CategoryAllDataSuccess, putInto<ShopState>()('ShopbyCategorydata')),
  { outlivesSession: true },
);

export const getCategoryTree = L2L3DeptReducer((shop) => shop.ShopbyCategorydata);
