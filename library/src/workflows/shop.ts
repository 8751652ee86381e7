import { ShopbyCategory } from '../api/shop';
import { categoryTree } from '../domain/shop/categories';
import { watchLatest } from '../state/engine';
import { CategoryAllDataSuccess, GetCategoryAllData } from '../state/shop';
import { load } from './load';

export const shopWatchers = {
  ShopbyCategoryDataWatcher: watchLatest(
    GetCategoryAllData,
    load({ endpoint: ShopbyCategory, read: categoryTree, success: CategoryAllDataSuccess }),
    undefined,
    { outlivesSession: true },
  ),
};
