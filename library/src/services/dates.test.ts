import { beforeEach, expect, test } from 'vitest';
import { brandTranslationsAr } from '../../../src/dictionaries/ar';
import { brandTranslationsEn } from '../../../src/dictionaries/en';
import { MARKET_CONFIG, type MarketCode } from '../domain/markets';
import { i18n } from '../i18n';
import { addMarketConfig } from '../state/app';
import { getSelectedStore } from '../state/selection';
import { store } from '../state/store';
import { numberedDay, orderDay, orderTime, shortDay, updateTime } from './dates';

beforeEach(() => {
  i18n.translations = { en: brandTranslationsEn, ar: brandTranslationsAr };
  store.dispatch(addMarketConfig(MARKET_CONFIG));
});

const inMarket =
  (market: MarketCode, written = orderTime) =>
  (time: string) => {
    store.dispatch(getSelectedStore(market));
    return written(time);
  };

test.each([
  ['an order of the Emirates', inMarket('are'), '2026-05-13 21:30:00', '14 May. 2026 @ 01h30'],
  ['the same in Kuwait', inMarket('kwt'), '2026-05-13 21:30:00', '14 May. 2026 @ 00h30'],
  ['the day of an order after midnight', inMarket('are', orderDay), '2026-03-05 20:00:00', '06 March 2026'],
  ['the same in Kuwait, before midnight', inMarket('kwt', orderDay), '2026-03-05 20:00:00', '05 March 2026'],
  ['a winter day in Egypt', inMarket('egy'), '2026-01-13 21:30:00', '13 Jan. 2026 @ 23h30'],
  ['the last hour before its summer', inMarket('egy'), '2026-04-23 21:59:00', '23 Apr. 2026 @ 23h59'],
  ['the first of its summer', inMarket('egy'), '2026-04-23 22:00:00', '24 Apr. 2026 @ 01h00'],
  ['the last of its summer', inMarket('egy'), '2026-10-29 20:59:00', '29 Oct. 2026 @ 23h59'],
  ['the first after it', inMarket('egy'), '2026-10-29 21:00:00', '29 Oct. 2026 @ 23h00'],
  ['a change in Kuwait', inMarket('kwt', updateTime), '2026-05-14 10:22:33', '14th May 2026 at 01:22 PM'],
  ['a change after noon', inMarket('are', updateTime), '2026-05-14 10:22:33', '14th May 2026 at 02:22 PM'],
  [
    'a change after midnight',
    inMarket('are', updateTime),
    '2026-02-28 20:05:00',
    '1st March 2026 at 12:05 AM',
  ],
  ['the eleventh', inMarket('are', updateTime), '2026-12-11 05:00:00', '11th December 2026 at 09:00 AM'],
  ['the twenty-second', inMarket('are', updateTime), '2026-12-22 05:00:00', '22nd December 2026 at 09:00 AM'],
  ['a day without a time', shortDay, '2026-03-05', '5th Mar 2026'],
  ['the day of a transaction', numberedDay, '2026-03-05T10:00:00.000Z', '05 Mar 2026'],
  ['one in the evening, in Dubai', inMarket('are', numberedDay), '2026-03-05T21:30:00Z', '06 Mar 2026'],
  ['one by the clock of Dubai', inMarket('are', numberedDay), '2026-03-05T21:30:00+04:00', '05 Mar 2026'],
  ['one without a time zone', inMarket('are', numberedDay), '2026-03-05 21:30:00', '05 Mar 2026'],
  ['no time at all', orderTime, '', ''],
  ['no date', shortDay, 'soon', ''],
])('%s', (_, written, time, text) => {
  i18n.locale = 'en';
  expect(written(time)).toBe(text);
});

test('Arabic has its own months and halves of the day', () => {
  i18n.locale = 'ar';
  expect(inMarket('are')('2026-05-13 21:30:00')).toBe('14 مايو 2026، 01:30');
  expect(updateTime('2026-05-14 10:22:33')).toBe('14 مايو 2026 الساعة 02:22 م');
  expect(shortDay('2026-05-14')).toBe('١٤ مايو ٢٠٢٦');
});
