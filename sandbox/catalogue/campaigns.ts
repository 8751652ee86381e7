import type { Language, Text } from './types';

/** The backgrounds of pictures of products and people. */
export type Scene = 'arch' | 'confetti' | 'dunes' | 'leaves' | 'night' | 'petals' | 'silk' | 'water';

/** An advertisement of the shop: its texts, its link, and how its picture is composed. */
export interface Campaign {
  slug: string;
  title: Text;
  line: Text;
  action: Text;
  /** The path of the category that it shows. */
  category: string;
  /** The path of its link in the web shop, if not the category's. */
  leadsTo?: string;
  scene: Scene;
  /** The background colour, and the accent colour. */
  colours: [string, string];
}

const shopNow: Text = { en: 'Shop now', ar: 'تسوق الآن' };
const discover: Text = { en: 'Discover', ar: 'اكتشف المزيد' };

export const campaigns: Campaign[] = [
  {
    slug: 'rose-season',
    title: { en: 'The season of roses', ar: 'موسم الورد' },
    line: { en: 'Serums and creams that wake up the glow', ar: 'سيروم وكريمات توقظ إشراقتك' },
    action: shopNow,
    category: 'shop-skincare/face',
    scene: 'petals',
    colours: ['#f6d5d6', '#d9798d'],
  },
  {
    slug: 'scent-of-evening',
    title: { en: 'A scent for every evening', ar: 'عطر لكل مساء' },
    line: { en: 'New perfumes, from rose to amber', ar: 'عطور جديدة من الورد إلى العنبر' },
    action: discover,
    category: 'shop-fragrance/women',
    scene: 'silk',
    colours: ['#efd9c6', '#c98f76'],
  },
  {
    slug: 'colour-story',
    title: { en: 'Colour, told by you', ar: 'لون يحكي قصتك' },
    line: { en: 'Lips, eyes and nails in this season’s shades', ar: 'شفاه وعيون وأظافر بألوان الموسم' },
    action: shopNow,
    category: 'shop-makeup',
    scene: 'arch',
    colours: ['#f3c9b8', '#c4505a'],
  },
  {
    slug: 'summer-shield',
    title: { en: 'Summer, well protected', ar: 'صيف بحماية كاملة' },
    line: { en: 'Light sun care for face and body', ar: 'عناية خفيفة من الشمس للوجه والجسم' },
    action: shopNow,
    category: 'shop-skincare/sun',
    scene: 'dunes',
    colours: ['#fbe3b4', '#ee9b4f'],
  },
  {
    slug: 'big-hydration',
    title: { en: 'Drink up, skin', ar: 'جرعة ترطيب لبشرتك' },
    line: { en: 'Moisture that stays all day', ar: 'ترطيب يدوم طوال اليوم' },
    action: discover,
    category: 'shop-skincare/cleanse',
    scene: 'water',
    colours: ['#d9ecf3', '#7fb9d2'],
  },
  {
    slug: 'hair-garden',
    title: { en: 'Hair, straight from the garden', ar: 'عناية بالشعر من قلب الحديقة' },
    line: {
      en: 'Argan, olive and honey: 20% off when you buy 2',
      ar: 'أرغان وزيتون وعسل: خصم 20% عند شراء 2',
    },
    action: shopNow,
    category: 'shop-hair',
    leadsTo: 'promotion/hair-duo',
    scene: 'leaves',
    colours: ['#dfe7cf', '#6f8f58'],
  },
  {
    slug: 'hammam-days',
    title: { en: 'Your own hammam', ar: 'حمّامك الخاص' },
    line: { en: 'Buy 1, get 1 free on bath and shower', ar: 'اشترِ 1 واحصل على 1 مجاناً من منتجات الاستحمام' },
    action: shopNow,
    category: 'shop-bath-body',
    leadsTo: 'promotion/buy-1-get-1-free',
    scene: 'arch',
    colours: ['#ecd8bf', '#7d9a86'],
  },
  {
    slug: 'little-ones',
    title: { en: 'Softness for little ones', ar: 'نعومة لصغارك' },
    line: { en: 'Gentle care from the first day', ar: 'عناية لطيفة من اليوم الأول' },
    action: shopNow,
    category: 'shop-baby',
    scene: 'confetti',
    colours: ['#d5e6f3', '#f6cfc4'],
  },
  {
    slug: 'feel-good',
    title: { en: 'Feel good, every day', ar: 'صحة جيدة كل يوم' },
    line: { en: 'Extra 15% off vitamins', ar: 'خصم إضافي 15% على الفيتامينات' },
    action: shopNow,
    category: 'shop-wellness',
    leadsTo: 'promotion/healthy-start',
    scene: 'leaves',
    colours: ['#fbe9c8', '#e2a045'],
  },
  {
    slug: 'gentlemen',
    title: { en: 'Made for gentlemen', ar: 'للرجل الأنيق' },
    line: { en: 'Shaving, beard and scent in good company', ar: 'حلاقة ولحية وعطر بأفضل صحبة' },
    action: discover,
    category: 'shop-men',
    scene: 'silk',
    colours: ['#2c3a45', '#a98254'],
  },
  {
    slug: 'oud-nights',
    title: { en: 'Nights of oud', ar: 'ليالي العود' },
    line: { en: 'Gifts for family evenings', ar: 'هدايا لأمسيات العائلة' },
    action: discover,
    category: 'shop-fragrance/oriental',
    scene: 'night',
    colours: ['#1f2547', '#dcb267'],
  },
  {
    slug: 'big-sale',
    title: { en: 'Up to 50% off', ar: 'خصم حتى 50%' },
    line: { en: 'On favourites from every department', ar: 'على المنتجات المفضلة من كل الأقسام' },
    action: shopNow,
    category: 'shop-makeup/lips',
    leadsTo: 'offers',
    scene: 'confetti',
    colours: ['#b3123f', '#f7b7a3'],
  },
];

/** The picture of a campaign in the given size, with its texts when a language is given. */
export function bannerPath({ slug }: Campaign, width: number, height: number, language?: Language) {
  return `/pictures/files/banners/${slug}/${width}x${height}${language ? `-${language}` : ''}.svg`;
}
