import type { Text } from './types';

// English, then Arabic after a masculine and after a feminine noun.
// prettier-ignore
const qualityRows: Record<string, [en: string, masculine: string, feminine?: string]> = {
  hydrating: ['Hydrating', 'مرطب', 'مرطبة'],
  soothing: ['Soothing', 'مهدئ', 'مهدئة'],
  nourishing: ['Nourishing', 'مغذي', 'مغذية'],
  radiance: ['Radiance', 'لإشراقة طبيعية'],
  firming: ['Firming', 'لشد البشرة'],
  repairing: ['Repairing', 'مرمم', 'مرممة'],
  purifying: ['Purifying', 'منقي', 'منقية'],
  refreshing: ['Refreshing', 'منعش', 'منعشة'],
  gentle: ['Gentle', 'لطيف', 'لطيفة'],
  light: ['Lightweight', 'خفيف', 'خفيفة'],
  rich: ['Rich', 'غني', 'غنية'],
  smoothing: ['Smoothing', 'منعم', 'منعمة'],
  energising: ['Energising', 'منشط', 'منشطة'],
  protecting: ['Protecting', 'واقي', 'واقية'],
  invisible: ['Invisible', 'غير مرئي', 'غير مرئية'],
  mattifying: ['Mattifying', 'لمظهر مطفي'],
  strengthening: ['Strengthening', 'مقوي', 'مقوية'],
  volumising: ['Volumising', 'لكثافة الشعر'],
  shine: ['Shine', 'للمعان الشعر'],
  curls: ['Curl-Defining', 'لتحديد التجعيدات'],
  colour: ['Colour-Protecting', 'للشعر المصبوغ'],
  balancing: ['Balancing', 'موازن', 'موازنة'],
  matte: ['Matte', 'مات'],
  velvet: ['Velvet', 'مخملي', 'مخملية'],
  satin: ['Satin', 'بلمسة الساتان'],
  radiant: ['Radiant', 'مشرق', 'مشرقة'],
  longwear: ['Longwear', 'طويل الثبات', 'طويلة الثبات'],
  sheer: ['Sheer', 'شفاف', 'شفافة'],
  creamy: ['Creamy', 'كريمي', 'كريمية'],
  silky: ['Silky', 'حريري', 'حريرية'],
  shimmer: ['Shimmer', 'متلألئ', 'متلألئة'],
  glossy: ['High-Shine', 'فائق اللمعان', 'فائقة اللمعان'],
  waterproof: ['Waterproof', 'مقاوم للماء', 'مقاومة للماء'],
  lashes: ['Volume', 'لكثافة الرموش'],
  length: ['Lengthening', 'لتطويل الرموش'],
  precise: ['Precision', 'دقيق', 'دقيقة'],
  soft: ['Extra-Soft', 'فائق النعومة', 'فائقة النعومة'],
  tearless: ['Tear-Free', 'بدون دموع'],
  classic: ['Classic', 'كلاسيكي', 'كلاسيكية'],
  whitening: ['Whitening', 'مبيض للأسنان'],
};

