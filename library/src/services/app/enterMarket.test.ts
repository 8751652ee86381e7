import { expect, test, vi } from 'vitest';
import { marketList, marketRecord } from '../../../../sandbox/markets';
import { getGuestContact, initCustomerData } from '../../state/account';
import { getSelectedStore } from '../../state/selection';
import { store } from '../../state/store';
import { enterMarket } from './enterMarket';

vi.mock('./relaunch', () => ({ relaunch: () => undefined }));

test.each([
  ['is kept when only the language changes', 'are', 'Noor'],
  ['is deleted when the market changes', 'kwt', undefined],
] as const)("a guest's typed address %s", async (_, code, left) => {
  vi.stubGlobal('localStorage', { setItem: () => undefined });
  store.dispatch(getSelectedStore('are'));
  store.dispatch(initCustomerData({ postData: { full_name: 'Noor' } }));
  const market = marketList.find((one) => one.code === code)!;
  await enterMarket(market, marketRecord(code, ''), { language: 'ar' });
  expect(getGuestContact().full_name).toBe(left);
});
