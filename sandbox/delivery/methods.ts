import type { MarketCode } from 'brisalde/domain/markets';
import type { Product, Text } from '../catalogue';
import { goesByExpress, staysInCity } from '../catalogue/saleRules';
import { marketSettings } from '../markets';
import { firstCity, type Location } from './areas';

interface Method {
  code: 'STANDARD' | 'SAMEDAY' | 'EXPRESS';
  title: Text;
  time: Text;
  /** The method's title in a line of the basket. */
  short: Text;
}

export const methods: Method[] = [
  {
    code: 'STANDARD',
    title: { en: 'Home delivery', ar: 'التوصيل للمنزل' },
    time: { en: 'Within 1 to 3 days', ar: 'خلال يوم إلى 3 أيام' },
    short: { en: 'Home delivery', ar: 'التوصيل للمنزل' },
  },
  {
    code: 'SAMEDAY',
    title: { en: 'Same-day delivery', ar: 'التوصيل في نفس اليوم' },
    time: { en: 'when you order before 2 pm', ar: 'عند الطلب قبل الساعة 2 ظهراً' },
    short: { en: 'Same day', ar: 'نفس اليوم' },
  },
  {
    code: 'EXPRESS',
    title: { en: 'Express delivery', ar: 'التوصيل السريع' },
    time: { en: 'Within 2 hours', ar: 'خلال ساعتين' },
    short: { en: 'Express', ar: 'سريع' },
  },
];

/** Whether a product can be delivered with this method: to `place` or, without it, to any area. */
export function canDeliver(product: Product, market: MarketCode, { code }: Method, place?: Location) {
  if (!product.stock) return false;
  if (place && staysInCity(product) && place.parent !== firstCity(market).id) return false;
  const { sdd, ed } = marketSettings[market].features;
  if (code === 'SAMEDAY') return !!sdd && (place?.sameDay ?? true);
  if (code === 'EXPRESS') return !!ed && goesByExpress(product) && (place?.express ?? true);
  return place?.standard ?? true;
}
