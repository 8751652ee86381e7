import type { Promotion } from './types';

/**
 * The offers, each with the category in which it applies. For a gift, `gift` names another category: its cheapest product is
 * the gift.
 */
export const offers: { within: string; promotion: Promotion }[] = [
  {
    within: 'shop-skincare/masks',
    promotion: {
      id: '501',
      slug: 'buy-2-get-1-free',
      label: { en: 'Buy 2, get 1 free', ar: 'اشترِ 2 واحصل على 1 مجاناً' },
      kind: 'buyget',
      buy: 2,
      free: 1,
    },
  },
  {
    within: 'shop-bath-body/bath',
    promotion: {
      id: '502',
      slug: 'buy-1-get-1-free',
      label: { en: 'Buy 1, get 1 free', ar: 'اشترِ 1 واحصل على 1 مجاناً' },
      kind: 'buyget',
      buy: 1,
      free: 1,
    },
  },
  {
    within: 'shop-hair',
    promotion: {
      id: '503',
      slug: 'hair-duo',
      label: { en: '20% off when you buy 2', ar: 'خصم 20% عند شراء 2' },
      kind: 'percent',
      percent: 20,
      from: 2,
    },
  },
  {
    within: 'shop-wellness/vitamins',
    promotion: {
      id: '504',
      slug: 'healthy-start',
      label: { en: 'Extra 15% off in your bag', ar: 'خصم إضافي 15% في سلتك' },
      kind: 'percent',
      percent: 15,
      from: 1,
    },
  },
  {
    within: 'shop-baby/changing',
    promotion: {
      id: '505',
      slug: 'nursery-saver',
      label: { en: '25% off when you buy 3', ar: 'خصم 25% عند شراء 3' },
      kind: 'percent',
      percent: 25,
      from: 3,
    },
  },
  {
    within: 'shop-makeup/lips',
    promotion: {
      id: '506',
      slug: 'lip-wardrobe',
      label: { en: 'Buy 3, get 1 free', ar: 'اشترِ 3 واحصل على 1 مجاناً' },
      kind: 'buyget',
      buy: 3,
      free: 1,
    },
  },
  {
    within: 'shop-fragrance/women',
    promotion: {
      id: '507',
      slug: 'scented-gift',
      label: { en: 'Free hand cream with this fragrance', ar: 'كريم لليدين هدية مع هذا العطر' },
      kind: 'gift',
      gift: 'shop-bath-body/body/hand-creams',
    },
  },
  {
    within: 'shop-skincare/face',
    promotion: {
      id: '508',
      slug: 'glow-gift',
      label: { en: 'Free sheet mask with this product', ar: 'ماسك قماشي هدية مع هذا المنتج' },
      kind: 'gift',
      gift: 'shop-skincare/masks/sheet-masks',
      coupon: 'GLOWGIFT',
    },
  },
];
