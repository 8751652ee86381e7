import { expect, test } from 'vitest';
import { doLogout } from '../session';
import { store } from '../store';
import { dictionaryLoaded, getDictionary, getTierTrackers, tierProgressLoaded } from './programme';

test("when a session ends, open pages keep the ratios that their points need, but not the member's progress", () => {
  const name = 'TKR_CASHBACK_ACCRUAL_RATIO';
  const items = [{ code: 'AED', order: 0, value: '1' }];
  store.dispatch(dictionaryLoaded({ name, items }));
  store.dispatch(tierProgressLoaded([{ code: 'Tier2', current_value: 5, max_value: 9 }]));
  store.dispatch(doLogout());
  expect([getDictionary(name)(), getTierTrackers()]).toEqual([items, []]);
});
