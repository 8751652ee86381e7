import { Hono } from 'hono';
import { productBySku, type Text } from '../catalogue';
import { staysInCity } from '../catalogue/saleRules';
import { collectionFee, stores, type Store } from '../delivery/stores';
import { shopfrontOf, type Shopfront } from '../visit';
import type { SandboxEnv, RequestContext } from '../world';
import { cartByNumber, customerCart } from './carts';

const days: Text[] = [
  { en: 'Sunday', ar: 'الأحد' },
  { en: 'Monday', ar: 'الاثنين' },
  { en: 'Tuesday', ar: 'الثلاثاء' },
  { en: 'Wednesday', ar: 'الأربعاء' },
  { en: 'Thursday', ar: 'الخميس' },
  { en: 'Friday', ar: 'الجمعة' },
  { en: 'Saturday', ar: 'السبت' },
];
/** How long it takes until an order can be collected in this store. */
const timeTo = ({ isCollectionPoint }: Store): Text =>
  isCollectionPoint ? { en: '2 days', ar: 'يومين' } : { en: '2 hours', ar: 'ساعتين' };

export function storeRecord(store: Store, { language }: Shopfront) {
  const [latitude = '', longitude = ''] = store.point?.map((degrees) => degrees.toFixed(6)) ?? [];
  const friday = store.isClosedOnFridays ? '' : '14:00 - 23:00';
  return {
    id: store.id,
    store_code: store.code,
    store_name: store.name[language],
    latitude,
    longitude,
    status: 1,
    store_phone: store.phone,
    address: [
      {
        code: 'address_floor_segment',
        label: 'Floor',
        value: { en: 'Ground floor', ar: 'الطابق الأرضي' }[language],
      },
      { code: 'street', label: 'Street', value: { en: 'Main street', ar: 'الشارع الرئيسي' }[language] },
      { code: 'address_city_segment', label: 'City', value: `${store.city}` },
      { code: 'area', label: 'Area', value: `${store.area}` },
    ],
    store_hours: days.map((day, index) => ({
      code: `${index}`,
      label: day[language],
      value: day.en === 'Friday' ? friday : '10:00 - 22:00',
    })),
    pudo_service: store.isCollectionPoint ? 1 : 0,
    rnc_service: store.isCollectionPoint ? 0 : 1,
    sts_service: 1,
    sts_delivery_time_label: timeTo(store)[language],
  };
}

const here = (c: RequestContext) => stores.filter(({ market }) => market === shopfrontOf(c).market);

/** The stores, and in which of them a cart's products can be collected. */
export const storeRoutes = new Hono<SandboxEnv>()
  .get('/storeLocator/search/status/1/finset', (c) => {
    const items = here(c).map((store) => storeRecord(store, shopfrontOf(c)));
    return c.json({ items, search_criteria: {}, total_count: items.length });
  })
  .get('/click-and-collect/stores/cart/:cart/lat/:latitude/lon/:longitude', (c) => {
    const { language, market } = shopfrontOf(c);
    const name = c.req.param('cart');
    const { lines } = name === 'mine' ? customerCart(c) : cartByNumber(c, name);
    const goods = lines.map(({ sku }) => productBySku(sku));
    if (goods.some((product) => !product?.stock || staysInCity(product))) return c.json([]);
    // Products with low stock are only in the first store.
    const isScarce = goods.some((product) => product!.stock < 4);
    const able = isScarce ? here(c).slice(0, 1) : here(c);
    return c.json(
      able.map((store) => ({
        code: store.code,
        rnc_available: !store.isCollectionPoint,
        sts_available: true,
        pudo_available: store.isCollectionPoint,
        sts_delivery_time_label: timeTo(store)[language],
        price_amount: `${collectionFee(store.code, market) || { en: 'Free', ar: 'مجاناً' }[language]}`,
      })),
    );
  });
