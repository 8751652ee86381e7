// prettier-ignore
const scents: Record<string, [en: string, ar: string, colour: string]> = {
  floral: ['Floral', 'زهري', '#f0b6bd'],
  oriental: ['Oriental', 'شرقي', '#c8782f'],
  woody: ['Woody', 'خشبي', '#a8703f'],
  fresh: ['Fresh', 'منعش', '#a9d6d3'],
  fruity: ['Fruity', 'فاكهي', '#f2a27e'],
  musky: ['Musky', 'مسكي', '#eadfca'],
  citrus: ['Citrus', 'حمضي', '#f1d878'],
  sweet: ['Sweet', 'حلو', '#e0ab74'],
};

type Name = [en: string, ar: string, scent?: string];

// By the path of their category.
// prettier-ignore
const names: Record<string, Name[]> = {
  'makeup/tools/face-brushes': [
    ['Powder Brush', 'فرشاة بودرة'], ['Foundation Brush', 'فرشاة كريم أساس'], ['Blush Brush', 'فرشاة أحمر خدود'],
    ['Contour Brush', 'فرشاة كونتور'], ['Kabuki Brush', 'فرشاة كابوكي'], ['Highlighter Fan Brush', 'فرشاة هايلايتر مروحية'],
    ['Travel Powder Brush', 'فرشاة بودرة للسفر'], ['Stippling Brush', 'فرشاة تنقيط'],
  ],
  'makeup/tools/eye-brushes': [
    ['Blending Brush', 'فرشاة دمج'], ['Angled Liner Brush', 'فرشاة آيلاينر مائلة'], ['Eyeshadow Brush', 'فرشاة ظلال عيون'],
    ['Brow Brush', 'فرشاة حواجب'], ['Smudge Brush', 'فرشاة تظليل'], ['Crease Brush', 'فرشاة ثنية الجفن'],
    ['Lip Brush', 'فرشاة شفاه'], ['Detail Brush', 'فرشاة تفاصيل'],
  ],
  'fragrance/women/eau-de-parfum': [
    ['Rose at Dawn', 'ورد الفجر', 'floral'], ['Amber Silk', 'حرير العنبر', 'oriental'], ['Moonlit Garden', 'بستان القمر', 'floral'],
    ['Velvet Peony', 'فاوانيا مخملية', 'floral'], ['White Musk Letters', 'رسائل المسك الأبيض', 'musky'], ['Saffron Bloom', 'زهرة الزعفران', 'oriental'],
    ['Golden Evening', 'مساء ذهبي', 'sweet'], ['Cherry Promise', 'وعد الكرز', 'fruity'], ['Tuberose Lantern', 'فانوس مسك الروم', 'floral'],
    ['Vanilla Letter', 'رسالة الفانيلا', 'sweet'], ['Iris Memory', 'ذكرى السوسن', 'musky'], ['Pomegranate Silk', 'حرير الرمان', 'fruity'],
  ],
  'fragrance/women/eau-de-toilette': [
    ['Morning Petals', 'بتلات الصباح', 'floral'], ['Lemon Terrace', 'شرفة الليمون', 'citrus'], ['Sea Lily', 'زنبق البحر', 'fresh'],
    ['Orange Blossom Walk', 'نزهة زهر البرتقال', 'citrus'], ['Pear & Freesia', 'كمثرى وفريزيا', 'fruity'], ['Green Fig', 'تين أخضر', 'fresh'],
    ['Lilac Rain', 'مطر الليلك', 'floral'], ['First Light', 'أول الضوء', 'fresh'], ['Peach Cloud', 'غيمة الخوخ', 'fruity'],
  ],
  'fragrance/women/body-mists': [
    ['Cotton Flower', 'زهرة القطن', 'musky'], ['Coconut Breeze', 'نسيم جوز الهند', 'sweet'], ['Wild Berry', 'توت بري', 'fruity'],
    ['Rose Sorbet', 'مثلج الورد', 'floral'], ['Vanilla Cloud', 'غيمة الفانيلا', 'sweet'], ['Cucumber Water', 'ماء الخيار', 'fresh'],
    ['Mango Grove', 'بستان المانجو', 'fruity'], ['White Tea', 'شاي أبيض', 'fresh'],
  ],
  'fragrance/men/eau-de-parfum-men': [
    ['Cedar Oath', 'عهد الأرز', 'woody'], ['Night Leather', 'جلد الليل', 'oriental'], ['Desert Vetiver', 'فيتيفر الصحراء', 'woody'],
    ['Amber Rider', 'فارس العنبر', 'oriental'], ['Black Cardamom', 'هيل أسود', 'oriental'], ['Smoked Oud', 'عود مدخن', 'woody'],
    ['Northern Pine', 'صنوبر الشمال', 'woody'], ['Harbour at Midnight', 'ميناء منتصف الليل', 'fresh'], ['Tonka & Salt', 'تونكا وملح', 'sweet'],
    ['Falcon', 'صقر', 'oriental'],
  ],
  'fragrance/men/eau-de-toilette-men': [
    ['Blue Coast', 'الساحل الأزرق', 'fresh'], ['Bergamot Drive', 'درب البرغموت', 'citrus'], ['Salt & Cypress', 'ملح وسرو', 'woody'],
    ['Ginger Wind', 'ريح الزنجبيل', 'citrus'], ['Open Sail', 'شراع مفتوح', 'fresh'], ['White Cedar', 'أرز أبيض', 'woody'],
    ['Mint Horizon', 'أفق النعناع', 'fresh'], ['City Rain', 'مطر المدينة', 'fresh'],
  ],
  'fragrance/oriental/perfume-oils': [
    ['Royal Oud', 'عود ملكي', 'oriental'], ['Taif Rose', 'ورد الطائف', 'floral'], ['White Musk', 'مسك أبيض', 'musky'],
    ['Night Amber', 'عنبر الليل', 'oriental'], ['Sandal Cream', 'صندل كريمي', 'woody'], ['Saffron Oud', 'عود الزعفران', 'oriental'],
    ['Pure Musk', 'مسك نقي', 'musky'], ['Oud & Rose', 'عود وورد', 'floral'], ['Black Amber', 'عنبر أسود', 'oriental'],
  ],
  'fragrance/oriental/incense': [
    ['Majlis', 'المجلس', 'woody'], ['Evening of Eid', 'ليلة العيد', 'oriental'], ['Rose & Oud', 'ورد وعود', 'floral'],
    ['Old Souk', 'السوق القديم', 'oriental'], ['Amber Guest', 'ضيف العنبر', 'oriental'], ['Courtyard', 'فناء الدار', 'floral'],
    ['Sandalwood Smoke', 'دخان الصندل', 'woody'], ['Silver Musk', 'مسك فضي', 'musky'],
  ],
  'fragrance/home/candles': [
    ['Fig Courtyard', 'فناء التين', 'fresh'], ['Oud Library', 'مكتبة العود', 'woody'], ['Rose Window', 'نافذة الورد', 'floral'],
    ['Sunday Linen', 'كتان الصباح', 'musky'], ['Cardamom Coffee', 'قهوة بالهيل', 'sweet'], ['Lemon Grove', 'بستان الليمون', 'citrus'],
    ['Winter in the Desert', 'شتاء الصحراء', 'oriental'], ['Vanilla & Fig', 'فانيلا وتين', 'sweet'],
  ],
  'fragrance/home/diffusers': [
    ['White Garden', 'الحديقة البيضاء', 'floral'], ['Sea House', 'بيت البحر', 'fresh'], ['Amber Room', 'غرفة العنبر', 'oriental'],
    ['Orange Terrace', 'شرفة البرتقال', 'citrus'], ['Cedar Stairs', 'سلالم الأرز', 'woody'], ['Peony Hall', 'قاعة الفاوانيا', 'floral'],
    ['Clean Cotton', 'قطن نقي', 'musky'], ['Pomegranate Kitchen', 'مطبخ الرمان', 'fruity'],
  ],
  'hair/brushes/hairbrushes': [
    ['Detangling Brush', 'فرشاة فك التشابك'], ['Paddle Brush', 'فرشاة مسطحة'], ['Round Styling Brush', 'فرشاة تصفيف دائرية'],
    ['Scalp Massage Brush', 'فرشاة تدليك الفروة'], ['Travel Hairbrush', 'فرشاة شعر للسفر'], ['Vented Drying Brush', 'فرشاة تجفيف مهواة'],
    ['Curl Brush', 'فرشاة للشعر المجعد'], ['Smoothing Brush', 'فرشاة تنعيم'],
  ],
  'bath-body/oral/toothbrushes': [
    ['Soft Toothbrush', 'فرشاة أسنان ناعمة'], ['Medium Toothbrush', 'فرشاة أسنان متوسطة'], ['Bamboo Toothbrush', 'فرشاة أسنان من الخيزران'],
    ['Children’s Toothbrush', 'فرشاة أسنان للأطفال'], ['Sensitive Toothbrush', 'فرشاة أسنان للثة الحساسة'], ['Charcoal Toothbrush', 'فرشاة أسنان بالفحم'],
    ['Travel Toothbrush', 'فرشاة أسنان للسفر'],
  ],
  'wellness/vitamins/multivitamins': [
    ['Daily Multivitamin', 'فيتامينات متعددة يومية'], ['Multivitamin for Women', 'فيتامينات متعددة للنساء'], ['Multivitamin for Men', 'فيتامينات متعددة للرجال'],
    ['Multivitamin 50+', 'فيتامينات متعددة لما فوق الخمسين'], ['Vegan Multivitamin', 'فيتامينات متعددة نباتية'], ['Multivitamin for Teens', 'فيتامينات متعددة للمراهقين'],
    ['Active Multivitamin', 'فيتامينات متعددة للرياضيين'], ['Multivitamin with Iron', 'فيتامينات متعددة مع الحديد'],
  ],
  'wellness/vitamins/single-vitamins': [
    ['Vitamin C 1000 mg', 'فيتامين سي 1000 ملغ'], ['Vitamin D3 1000 IU', 'فيتامين د3 1000 وحدة'], ['Vitamin B12', 'فيتامين ب12'],
    ['Vitamin B Complex', 'فيتامين ب المركب'], ['Vitamin E 400 IU', 'فيتامين هـ 400 وحدة'], ['Folic Acid 400 mcg', 'حمض الفوليك 400 ميكروغرام'],
    ['Vitamin D3 & K2', 'فيتامين د3 وك2'], ['Vitamin C with Zinc', 'فيتامين سي مع الزنك'],
  ],
  'wellness/vitamins/trace-elements': [
    ['Magnesium Citrate', 'سترات المغنيسيوم'], ['Zinc 15 mg', 'زنك 15 ملغ'], ['Gentle Iron', 'حديد لطيف على المعدة'],
    ['Calcium & Vitamin D', 'كالسيوم وفيتامين د'], ['Selenium', 'سيلينيوم'], ['Magnesium & B6', 'مغنيسيوم وب6'], ['Potassium', 'بوتاسيوم'],
  ],
  'wellness/daily/omega': [
    ['Omega-3 Fish Oil', 'زيت السمك أوميغا 3'], ['Omega 3-6-9', 'أوميغا 3-6-9'], ['Algae Omega-3', 'أوميغا 3 من الطحالب'],
    ['Cod Liver Oil', 'زيت كبد الحوت'], ['Omega-3 for Children', 'أوميغا 3 للأطفال'], ['High-Strength Omega-3', 'أوميغا 3 عالي التركيز'],
    ['Flaxseed Oil', 'زيت بذر الكتان'],
  ],
  'wellness/daily/sleep': [
    ['Lemon Balm Night Formula', 'تركيبة المليسة الليلية'], ['Magnesium Night Formula', 'تركيبة المغنيسيوم الليلية'], ['Lavender Calm', 'هدوء اللافندر'],
    ['Chamomile & Lavender', 'بابونج ولافندر'], ['Deep Rest Complex', 'مركب الراحة العميقة'], ['Saffron Good Mood', 'زعفران للمزاج الجيد'],
    ['Ashwagandha Balance', 'أشواغاندا للتوازن'],
  ],
  'wellness/daily/digestion': [
    ['Probiotic 10 Billion', 'بروبيوتيك 10 مليارات'], ['Digestive Enzymes', 'إنزيمات هاضمة'], ['Psyllium Fibre', 'ألياف القطونة'],
    ['Peppermint Oil Capsules', 'كبسولات زيت النعناع'], ['Ginger Capsules', 'كبسولات الزنجبيل'], ['Probiotic for Children', 'بروبيوتيك للأطفال'],
    ['Artichoke & Fennel', 'خرشوف وشمر'],
  ],
  'wellness/beauty/collagen': [
    ['Collagen Peptides', 'ببتيدات الكولاجين'], ['Collagen with Vitamin C', 'كولاجين مع فيتامين سي'], ['Beauty Collagen Berry', 'كولاجين الجمال بالتوت'],
    ['Collagen & Hyaluronic Acid', 'كولاجين وحمض الهيالورونيك'], ['Collagen Peach', 'كولاجين بالخوخ'], ['Collagen Unflavoured', 'كولاجين بدون نكهة'],
    ['Collagen & Biotin', 'كولاجين وبيوتين'],
  ],
  'wellness/beauty/hair-skin-nails': [
    ['Biotin 5000 mcg', 'بيوتين 5000 ميكروغرام'], ['Hair, Skin & Nails', 'للشعر والبشرة والأظافر'], ['Silica & Bamboo', 'سيليكا وخيزران'],
    ['Biotin Gummies', 'علكات البيوتين'], ['Primrose Oil', 'زيت زهرة الربيع'], ['Hyaluronic Acid Capsules', 'كبسولات حمض الهيالورونيك'],
    ['Summer Glow Carotene', 'كاروتين لتوهج الصيف'],
  ],
  'wellness/teas/herbal-teas': [
    ['Chamomile Tea', 'شاي البابونج'], ['Peppermint Tea', 'شاي النعناع'], ['Hibiscus Tea', 'شاي الكركديه'], ['Ginger & Lemon Tea', 'شاي الزنجبيل والليمون'],
    ['Sage Tea', 'شاي المريمية'], ['Fennel & Anise Tea', 'شاي الشمر واليانسون'], ['Rose & Cardamom Tea', 'شاي الورد والهيل'], ['Lavender Night Tea', 'شاي اللافندر المسائي'],
  ],
  'wellness/first-aid/plasters': [
    ['Sensitive Plasters', 'لصقات جروح للبشرة الحساسة'], ['Waterproof Plasters', 'لصقات جروح مقاومة للماء'], ['Children’s Plasters', 'لصقات جروح للأطفال'],
    ['Blister Plasters', 'لصقات للبثور'], ['Sterile Dressings', 'ضمادات معقمة'], ['Fabric Plasters', 'لصقات جروح قماشية'],
  ],
  'baby/changing/nappies': [
    ['Newborn Nappies', 'حفاضات لحديثي الولادة'], ['Nappies Size 2', 'حفاضات مقاس 2'], ['Nappies Size 3', 'حفاضات مقاس 3'],
    ['Nappies Size 4', 'حفاضات مقاس 4'], ['Nappy Pants Size 4', 'سراويل حفاضات مقاس 4'], ['Nappy Pants Size 5', 'سراويل حفاضات مقاس 5'],
    ['Night Nappies Size 4', 'حفاضات ليلية مقاس 4'],
  ],
  'baby/feeding/baby-bottles': [
    ['Anti-Colic Bottle', 'رضاعة مضادة للمغص'], ['Glass Baby Bottle', 'رضاعة زجاجية'], ['Natural Flow Bottle', 'رضاعة بتدفق طبيعي'],
    ['First Months Bottle', 'رضاعة الأشهر الأولى'], ['Wide-Neck Bottle', 'رضاعة بعنق واسع'], ['Easy-Grip Bottle', 'رضاعة سهلة الإمساك'],
  ],
  'baby/feeding/soothers': [
    ['Silicone Soother 0-6 Months', 'لهاية سيليكون 0-6 أشهر'], ['Night Soother', 'لهاية ليلية'], ['Silicone Soother 6-18 Months', 'لهاية سيليكون 6-18 شهراً'],
    ['Light Soother', 'لهاية خفيفة'], ['Soft Shield Soother', 'لهاية بحافة ناعمة'],
  ],
  'men/shaving/razors': [
    ['Five-Blade Razor', 'ماكينة حلاقة بخمس شفرات'], ['Safety Razor', 'ماكينة حلاقة كلاسيكية'], ['Sensitive Razor', 'ماكينة حلاقة للبشرة الحساسة'],
    ['Three-Blade Razor', 'ماكينة حلاقة بثلاث شفرات'], ['Travel Razor', 'ماكينة حلاقة للسفر'], ['Weighted Razor', 'ماكينة حلاقة موزونة'],
    ['Precision Razor', 'ماكينة حلاقة دقيقة'],
  ],
};

/** The products of a category that have names of their own; fragrances with their family and its colour. */
export function namedProducts(path: string) {
  return names[path.replace('shop-', '')]?.map(([en, ar, family]) => {
    if (!family) return { name: { en, ar } };
    const [scentEn, scentAr, colour] = scents[family];
    return { name: { en, ar }, scent: { name: { en: scentEn, ar: scentAr }, colour } };
  });
}
