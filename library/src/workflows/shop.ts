import { ShopbyCategory } from '../api/shop';
import { categoryTree } from '../domain/shop/categories';
import { latest } from '../state/engine';
import { CategoryAllDataSuccess, GetCategoryAllData } from '../state/shop';
import { load } from './load';

export const shopWatchers = {
  ShopbyCategoryDataWatcher: latest(
    GetCategoryAllData,
    load({ endpoint: ShopbyCategory, read: categoryTree, success: CategoryAllDataSuccess }),
  ),
};
