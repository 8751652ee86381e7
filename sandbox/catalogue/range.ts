import { cares } from './care';
import { shades as tables } from './shades';
import type { Shape } from './types';

type KindRow = [
  slug: string,
  en: string,
  ar: string,
  /** The singular name, with the gender of the Arabic noun. */
  noun: [en: string, ar: string, gender: 'm' | 'f'],
  shape: Shape,
  /** Several sizes are separated by "|": each product is sold in all of them. */
  sizes: string,
  /** The price range in dirhams, from price level 1 to 4. */
  price: [from: number, to: number],
  care: keyof typeof cares,
  /** Effects and ingredients (keys of ./words); without these the products have names of their own. */
  qualities?: string,
  ingredients?: string,
  /** The table of ./shades with their colours. */
  shades?: string,
];

type GroupRow = [slug: string, en: string, ar: string, kinds: KindRow[]];

// prettier-ignore
const rows: [slug: string, en: string, ar: string, groups: GroupRow[]][] = [
  ['makeup', 'Make-up', 'المكياج', [
    ['face', 'Face', 'الوجه', [
      ['foundation', 'Foundation', 'كريم الأساس', ['Foundation', 'كريم أساس', 'm'], 'pump', '30 ml', [59, 265], 'complexion', 'radiant matte longwear satin light', '', 'skin'],
      ['concealer', 'Concealer', 'خافي العيوب', ['Concealer', 'خافي عيوب', 'm'], 'gloss', '7 ml', [39, 145], 'complexion', 'radiant longwear creamy matte light', '', 'skin'],
      ['powder', 'Powder', 'بودرة الوجه', ['Pressed Powder', 'بودرة مضغوطة', 'f'], 'compact', '9 g', [45, 235], 'complexion', 'silky matte radiant satin invisible', '', 'skin'],
      ['blush', 'Blush', 'أحمر الخدود', ['Blush', 'أحمر خدود', 'm'], 'compact', '6 g', [39, 190], 'complexion', 'silky satin matte radiant shimmer', '', 'cheeks'],
      ['highlighter', 'Highlighter', 'الهايلايتر', ['Highlighter', 'هايلايتر', 'm'], 'compact', '8 g', [45, 210], 'complexion', 'radiant shimmer silky sheer', '', 'glow'],
    ]],
    ['eyes', 'Eyes', 'العيون', [
      ['mascara', 'Mascara', 'الماسكارا', ['Mascara', 'ماسكارا', 'f'], 'mascara', '10 ml', [35, 155], 'eyes', 'lashes length waterproof longwear', '', 'lines'],
      ['eyeliner', 'Eyeliner', 'محدد العيون', ['Eyeliner', 'محدد عيون', 'm'], 'pencil', '1.2 g', [25, 120], 'eyes', 'precise waterproof matte longwear', '', 'lines'],
      ['eyeshadow', 'Eyeshadow', 'ظلال العيون', ['Eyeshadow Palette', 'باليت ظلال عيون', 'm'], 'palette', '12 g', [59, 285], 'eyes', 'silky velvet shimmer satin', '', 'lids'],
      ['brows', 'Brows', 'الحواجب', ['Brow Pencil', 'قلم حواجب', 'm'], 'pencil', '1.1 g', [29, 110], 'eyes', 'precise waterproof longwear creamy', '', 'brows'],
    ]],
    ['lips', 'Lips', 'الشفاه', [
      ['lipstick', 'Lipstick', 'أحمر الشفاه', ['Lipstick', 'أحمر شفاه', 'm'], 'lipstick', '3.5 g', [35, 165], 'lips', 'velvet matte satin creamy radiant', '', 'lips'],
      ['lip-gloss', 'Lip gloss', 'ملمع الشفاه', ['Lip Gloss', 'ملمع شفاه', 'm'], 'gloss', '6 ml', [29, 130], 'lips', 'glossy sheer shimmer hydrating', '', 'lips'],
      ['lip-liner', 'Lip liner', 'محدد الشفاه', ['Lip Liner', 'محدد شفاه', 'm'], 'pencil', '1.2 g', [22, 95], 'lips', 'creamy precise matte longwear', '', 'lips'],
    ]],
    ['nails', 'Nails', 'الأظافر', [
      ['nail-polish', 'Nail polish', 'طلاء الأظافر', ['Nail Polish', 'طلاء أظافر', 'm'], 'polish', '11 ml', [19, 89], 'nails', 'glossy creamy sheer shimmer longwear', '', 'nails'],
      ['nail-care', 'Nail care', 'العناية بالأظافر', ['Cuticle Oil', 'زيت للأظافر', 'm'], 'polish', '10 ml', [25, 75], 'nailCare', 'nourishing strengthening rich', 'almond argan olive blossom'],
    ]],
    ['tools', 'Brushes', 'الفرش', [
      ['face-brushes', 'Face brushes', 'فرش الوجه', ['', '', 'f'], 'brush', '1 piece', [39, 165], 'tool'],
      ['eye-brushes', 'Eye and lip brushes', 'فرش العيون والشفاه', ['', '', 'f'], 'slimbrush', '1 piece', [25, 110], 'tool'],
    ]],
  ]],
  ['skincare', 'Skincare', 'العناية بالبشرة', [
    ['cleanse', 'Cleanse', 'التنظيف', [
      ['cleansers', 'Cleansers', 'غسول الوجه', ['Face Wash', 'غسول وجه', 'm'], 'tube', '150 ml', [35, 175], 'cleanser', 'gentle purifying soothing refreshing', 'tea aloe charcoal oat cucumber rice'],
      ['micellar-water', 'Micellar water', 'ماء الميسيلار', ['Micellar Water', 'ماء ميسيلار', 'm'], 'bottle', '400 ml', [29, 110], 'toner', 'gentle soothing refreshing', 'rose cucumber chamomile rice'],
      ['toners', 'Toners', 'التونر', ['Toner', 'تونر', 'm'], 'bottle', '200 ml', [39, 190], 'toner', 'balancing hydrating refreshing radiance', 'rose tea blossom niacinamide centella'],
    ]],
    ['face', 'Face', 'الوجه', [
      ['serums', 'Serums', 'السيروم', ['Serum', 'سيروم', 'm'], 'dropper', '30 ml', [59, 420], 'serum', 'hydrating radiance firming repairing balancing', 'hyaluronic vitamin niacinamide peptides saffron centella'],
      ['day-creams', 'Day creams', 'كريمات النهار', ['Day Cream', 'كريم نهاري', 'm'], 'jar', '50 ml', [49, 390], 'cream', 'hydrating light radiance protecting', 'rose aloe pomegranate hyaluronic tea'],
      ['night-creams', 'Night creams', 'كريمات الليل', ['Night Cream', 'كريم ليلي', 'm'], 'jar', '50 ml', [59, 430], 'cream', 'nourishing repairing firming rich', 'peptides ceramides argan dates lavender'],
      ['eye-care', 'Eye care', 'العناية بالعينين', ['Eye Cream', 'كريم للعينين', 'm'], 'slimtube', '15 ml', [55, 320], 'eyeCare', 'smoothing radiance firming refreshing', 'peptides cucumber vitamin hyaluronic'],
      ['lip-care', 'Lip care', 'العناية بالشفاه', ['Lip Balm', 'بلسم شفاه', 'm'], 'stick', '4.8 g', [12, 75], 'lipCare', 'nourishing hydrating protecting soothing', 'shea honey rose coconut'],
    ]],
    ['masks', 'Masks', 'الماسكات', [
      ['sheet-masks', 'Sheet masks', 'ماسكات قماشية', ['Sheet Mask', 'ماسك قماشي', 'm'], 'sachet', '25 ml', [9, 45], 'mask', 'hydrating soothing radiance refreshing', 'aloe rice tea honey pomegranate hyaluronic'],
      ['clay-masks', 'Clay masks', 'ماسكات الطين', ['Clay Mask', 'ماسك طيني', 'm'], 'jar', '75 ml', [45, 210], 'mask', 'purifying mattifying radiance smoothing', 'charcoal turmeric tea rose salt'],
    ]],
    ['sun', 'Sun care', 'الحماية من الشمس', [
      ['face-sun-care', 'Face sun care', 'واقي شمس للوجه', ['Face Sunscreen SPF 50+', 'واقي شمس للوجه SPF 50+', 'm'], 'slimtube', '50 ml', [49, 195], 'sun', 'invisible light hydrating mattifying', 'aloe tea niacinamide'],
      ['body-sun-care', 'Body sun care', 'واقي شمس للجسم', ['Sun Lotion SPF 50', 'لوشن واقي من الشمس SPF 50', 'm'], 'spray', '200 ml', [55, 165], 'sun', 'light hydrating invisible', 'coconut aloe almond'],
      ['after-sun', 'After sun', 'بعد الشمس', ['After-Sun Gel', 'جل بعد الشمس', 'm'], 'tube', '200 ml', [35, 110], 'body', 'soothing refreshing hydrating', 'aloe cucumber mint'],
    ]],
  ]],
  ['fragrance', 'Fragrance', 'العطور', [
    ['women', 'For women', 'عطور نسائية', [
      ['eau-de-parfum', 'Eau de parfum', 'أو دو بارفان', ['Eau de Parfum', 'أو دو بارفان', 'm'], 'flacon', '30 ml|50 ml|100 ml', [145, 640], 'perfume'],
      ['eau-de-toilette', 'Eau de toilette', 'أو دو تواليت', ['Eau de Toilette', 'أو دو تواليت', 'm'], 'flacon', '50 ml|100 ml', [95, 420], 'perfume'],
      ['body-mists', 'Body mists', 'معطرات الجسم', ['Body Mist', 'معطر جسم', 'm'], 'spray', '250 ml', [35, 120], 'perfume'],
    ]],
    ['men', 'For men', 'عطور رجالية', [
      ['eau-de-parfum-men', 'Eau de parfum', 'أو دو بارفان', ['Eau de Parfum', 'أو دو بارفان', 'm'], 'flacon', '50 ml|100 ml', [165, 660], 'perfume'],
      ['eau-de-toilette-men', 'Eau de toilette', 'أو دو تواليت', ['Eau de Toilette', 'أو دو تواليت', 'm'], 'flacon', '50 ml|100 ml', [95, 410], 'perfume'],
    ]],
    ['oriental', 'Oud and incense', 'العود والبخور', [
      ['perfume-oils', 'Perfume oils', 'الزيوت العطرية', ['Perfume Oil', 'زيت عطري', 'm'], 'attar', '12 ml', [75, 680], 'oud'],
      ['incense', 'Incense', 'البخور', ['Incense', 'بخور', 'm'], 'tin', '60 g', [65, 390], 'oud'],
    ]],
    ['home', 'Home fragrance', 'عطور المنزل', [
      ['candles', 'Candles', 'الشموع', ['Scented Candle', 'شمعة معطرة', 'f'], 'candle', '220 g', [55, 260], 'home'],
      ['diffusers', 'Diffusers', 'موزعات العطر', ['Reed Diffuser', 'موزع عطر بالأعواد', 'm'], 'diffuser', '180 ml', [75, 290], 'home'],
    ]],
  ]],
  ['hair', 'Hair', 'الشعر', [
    ['wash', 'Wash', 'الغسيل', [
      ['shampoo', 'Shampoo', 'الشامبو', ['Shampoo', 'شامبو', 'm'], 'bottle', '300 ml', [22, 135], 'hairWash', 'nourishing volumising strengthening colour balancing', 'argan keratin blackseed mint olive honey'],
      ['conditioner', 'Conditioner', 'البلسم', ['Conditioner', 'بلسم شعر', 'm'], 'tube', '250 ml', [22, 135], 'hairWash', 'nourishing smoothing shine colour curls', 'argan coconut almond keratin shea'],
    ]],
    ['treat', 'Treat', 'العلاج', [
      ['hair-masks', 'Hair masks', 'ماسكات الشعر', ['Hair Mask', 'ماسك للشعر', 'm'], 'tub', '300 ml', [35, 210], 'hairCare', 'repairing nourishing curls shine', 'keratin argan honey shea olive'],
      ['hair-oils', 'Hair oils', 'زيوت الشعر', ['Hair Oil', 'زيت للشعر', 'm'], 'dropper', '100 ml', [29, 220], 'hairCare', 'shine strengthening smoothing nourishing', 'argan blackseed almond coconut'],
      ['scalp-care', 'Scalp care', 'العناية بفروة الرأس', ['Scalp Tonic', 'تونيك لفروة الرأس', 'm'], 'spray', '100 ml', [39, 190], 'hairCare', 'strengthening soothing balancing energising', 'mint cedar tea blackseed'],
    ]],
    ['style', 'Style', 'التصفيف', [
      ['hairsprays', 'Hairsprays', 'مثبتات الشعر', ['Hairspray', 'مثبت شعر', 'm'], 'aerosol', '300 ml', [25, 125], 'hairStyle', 'light volumising shine protecting', 'argan rice'],
      ['styling-creams', 'Styling creams', 'كريمات التصفيف', ['Styling Cream', 'كريم تصفيف', 'm'], 'pump', '200 ml', [29, 140], 'hairStyle', 'curls smoothing shine light', 'coconut almond argan'],
    ]],
    ['colour', 'Colour', 'الصبغات', [
      ['hair-colour', 'Hair colour', 'صبغات الشعر', ['Hair Colour', 'صبغة شعر', 'f'], 'carton', '120 ml', [25, 95], 'hairColour', 'creamy radiant longwear', '', 'hair'],
    ]],
    ['brushes', 'Brushes', 'فرش الشعر', [
      ['hairbrushes', 'Hairbrushes', 'فرش الشعر', ['', '', 'f'], 'hairbrush', '1 piece', [25, 160], 'tool'],
    ]],
  ]],
  ['bath-body', 'Bath & body', 'الاستحمام والجسم', [
    ['bath', 'Bath and shower', 'الاستحمام', [
      ['shower-gels', 'Shower gels', 'جل الاستحمام', ['Shower Gel', 'جل استحمام', 'm'], 'bottle', '250 ml', [17, 95], 'bath', 'refreshing nourishing gentle energising', 'citrus fig blossom almond mint'],
      ['soaps', 'Soaps', 'الصابون', ['Soap', 'صابون', 'm'], 'soap', '150 g', [9, 65], 'bath', 'gentle nourishing purifying', 'olive rose honey charcoal lavender'],
      ['scrubs', 'Scrubs', 'المقشرات', ['Body Scrub', 'مقشر جسم', 'm'], 'tub', '250 g', [39, 165], 'bath', 'smoothing energising radiance', 'salt coconut dates citrus'],
      ['bath-salts', 'Bath salts', 'أملاح الاستحمام', ['Bath Salts', 'أملاح استحمام', 'f'], 'glassjar', '400 g', [35, 140], 'soak', 'soothing energising refreshing', 'lavender rose mint salt'],
    ]],
    ['body', 'Body care', 'العناية بالجسم', [
      ['body-lotions', 'Body lotions', 'لوشن الجسم', ['Body Lotion', 'لوشن للجسم', 'm'], 'pump', '400 ml', [25, 145], 'body', 'hydrating nourishing light soothing', 'oat almond aloe vanilla shea'],
      ['body-butters', 'Body butters', 'زبدة الجسم', ['Body Butter', 'زبدة للجسم', 'f'], 'tub', '200 ml', [35, 160], 'body', 'rich nourishing smoothing', 'shea coconut vanilla fig'],
      ['body-oils', 'Body oils', 'زيوت الجسم', ['Body Oil', 'زيت للجسم', 'm'], 'bottle', '125 ml', [45, 220], 'body', 'nourishing radiance silky', 'argan almond blossom saffron'],
      ['hand-creams', 'Hand creams', 'كريمات اليدين', ['Hand Cream', 'كريم لليدين', 'm'], 'slimtube', '75 ml', [15, 95], 'body', 'repairing nourishing light soothing', 'rose olive lavender honey'],
    ]],
    ['fresh', 'Deodorants', 'مزيلات العرق', [
      ['deodorant-sprays', 'Deodorant sprays', 'مزيلات عرق بخاخة', ['Deodorant Spray', 'مزيل عرق بخاخ', 'm'], 'aerosol', '150 ml', [15, 65], 'fresh', 'refreshing invisible gentle', 'tea blossom citrus'],
      ['deodorant-sticks', 'Deodorant sticks', 'مزيلات عرق صلبة', ['Deodorant Stick', 'مزيل عرق صلب', 'm'], 'widestick', '50 g', [17, 75], 'fresh', 'gentle soothing refreshing', 'oat lavender coconut'],
    ]],
    ['oral', 'Oral care', 'العناية بالفم', [
      ['toothpaste', 'Toothpaste', 'معجون الأسنان', ['Toothpaste', 'معجون أسنان', 'm'], 'slimtube', '75 ml', [9, 45], 'oral', 'whitening refreshing gentle protecting', 'mint charcoal salt'],
      ['toothbrushes', 'Toothbrushes', 'فرش الأسنان', ['', '', 'f'], 'toothbrush', '1 piece', [7, 35], 'tool'],
    ]],
  ]],
  ['wellness', 'Wellness', 'الصحة والعافية', [
    ['vitamins', 'Vitamins', 'الفيتامينات', [
      ['multivitamins', 'Multivitamins', 'الفيتامينات المتعددة', ['', '', 'm'], 'pills', '60 tablets', [45, 165], 'supplement'],
      ['single-vitamins', 'Single vitamins', 'فيتامينات مفردة', ['', '', 'm'], 'pills', '90 tablets', [29, 120], 'supplement'],
      ['trace-elements', 'Magnesium, zinc, iron', 'المغنيسيوم والزنك والحديد', ['', '', 'm'], 'pills', '60 tablets', [35, 120], 'supplement'],
    ]],
    ['daily', 'Everyday balance', 'التوازن اليومي', [
      ['omega', 'Omega', 'أوميغا', ['', '', 'm'], 'pills', '60 capsules', [49, 185], 'supplement'],
      ['sleep', 'Sleep and calm', 'النوم والهدوء', ['', '', 'm'], 'pills', '60 capsules', [45, 160], 'supplement'],
      ['digestion', 'Digestion', 'الهضم', ['', '', 'm'], 'pills', '60 capsules', [45, 170], 'supplement'],
    ]],
    ['beauty', 'Beauty from within', 'الجمال من الداخل', [
      ['collagen', 'Collagen', 'الكولاجين', ['', '', 'm'], 'pouch', '300 g', [89, 320], 'supplement'],
      ['hair-skin-nails', 'Hair, skin and nails', 'الشعر والبشرة والأظافر', ['', '', 'm'], 'pills', '60 gummies', [55, 175], 'supplement'],
    ]],
    ['teas', 'Teas', 'الشاي', [
      ['herbal-teas', 'Herbal teas', 'شاي الأعشاب', ['', '', 'm'], 'carton', '20 sachets', [15, 55], 'brew'],
    ]],
    ['first-aid', 'First aid', 'الإسعافات الأولية', [
      ['plasters', 'Plasters', 'لصقات الجروح', ['', '', 'f'], 'carton', '20 pieces', [9, 35], 'firstAid'],
      ['hand-gels', 'Hand gels', 'معقمات اليدين', ['Cleansing Hand Gel', 'جل معقم لليدين', 'm'], 'pump', '250 ml', [12, 45], 'handGel', 'refreshing gentle hydrating', 'aloe citrus lavender'],
    ]],
  ]],
  ['baby', 'Mother & baby', 'الأم والطفل', [
    ['bath', 'Baby bath', 'استحمام الطفل', [
      ['baby-wash', 'Baby wash', 'غسول الأطفال', ['Baby Wash', 'غسول للأطفال', 'm'], 'pump', '400 ml', [22, 95], 'baby', 'tearless gentle soothing', 'oat chamomile almond'],
      ['baby-lotion', 'Baby lotion', 'لوشن الأطفال', ['Baby Lotion', 'لوشن للأطفال', 'm'], 'bottle', '250 ml', [22, 95], 'baby', 'hydrating soothing gentle', 'oat shea aloe'],
      ['baby-oil', 'Baby oil', 'زيت الأطفال', ['Baby Massage Oil', 'زيت تدليك للأطفال', 'm'], 'bottle', '150 ml', [25, 90], 'baby', 'gentle light nourishing', 'almond olive coconut'],
    ]],
    ['changing', 'Changing', 'تغيير الحفاضات', [
      ['nappies', 'Nappies', 'الحفاضات', ['', '', 'f'], 'softpack', '44 nappies', [35, 95], 'nursery'],
      ['wipes', 'Wipes', 'المناديل المبللة', ['Baby Wipes', 'مناديل مبللة للأطفال', 'f'], 'softpack', '64 wipes', [9, 29], 'baby', 'soft gentle refreshing', 'aloe chamomile cucumber'],
      ['nappy-cream', 'Nappy cream', 'كريم الحفاضات', ['Nappy Cream', 'كريم حفاضات', 'm'], 'tube', '100 ml', [22, 75], 'baby', 'protecting soothing rich', 'oat almond shea'],
    ]],
    ['feeding', 'Feeding', 'الرضاعة', [
      ['baby-bottles', 'Bottles', 'الرضاعات', ['', '', 'f'], 'babybottle', '260 ml', [29, 95], 'nursery'],
      ['soothers', 'Soothers', 'اللهايات', ['', '', 'f'], 'soother', '1 piece', [17, 49], 'nursery'],
    ]],
    ['mother', 'For mothers', 'للأمهات', [
      ['stretch-care', 'Stretch mark care', 'العناية بعلامات التمدد', ['Stretch Mark Cream', 'كريم لعلامات التمدد', 'm'], 'tube', '200 ml', [55, 190], 'mother', 'nourishing rich repairing', 'shea olive argan'],
      ['nursing-care', 'Nursing care', 'العناية أثناء الرضاعة', ['Nursing Balm', 'بلسم للمرضعات', 'm'], 'jar', '30 ml', [39, 110], 'mother', 'soothing protecting gentle', 'shea honey oat'],
    ]],
  ]],
  ['men', 'Men', 'الرجال', [
    ['shaving', 'Shaving', 'الحلاقة', [
      ['razors', 'Razors', 'ماكينات الحلاقة', ['', '', 'f'], 'razor', '1 piece', [25, 165], 'tool'],
      ['shaving-foams', 'Shaving foams', 'رغوة الحلاقة', ['Shaving Foam', 'رغوة حلاقة', 'f'], 'aerosol', '200 ml', [17, 75], 'shave', 'protecting soothing classic refreshing', 'aloe mint sandalwood'],
      ['after-shaves', 'After-shaves', 'ما بعد الحلاقة', ['After-Shave Balm', 'بلسم بعد الحلاقة', 'm'], 'bottle', '100 ml', [35, 170], 'shave', 'soothing refreshing classic', 'sandalwood cedar aloe'],
    ]],
    ['beard', 'Beard', 'اللحية', [
      ['beard-oils', 'Beard oils', 'زيوت اللحية', ['Beard Oil', 'زيت للحية', 'm'], 'dropper', '30 ml', [39, 165], 'beard', 'nourishing classic light', 'cedar argan sandalwood blackseed'],
      ['beard-balms', 'Beard balms', 'بلسم اللحية', ['Beard Balm', 'بلسم للحية', 'm'], 'tin', '60 g', [35, 140], 'beard', 'strengthening classic nourishing', 'shea cedar honey'],
    ]],
    ['face', 'Face', 'الوجه', [
      ['face-wash-men', 'Face wash', 'غسول الوجه', ['Face Wash for Men', 'غسول وجه للرجال', 'm'], 'tube', '150 ml', [25, 110], 'cleanser', 'energising purifying refreshing', 'charcoal mint tea'],
      ['face-cream-men', 'Moisturisers', 'مرطبات الوجه', ['Face Cream for Men', 'كريم وجه للرجال', 'm'], 'jar', '50 ml', [39, 195], 'cream', 'hydrating mattifying energising', 'aloe hyaluronic tea'],
    ]],
    ['body', 'Body', 'الجسم', [
      ['shower-men', 'Shower', 'الاستحمام', ['3-in-1 Shower Gel', 'جل استحمام 3 في 1', 'm'], 'bottle', '400 ml', [19, 85], 'bath', 'energising refreshing classic', 'citrus cedar salt'],
      ['deodorants-men', 'Deodorants', 'مزيلات العرق', ['Deodorant for Men', 'مزيل عرق للرجال', 'm'], 'aerosol', '150 ml', [15, 69], 'fresh', 'refreshing invisible classic', 'cedar mint citrus'],
    ]],
  ]],
];

const words = (list = '') => list.split(' ').filter(Boolean);

function kindOf([slug, en, ar, noun, shape, sizes, price, care, qualities, ingredients, shades]: KindRow) {
  return {
    slug,
    name: { en, ar },
    noun: { en: noun[0], ar: noun[1], gender: noun[2] },
    shape,
    sizes: sizes.split('|'),
    price,
    care: cares[care],
    qualities: words(qualities),
    ingredients: words(ingredients),
    shades: shades ? tables[shades] : [],
  };
}

/** One kind of product, which has a category of its own. */
export type Kind = ReturnType<typeof kindOf>;

/** Departments, their groups, and the kinds of product in each. */
export const range = rows.map(([slug, en, ar, groups]) => ({
  slug: `shop-${slug}`,
  name: { en, ar },
  groups: groups.map(([groupSlug, groupEn, groupAr, kinds]) => ({
    slug: groupSlug,
    name: { en: groupEn, ar: groupAr },
    kinds: kinds.map(kindOf),
  })),
}));
