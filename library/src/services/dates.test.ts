import { beforeEach, expect, test } from 'vitest';
import { brandTranslationsAr } from '../../../src/dictionaries/ar';
import { brandTranslationsEn } from '../../../src/dictionaries/en';
import { MARKET_CONFIG, type MarketCode } from '../domain/markets';
import { i18n } from '../i18n';
import { addMarketConfig } from '../state/app';
import { getSelectedStore } from '../state/selection';
import { store } from '../state/store';
import { numberedDay, orderDay, orderTime, shortDay, statusTime } from './dates';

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
  ['the time of an order in the Emirates', inMarket('are'), '2026-05-13 21:30:00', '14 May. 2026 @ 01h30'],
  ['the time of an order in Kuwait', inMarket('kwt'), '2026-05-13 21:30:00', '14 May. 2026 @ 00h30'],
  [
    'the day of an order after midnight in the Emirates',
    inMarket('are', orderDay),
    '2026-03-05 20:00:00',
    '06 March 2026',
  ],
  [
    'the day of an order before midnight in Kuwait',
    inMarket('kwt', orderDay),
    '2026-03-05 20:00:00',
    '05 March 2026',
  ],
  ['the time of an order in winter in Egypt', inMarket('egy'), '2026-01-13 21:30:00', '13 Jan. 2026 @ 23h30'],
  [
    'the last hour before summer time in Egypt',
    inMarket('egy'),
    '2026-04-23 21:59:00',
    '23 Apr. 2026 @ 23h59',
  ],
  ['the first hour of summer time in Egypt', inMarket('egy'), '2026-04-23 22:00:00', '24 Apr. 2026 @ 01h00'],
  ['the last hour of summer time in Egypt', inMarket('egy'), '2026-10-29 20:59:00', '29 Oct. 2026 @ 23h59'],
  [
    'the first hour after summer time in Egypt',
    inMarket('egy'),
    '2026-10-29 21:00:00',
    '29 Oct. 2026 @ 23h00',
  ],
  [
    'the time of an update in Kuwait',
    inMarket('kwt', statusTime),
    '2026-05-14 10:22:33',
    '14th May 2026 at 01:22 PM',
  ],
  [
    'the time of an update after noon in the Emirates',
    inMarket('are', statusTime),
    '2026-05-14 10:22:33',
    '14th May 2026 at 02:22 PM',
  ],
  [
    'the time of an update after midnight in the Emirates',
    inMarket('are', statusTime),
    '2026-02-28 20:05:00',
    '1st March 2026 at 12:05 AM',
  ],
  [
    'an update on the eleventh',
    inMarket('are', statusTime),
    '2026-12-11 05:00:00',
    '11th December 2026 at 09:00 AM',
  ],
  [
    'an update on the twenty-second',
    inMarket('are', statusTime),
    '2026-12-22 05:00:00',
    '22nd December 2026 at 09:00 AM',
  ],
  ['a date without a time', shortDay, '2026-03-05', '5th Mar 2026'],
  ['the day of a transaction', numberedDay, '2026-03-05T10:00:00.000Z', '05 Mar 2026'],
  [
    'the day of a transaction after midnight in the Emirates',
    inMarket('are', numberedDay),
    '2026-03-05T21:30:00Z',
    '06 Mar 2026',
  ],
  [
    'the day of a transaction whose time has the zone of the Emirates',
    inMarket('are', numberedDay),
    '2026-03-05T21:30:00+04:00',
    '05 Mar 2026',
  ],
  [
    'the day of a transaction whose time has no zone',
    inMarket('are', numberedDay),
    '2026-03-05 21:30:00',
    '05 Mar 2026',
  ],
  ['an empty time', orderTime, '', ''],
  ['an unreadable date', shortDay, 'soon', ''],
])('the text is right for %s', (_, written, time, text) => {
  i18n.locale = 'en';
  expect(written(time)).toBe(text);
});

test('dates in Arabic have Arabic months and the Arabic letters for AM and PM', () => {
  i18n.locale = 'ar';
  expect(inMarket('are')('2026-05-13 21:30:00')).toBe('14 مايو 2026، 01:30');
  expect(statusTime('2026-05-14 10:22:33')).toBe('14 مايو 2026 الساعة 02:22 م');
  expect(shortDay('2026-05-14')).toBe('١٤ مايو ٢٠٢٦');
});