// prettier-ignore
const ingredientRows: Record<string, [en: string, ar: string, label: string, colour: string, enMerit: string, arMerit: string]> = {
  rose: ['Rosewater', 'ماء الورد', 'Rosa Damascena Flower Water', '#e6a3b0', 'Rosewater from fresh damask petals calms and refreshes.', 'ماء الورد الدمشقي يهدئ وينعش.'],
  aloe: ['Aloe Vera', 'الصبار', 'Aloe Barbadensis Leaf Juice', '#a3cb98', 'Aloe vera cools and comforts from the first touch.', 'يمنح الصبار إحساساً بالانتعاش والراحة من أول لمسة.'],
  argan: ['Argan Oil', 'زيت الأرغان', 'Argania Spinosa Kernel Oil', '#d99f4c', 'Cold-pressed argan oil nourishes without weighing down.', 'زيت الأرغان المعصور على البارد يغذي بلا ثقل.'],
  niacinamide: ['Niacinamide', 'النياسيناميد', 'Niacinamide', '#bccbe8', 'Niacinamide refines pores and evens out tone.', 'يساعد النياسيناميد على تنقية المسام وتوحيد اللون.'],
  vitamin: ['Vitamin C', 'فيتامين سي', 'Ascorbyl Glucoside', '#f2a33c', 'Vitamin C brings brightness back to tired skin.', 'يعيد فيتامين سي الإشراق إلى البشرة المتعبة.'],
  hyaluronic: ['Hyaluronic Acid', 'حمض الهيالورونيك', 'Sodium Hyaluronate', '#9fcfe4', 'Hyaluronic acid binds moisture and keeps it for hours.', 'يحتفظ حمض الهيالورونيك بالرطوبة لساعات.'],
  tea: ['Green Tea', 'الشاي الأخضر', 'Camellia Sinensis Leaf Extract', '#9dbd78', 'Green tea protects against the traces of a city day.', 'يحمي الشاي الأخضر من آثار يوم في المدينة.'],
  chamomile: ['Chamomile', 'البابونج', 'Chamomilla Recutita Flower Extract', '#efd36d', 'Chamomile is kind to the most sensitive skin.', 'البابونج لطيف حتى على أكثر أنواع البشرة حساسية.'],
  shea: ['Shea Butter', 'زبدة الشيا', 'Butyrospermum Parkii Butter', '#e6cfa6', 'Shea butter melts in and leaves lasting softness.', 'تذوب زبدة الشيا وتترك نعومة تدوم.'],
  coconut: ['Coconut', 'جوز الهند', 'Cocos Nucifera Oil', '#e9dccb', 'Coconut softens and leaves a hint of the sea.', 'ينعم جوز الهند ويترك نسمة من البحر.'],
  honey: ['Honey', 'العسل', 'Mel', '#e0a237', 'Honey from mountain blossoms softens and protects.', 'عسل الأزهار الجبلية ينعم ويحمي.'],
  oat: ['Oat Milk', 'حليب الشوفان', 'Avena Sativa Kernel Extract', '#dcc7a3', 'Oat milk wraps dry skin in comfort.', 'يغمر حليب الشوفان البشرة الجافة بالراحة.'],
  almond: ['Almond Oil', 'زيت اللوز', 'Prunus Amygdalus Dulcis Oil', '#e0bd8f', 'Sweet almond oil leaves everything it touches supple.', 'زيت اللوز الحلو يمنح الليونة لكل ما يلمسه.'],
  saffron: ['Saffron', 'الزعفران', 'Crocus Sativus Flower Extract', '#d9622b', 'Hand-picked saffron lends a warm, even glow.', 'يمنح الزعفران المقطوف يدوياً توهجاً دافئاً ومتجانساً.'],
  pomegranate: ['Pomegranate', 'الرمان', 'Punica Granatum Extract', '#c2344d', 'Pomegranate is rich in what keeps skin young.', 'الرمان غني بما يحافظ على شباب البشرة.'],
  cucumber: ['Cucumber', 'الخيار', 'Cucumis Sativus Fruit Extract', '#93c49a', 'Cucumber refreshes like a cool morning.', 'ينعش الخيار كصباح بارد.'],
  lavender: ['Lavender', 'اللافندر', 'Lavandula Angustifolia Oil', '#ad9ad3', 'Lavender from high fields brings the evening calm.', 'يجلب اللافندر هدوء المساء.'],
  charcoal: ['Charcoal', 'الفحم النباتي', 'Charcoal Powder', '#55555c', 'Plant charcoal draws out what the day left behind.', 'يسحب الفحم النباتي ما خلّفه النهار.'],
  turmeric: ['Turmeric', 'الكركم', 'Curcuma Longa Root Extract', '#e2a321', 'Turmeric wakes up a dull complexion.', 'يوقظ الكركم البشرة الباهتة.'],
  dates: ['Date Extract', 'خلاصة التمر', 'Phoenix Dactylifera Fruit Extract', '#9a5a35', 'Dates, the treasure of the oasis, restore and smooth.', 'التمر كنز الواحة، يجدد وينعم.'],
  blackseed: ['Black Seed Oil', 'زيت الحبة السوداء', 'Nigella Sativa Seed Oil', '#6b5643', 'Black seed oil has been trusted for generations.', 'زيت الحبة السوداء موضع ثقة منذ أجيال.'],
  blossom: ['Orange Blossom', 'زهر البرتقال', 'Citrus Aurantium Flower Water', '#f3bf7c', 'Orange blossom lifts the mood with its bright scent.', 'يرفع زهر البرتقال المزاج برائحته المشرقة.'],
  fig: ['Fig', 'التين', 'Ficus Carica Fruit Extract', '#8e5b78', 'Ripe fig softens and smells of late summer.', 'التين الناضج ينعم وتفوح منه رائحة آخر الصيف.'],
  ceramides: ['Ceramides', 'السيراميد', 'Ceramide NP', '#c9d4df', 'Ceramides rebuild the barrier that keeps moisture in.', 'يعيد السيراميد بناء الحاجز الذي يحفظ الرطوبة.'],
  peptides: ['Peptides', 'الببتيدات', 'Palmitoyl Tripeptide-1', '#d0b9da', 'Peptides support firmness where lines begin.', 'تدعم الببتيدات تماسك البشرة حيث تبدأ الخطوط.'],
  centella: ['Centella', 'السنتيلا', 'Centella Asiatica Extract', '#8fb98b', 'Centella settles redness quickly.', 'تهدئ السنتيلا الاحمرار بسرعة.'],
  rice: ['Rice Water', 'ماء الأرز', 'Oryza Sativa Extract', '#e2dbcb', 'Rice water is an old secret for smoothness and light.', 'ماء الأرز سر قديم للنعومة والإشراق.'],
  mint: ['Mint', 'النعناع', 'Mentha Piperita Leaf Water', '#86cbaf', 'Garden mint leaves a clean, cool feeling.', 'يترك نعناع الحديقة إحساساً بالنظافة والبرودة.'],
  citrus: ['Citrus', 'الحمضيات', 'Citrus Limon Peel Oil', '#f2ca44', 'Sun-ripened citrus gives a lively start.', 'تمنح الحمضيات الناضجة بداية مليئة بالحيوية.'],
  sandalwood: ['Sandalwood', 'خشب الصندل', 'Santalum Album Oil', '#b98a5e', 'Sandalwood rounds it off with a warm, creamy scent.', 'يضيف خشب الصندل رائحة دافئة وناعمة.'],
  vanilla: ['Vanilla', 'الفانيلا', 'Vanilla Planifolia Fruit Extract', '#ecd6a0', 'Vanilla wraps it all in a soft, sweet scent.', 'تغمره الفانيلا برائحة ناعمة وحلوة.'],
  olive: ['Olive Oil', 'زيت الزيتون', 'Olea Europaea Fruit Oil', '#a8ab5a', 'First-press olive oil cares the way grandmothers knew.', 'زيت الزيتون البكر يعتني كما عرفت الجدات.'],
  keratin: ['Keratin', 'الكيراتين', 'Hydrolyzed Keratin', '#d3ab80', 'Keratin fills in what heat and sun have taken.', 'يعوض الكيراتين ما أخذته الحرارة والشمس.'],
  cedar: ['Cedarwood', 'خشب الأرز', 'Cedrus Atlantica Bark Oil', '#9c6b48', 'Cedarwood adds a dry, calm note.', 'يضيف خشب الأرز نفحة جافة وهادئة.'],
  salt: ['Sea Salt', 'ملح البحر', 'Maris Sal', '#aecbd4', 'Sea salt polishes and wakes up the skin.', 'يصقل ملح البحر البشرة ويوقظها.'],
};

/** An effect or finish of a product. */
export function quality(key: string, gender: 'm' | 'f') {
  const [en, masculine, feminine = masculine] = qualityRows[key];
  return { name: { en, ar: masculine }, arAfterNoun: gender === 'f' ? feminine : masculine };
}

/** The ingredient that a product is named after: as printed on the label, with its colour and benefit. */
export function mainIngredientOf(key: string) {
  const [en, ar, label, colour, enMerit, arMerit] = ingredientRows[key];
  return { name: { en, ar }, label, colour, merit: { en: enMerit, ar: arMerit } };
}

// Counts are above ten, where Arabic uses the singular.
const units: Record<string, string> = {
  ml: 'مل',
  g: 'غ',
  m: 'م',
  capsules: 'كبسولة',
  tablets: 'قرصاً',
  gummies: 'حبة',
  sachets: 'كيساً',
  pieces: 'قطعة',
  nappies: 'حفاضاً',
  wipes: 'منديلاً',
};

export function sizeText(size: string): Text {
  const [count, unit] = size.split(' ');
  return { en: size, ar: count === '1' ? 'قطعة واحدة' : `${count} ${units[unit]}` };
}
