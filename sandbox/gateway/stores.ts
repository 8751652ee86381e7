import { Hono } from 'hono';
import { MARKET_CODES, type MarketCode } from 'brisalde/domain/markets';
import { productBySku, type Text } from '../catalogue';
import { staysInCity } from '../catalogue/saleRules';
import { locations } from '../delivery/areas';
import { terms } from '../markets';
import { shopfrontOf, type Shopfront } from '../visit';
import type { Room, Visit } from '../world';
import { cartNamed, customerCart } from './carts';

interface Store {
  id: number;
  code: string;
  market: MarketCode;
  name: Text;
  /** The id of its area, and how far it stands from the middle of the market's map, in degrees. */
  area: number;
  offset: [latitude: number, longitude: number];
  /** A partner's counter, where orders can be collected only. */
  isCollectionPoint: boolean;
}

/** One in each area that the first two cities have. The last of them is a collection point. */
export const stores = MARKET_CODES.flatMap((market) => {
  const places = locations[market].filter(({ parent, sameDay, isActive }) => parent && sameDay && isActive);
  return places.map(({ id, name }, index): Store => ({
    id,
    code: `${market.toUpperCase()}${id}`,
    market,
    name: { en: `Mirel ${name.en}`, ar: `ميريل ${name.ar}` },
    area: id,
    offset: [((index % 3) - 1) * 0.04, (Math.floor(index / 3) - 1) * 0.05],
    isCollectionPoint: index === places.length - 1 && !!terms[market].features.pudo,
  }));
});

const days: Text[] = [
  { en: 'Sunday', ar: 'الأحد' },
  { en: 'Monday', ar: 'الاثنين' },
  { en: 'Tuesday', ar: 'الثلاثاء' },
  { en: 'Wednesday', ar: 'الأربعاء' },
  { en: 'Thursday', ar: 'الخميس' },
  { en: 'Friday', ar: 'الجمعة' },
  { en: 'Saturday', ar: 'السبت' },
];
const readyTime: Text = { en: 'Ready in 2 hours', ar: 'جاهز خلال ساعتين' };
const laterTime: Text = { en: 'Ready in 2 days', ar: 'جاهز خلال يومين' };

export function storeRecord(store: Store, { market, language }: Shopfront) {
  const [latitude, longitude] = terms[market].centre.map((middle, axis) =>
    (middle + store.offset[axis]).toFixed(6),
  );
  const city = locations[market].find(({ id }) => id === store.area)!.parent;
  return {
    id: store.id,
    store_code: store.code,
    store_name: store.name[language],
    latitude,
    longitude,
    status: 1,
    store_phone: '800 64735',
    address: [
      { code: 'street', label: 'Street', value: language === 'ar' ? 'الطابق الأرضي' : 'Ground floor' },
      { code: 'address_city_segment', label: 'City', value: `${city}` },
      { code: 'area', label: 'Area', value: `${store.area}` },
    ],
    store_hours: days.map((day, index) => ({
      code: `${index}`,
      label: day[language],
      value: day.en === 'Friday' ? '14:00 - 23:00' : '10:00 - 22:00',
    })),
    pudo_service: store.isCollectionPoint ? 1 : 0,
    rnc_service: store.isCollectionPoint ? 0 : 1,
    sts_service: 1,
    sts_delivery_time_label: laterTime[language],
  };
}

const here = (c: Visit) => stores.filter(({ market }) => market === shopfrontOf(c).market);

/** The shops themselves, and which of them can hand out a cart. */
export const storeRoom = new Hono<Room>()
  .get('/storeLocator/search/status/1/finset', (c) => {
    const items = here(c).map((store) => storeRecord(store, shopfrontOf(c)));
    return c.json({ items, search_criteria: {}, total_count: items.length });
  })
  .get('/click-and-collect/stores/cart/:cart/lat/:latitude/lon/:longitude', (c) => {
    const { language } = shopfrontOf(c);
    const name = c.req.param('cart');
    const { lines } = name === 'mine' ? customerCart(c) : cartNamed(c, name);
    const goods = lines.map(({ sku }) => productBySku(sku));
    if (goods.some((product) => !product?.stock || staysInCity(product))) return c.json([]);
    return c.json(
      here(c).map(({ code, isCollectionPoint }) => ({
        code,
        rnc_available: !isCollectionPoint,
        sts_available: true,
        pudo_available: isCollectionPoint,
        sts_delivery_time_label: (isCollectionPoint ? laterTime : readyTime)[language],
        price_amount: { en: 'Free', ar: 'مجاناً' }[language],
      })),
    );
  });
