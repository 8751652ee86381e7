import type { MarketCode } from 'brisalde/domain/markets';
import { development } from '../../src/config/development';
import { promotions, type Product, type Text } from '../catalogue';
import { convertDirhams } from '../catalogue/prices';
import { refusesStaffCard } from '../catalogue/saleRules';
import { formatMoney } from '../markets';

/** A code that a shopper types: a coupon, or the number of a staff card. */
export interface Coupon {
  id: string;
  code: string;
  label: Text;
  percent: number;
  /** The minimum value of the cart, in dirhams. */
  from?: number;
  /** Whether the discount applies to a product. Without this function it applies to all. */
  covers?: (product: Product) => boolean;
  isOver?: boolean;
  isStaffCard?: boolean;
}

export const coupons: Coupon[] = [
  { id: '601', code: 'WELCOME10', label: { en: '10% off', ar: 'خصم 10%' }, percent: 10 },
  {
    id: '602',
    code: 'GLOW20',
    label: { en: '20% off larger orders', ar: 'خصم 20% على الطلبات الكبيرة' },
    percent: 20,
    from: 400,
  },
  {
    id: '603',
    code: 'SCENT15',
    label: { en: '15% off fragrances', ar: 'خصم 15% على العطور' },
    percent: 15,
    covers: ({ categories }) => categories[0].slug === 'shop-fragrance',
  },
  {
    id: '604',
    code: 'SUMMER24',
    label: { en: 'Summer sale', ar: 'تخفيضات الصيف' },
    percent: 30,
    isOver: true,
  },
  ...promotions.flatMap((promotion): Coupon[] =>
    promotion.kind === 'gift' && promotion.coupon
      ? [
          {
            id: promotion.id,
            code: promotion.coupon,
            label: promotion.label,
            percent: 0,
            covers: (product) => product.promotion === promotion,
          },
        ]
      : [],
  ),
];

const staffCard = (id: string, rest: string, percent: number, isOver = false): Coupon => ({
  id,
  code: development.staffCardPrefix + rest,
  label: { en: 'Staff card', ar: 'بطاقة الموظفين' },
  percent,
  covers: (product) => !refusesStaffCard(product),
  isOver,
  isStaffCard: true,
});

/** The two digits after the programme's prefix are the type of card. */
export const staffCards = [
  staffCard('701', '010000001', 25),
  staffCard('702', '020000002', 15),
  staffCard('703', '030000003', 25, true),
];

export const couponFor = (code = '') =>
  [...coupons, ...staffCards].find((coupon) => coupon.code === code.toUpperCase());

interface Bought {
  product: Product;
  price: number;
  qty: number;
  isGift?: boolean;
}

/** The value of lines before any discount, without gifts. */
export const worthOf = (lines: Bought[]) =>
  lines.reduce((sum, { price, qty, isGift }) => sum + (isGift ? 0 : price * qty), 0);

/** Why a code gives these lines no discount; undefined when it does. */
export function couponRefusal(
  coupon: Coupon | undefined,
  market: MarketCode,
  lines: Bought[],
  isSignedIn: boolean,
): Text | undefined {
  if (!coupon || (coupon.isStaffCard && !isSignedIn)) {
    return {
      en: "The coupon code isn't valid. Verify the code and try again.",
      ar: 'رمز القسيمة غير صالح. تحقق من الرمز وحاول مرة أخرى.',
    };
  }
  if (coupon.isOver && coupon.isStaffCard) {
    return {
      en: 'This staff card has been blocked. Please ask your store manager.',
      ar: 'تم إيقاف بطاقة الموظفين هذه. يرجى مراجعة مدير المتجر.',
    };
  }
  if (coupon.isOver) return { en: 'This code has expired.', ar: 'انتهت صلاحية هذا الرمز.' };
  const least = coupon.from ? convertDirhams(coupon.from, market) : 0;
  if (worthOf(lines) < least) {
    return {
      en: `This code needs a bag worth ${formatMoney(least, market, 'en')}.`,
      ar: `يتطلب هذا الرمز سلة بقيمة ${formatMoney(least, market, 'ar')}.`,
    };
  }
  if (!lines.some(({ product, isGift }) => !isGift && (coupon.covers?.(product) ?? true))) {
    return {
      en: 'This code does not apply to anything in your bag.',
      ar: 'لا ينطبق هذا الرمز على أي منتج في سلتك.',
    };
  }
}
