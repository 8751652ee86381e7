type Pair = [en: string, ar: string];

/** The texts that products with the same use share. `opening` and `closing` begin and end the description. */
interface Care {
  opening: Pair;
  closing: Pair;
  howToUse: Pair;
  /** The first ingredients on the label. The one that the product is named after follows them. */
  base: string;
  cautions: Pair;
}

const skinCautions: Pair = [
  'For external use only. Avoid contact with the eyes. Stop using it if irritation occurs.',
  'للاستعمال الخارجي فقط. تجنب ملامسة العينين. توقف عن الاستخدام عند حدوث تهيج.',
];
const foodCautions: Pair = [
  'Do not exceed the daily amount. Not a replacement for a varied diet. Ask your doctor if you are pregnant or take medicine. Keep out of reach of children.',
  'لا تتجاوز الكمية اليومية. لا يغني عن نظام غذائي متنوع. استشر طبيبك في حالة الحمل أو تناول الأدوية. يحفظ بعيداً عن متناول الأطفال.',
];
const flameCautions: Pair = [
  'Flammable: keep away from heat and flames. Keep out of reach of children.',
  'قابل للاشتعال: يحفظ بعيداً عن الحرارة واللهب وعن متناول الأطفال.',
];
const thingCautions: Pair = [
  'Keep clean and dry. Replace when worn. Keep small parts away from children.',
  'يحفظ نظيفاً وجافاً ويستبدل عند التلف. أبعد القطع الصغيرة عن الأطفال.',
];

export const cares = {
  cleanser: {
    opening: [
      'Takes off make-up, sunscreen and the dust of the day without leaving skin tight.',
      'يزيل المكياج وواقي الشمس وغبار اليوم دون أن يترك البشرة مشدودة.',
    ],
    closing: ['Soap-free and suitable for morning and evening.', 'خالٍ من الصابون ومناسب للصباح والمساء.'],
    howToUse: [
      'Massage over damp skin with your fingertips, then rinse with lukewarm water.',
      'يدلك على البشرة الرطبة بأطراف الأصابع ثم يشطف بالماء الفاتر.',
    ],
    base: 'Aqua, Glycerin, Coco-Glucoside, Sodium Cocoyl Glutamate',
    cautions: skinCautions,
  },
  serum: {
    opening: [
      'A few drops with a clear purpose: a concentrated formula that sinks in within seconds.',
      'قطرات قليلة بهدف واضح: تركيبة مركزة تمتصها البشرة خلال ثوانٍ.',
    ],
    closing: [
      'Layers well under cream and sunscreen. Fragrance-free.',
      'ينسجم مع الكريم وواقي الشمس. خالٍ من العطور.',
    ],
    howToUse: [
      'Press three to four drops onto clean skin, morning and evening, before your cream.',
      'توضع ثلاث إلى أربع قطرات على البشرة النظيفة صباحاً ومساءً قبل الكريم.',
    ],
    base: 'Aqua, Propanediol, Glycerin, Pentylene Glycol',
    cautions: skinCautions,
  },
  cream: {
    opening: [
      'Comfort that lasts: it melts into the skin and leaves no film behind.',
      'راحة تدوم: يذوب في البشرة ولا يترك أي أثر.',
    ],
    closing: ['Tested under dermatological control.', 'مختبر تحت إشراف أطباء الجلد.'],
    howToUse: [
      'Smooth over clean face and neck with upward strokes.',
      'يوزع على الوجه والرقبة النظيفين بحركات صاعدة.',
    ],
    base: 'Aqua, Glycerin, Caprylic/Capric Triglyceride, Cetearyl Alcohol, Squalane',
    cautions: skinCautions,
  },
  toner: {
    opening: [
      'The step that skin remembers: it takes off the last traces and leaves it fresh and ready.',
      'خطوة تتذكرها البشرة: يزيل آخر الآثار ويتركها منتعشة ومستعدة.',
    ],
    closing: ['No rinsing needed. Free of alcohol.', 'لا يحتاج إلى شطف وخالٍ من الكحول.'],
    howToUse: [
      'Soak a cotton pad and sweep it over face, eyes and neck until it stays clean.',
      'تبلل قطنة وتمرر على الوجه والعينين والرقبة حتى تبقى نظيفة.',
    ],
    base: 'Aqua, Glycerin, Poloxamer 184, Panthenol',
    cautions: skinCautions,
  },
  eyeCare: {
    opening: [
      'For the thinnest skin of the face: light, cooling and awake after short nights too.',
      'لأرق مناطق الوجه: خفيف ومنعش ويوقظ النظرة حتى بعد الليالي القصيرة.',
    ],
    closing: ['Tested by eye doctors.', 'مختبر من أطباء العيون.'],
    howToUse: [
      'Pat in a rice-grain amount from the inner to the outer corner.',
      'تربت كمية بحجم حبة الأرز من الزاوية الداخلية إلى الخارجية.',
    ],
    base: 'Aqua, Glycerin, Squalane, Caffeine',
    cautions: skinCautions,
  },
  lipCare: {
    opening: [
      'Soft lips in one stroke, in dry air-conditioned rooms and in the desert wind.',
      'شفاه ناعمة بلمسة واحدة، في الغرف المكيفة وفي رياح الصحراء.',
    ],
    closing: ['Fits in every pocket.', 'يناسب كل جيب.'],
    howToUse: ['Apply as often as you like, and generously at night.', 'يوضع كلما رغبت وبسخاء قبل النوم.'],
    base: 'Ricinus Communis Seed Oil, Cera Alba, Tocopherol',
    cautions: skinCautions,
  },
  mask: {
    opening: [
      'Ten quiet minutes that you can see: skin looks rested, soft and clear.',
      'عشر دقائق هادئة تظهر نتيجتها: بشرة مرتاحة وناعمة وصافية.',
    ],
    closing: ['A weekly ritual for every skin type.', 'طقس أسبوعي لكل أنواع البشرة.'],
    howToUse: [
      'Apply to clean skin, leave on for ten minutes, then take off and pat in what remains.',
      'يوضع على البشرة النظيفة لمدة عشر دقائق ثم يزال ويربت على ما تبقى.',
    ],
    base: 'Aqua, Glycerin, Butylene Glycol, Kaolin, Allantoin',
    cautions: skinCautions,
  },
  sun: {
    opening: [
      'High protection for long summers: shields against UVA and UVB and stays comfortable in the heat.',
      'حماية عالية للصيف الطويل: يحمي من الأشعة فوق البنفسجية ويبقى مريحاً في الحر.',
    ],
    closing: ['Water-resistant, without white traces.', 'مقاوم للماء ولا يترك أثراً أبيض.'],
    howToUse: [
      'Apply generously before going out and again every two hours, after swimming and towelling.',
      'يوضع بسخاء قبل الخروج ويجدد كل ساعتين وبعد السباحة والتجفيف.',
    ],
    base: 'Aqua, Ethylhexyl Triazone, Bis-Ethylhexyloxyphenol Methoxyphenyl Triazine, Glycerin',
    cautions: [
      'Avoid the midday sun. Keep babies and small children out of direct sunlight.',
      'تجنب شمس الظهيرة. أبعد الرضع والأطفال الصغار عن أشعة الشمس المباشرة.',
    ],
  },
  complexion: {
    opening: [
      'Skin, only better: it blends in one stroke and stays fresh in warm weather.',
      'بشرتك ولكن أجمل: يندمج بلمسة واحدة ويبقى منتعشاً في الجو الدافئ.',
    ],
    closing: ['Does not settle into fine lines.', 'لا يتجمع في الخطوط الدقيقة.'],
    howToUse: [
      'Apply from the centre of the face outwards with a brush, a sponge or your fingertips.',
      'يوزع من وسط الوجه إلى الخارج بالفرشاة أو الإسفنجة أو أطراف الأصابع.',
    ],
    base: 'Mica, Dimethicone, Silica, Isododecane, Tocopherol, Iron Oxides',
    cautions: skinCautions,
  },
  eyes: {
    opening: [
      'Made for eyes that tell stories: rich colour from the first stroke, from morning coffee to late dinner.',
      'صُمم لعيون تروي الحكايات: لون غني من أول لمسة، من قهوة الصباح إلى عشاء متأخر.',
    ],
    closing: ['Suitable for contact-lens wearers.', 'مناسب لمستخدمي العدسات اللاصقة.'],
    howToUse: [
      'Build up in thin layers and let each one dry. Take off with an eye make-up remover.',
      'يوضع على طبقات رقيقة مع ترك كل طبقة لتجف، ويزال بمزيل مكياج العيون.',
    ],
    base: 'Aqua, Cera Alba, Copernicia Cerifera Cera, Glycerin, Iron Oxides',
    cautions: skinCautions,
  },
  lips: {
    opening: [
      'One stroke, full colour: it glides on, feels like nothing and keeps lips soft.',
      'لمسة واحدة ولون كامل: ينساب بسهولة وخفة ويحافظ على نعومة الشفاه.',
    ],
    closing: ['With a hint of vanilla, and no dry feeling.', 'بلمسة من الفانيلا ودون إحساس بالجفاف.'],
    howToUse: [
      'Start at the centre of the upper lip and follow the shape outwards.',
      'ابدئي من منتصف الشفة العليا واتبعي شكلها نحو الخارج.',
    ],
    base: 'Ricinus Communis Seed Oil, Candelilla Cera, Tocopherol, Iron Oxides',
    cautions: skinCautions,
  },
  nails: {
    opening: [
      'Salon shine at home: an even finish in two coats, without streaks.',
      'لمعان الصالون في المنزل: طبقتان متجانستان دون خطوط.',
    ],
    closing: [
      'Vegan formula without ten of the usual irritants.',
      'تركيبة نباتية خالية من عشرة مهيجات شائعة.',
    ],
    howToUse: [
      'Apply two thin coats to clean, dry nails and let each dry for two minutes.',
      'توضع طبقتان رقيقتان على أظافر نظيفة وجافة وتترك كل طبقة دقيقتين لتجف.',
    ],
    base: 'Ethyl Acetate, Butyl Acetate, Nitrocellulose, Silica',
    cautions: flameCautions,
  },
  nailCare: {
    opening: [
      'A drop a day for strong nails and soft cuticles, between two colours or on its own.',
      'قطرة يومياً لأظافر قوية وجلد ناعم حولها، بين لونين أو وحده.',
    ],
    closing: ['Absorbs in a minute.', 'يُمتص خلال دقيقة.'],
    howToUse: ['Brush onto nails and cuticles and massage in.', 'يوزع على الأظافر والجلد حولها ويدلك.'],
    base: 'Vitis Vinifera Seed Oil, Tocopherol, Parfum',
    cautions: skinCautions,
  },
  tool: {
    opening: [
      'Well balanced in the hand and made to last: a tool that makes the daily routine easier.',
      'متوازن في اليد ومصنوع ليدوم: أداة تسهل العناية اليومية.',
    ],
    closing: ['Comes with a cover for travelling.', 'يأتي مع غطاء للسفر.'],
    howToUse: [
      'Clean once a week with mild soap and leave to dry flat.',
      'ينظف مرة في الأسبوع بصابون لطيف ويترك ليجف أفقياً.',
    ],
    base: 'Beech wood, synthetic fibres, aluminium',
    cautions: thingCautions,
  },
  perfume: {
    opening: [
      'A scent that opens softly, stays close and is remembered.',
      'عطر يبدأ بهدوء ويبقى قريباً ويُذكر.',
    ],
    closing: ['Comes in a gift-worthy box.', 'يأتي في علبة تليق بالإهداء.'],
    howToUse: [
      'Spray on wrists, neck and behind the ears from a hand’s width away. Do not rub.',
      'يرش على المعصمين والرقبة وخلف الأذنين من مسافة قريبة دون فرك.',
    ],
    base: 'Alcohol Denat., Parfum, Aqua, Linalool, Limonene, Citronellol',
    cautions: flameCautions,
  },
  oud: {
    opening: [
      'The heart of Arabian hospitality: deep, warm and generous, blended by hand in small batches.',
      'قلب الضيافة العربية: عميق ودافئ وسخي، يُمزج يدوياً بكميات صغيرة.',
    ],
    closing: ['For family evenings, feasts and Fridays.', 'لأمسيات العائلة والأعياد وأيام الجمعة.'],
    howToUse: [
      'Oil: dab on the pulse points. Incense: lay a small piece on glowing coal and let the smoke rise.',
      'الزيت: يوضع على نقاط النبض. البخور: توضع قطعة صغيرة على الجمر ويترك الدخان ليتصاعد.',
    ],
    base: 'Aquilaria Agallocha Wood Oil, Parfum, Linalool',
    cautions: flameCautions,
  },
  home: {
    opening: [
      'Fills the room slowly, like a window opened to a garden.',
      'يملأ الغرفة ببطء كنافذة تُفتح على حديقة.',
    ],
    closing: ['The glass can be used again afterwards.', 'يمكن استخدام الزجاج بعد ذلك.'],
    howToUse: [
      'Set on an even surface, away from draughts. Enjoy for up to four hours at a time.',
      'يوضع على سطح مستوٍ بعيداً عن تيارات الهواء ويستمتع به لأربع ساعات كحد أقصى.',
    ],
    base: 'Parfum, Linalool, Limonene, Citronellol',
    cautions: flameCautions,
  },
  hairWash: {
    opening: [
      'Cleans thoroughly yet gently and leaves hair easy to comb.',
      'ينظف بعمق ولطف ويترك الشعر سهل التمشيط.',
    ],
    closing: ['Free of sulphates and silicones.', 'خالٍ من الكبريتات والسيليكون.'],
    howToUse: [
      'Work into wet hair from the roots to the ends, then rinse well.',
      'يوزع على الشعر المبلل من الجذور إلى الأطراف ثم يشطف جيداً.',
    ],
    base: 'Aqua, Sodium Cocoyl Isethionate, Cocamidopropyl Betaine, Glycerin',
    cautions: skinCautions,
  },
  hairCare: {
    opening: [
      'For lengths that have seen sun, sea and hairdryers: it restores softness where it is missing.',
      'للأطراف التي تعرضت للشمس والبحر ومجفف الشعر: يعيد النعومة حيث تنقص.',
    ],
    closing: ['Hair stays light and moves freely.', 'يبقى الشعر خفيفاً وحر الحركة.'],
    howToUse: [
      'Spread a little through lengths and ends, comb through and leave on for as long as you like.',
      'توزع كمية قليلة على طول الشعر والأطراف ثم يمشط ويترك المدة التي ترغب بها.',
    ],
    base: 'Aqua, Cetearyl Alcohol, Behentrimonium Chloride, Glycerin',
    cautions: skinCautions,
  },
  hairStyle: {
    opening: [
      'Hold that moves with you: shapes hair without stiffness, even on humid days.',
      'ثبات يتحرك معك: يشكل الشعر دون تصلب حتى في الأيام الرطبة.',
    ],
    closing: ['Brushes out without residue.', 'يزول بالتمشيط دون أثر.'],
    howToUse: [
      'Distribute through towel-dried or dry hair and style as usual.',
      'يوزع على الشعر الجاف أو المجفف بالمنشفة ثم يصفف كالمعتاد.',
    ],
    base: 'Aqua, Alcohol Denat., VP/VA Copolymer, Panthenol',
    cautions: flameCautions,
  },
  hairColour: {
    opening: [
      'Even, natural-looking colour that covers the first grey and keeps its depth for weeks.',
      'لون متجانس بمظهر طبيعي يغطي الشيب ويحافظ على عمقه لأسابيع.',
    ],
    closing: [
      'The box holds everything needed, gloves included.',
      'تحتوي العلبة على كل ما يلزم مع القفازات.',
    ],
    howToUse: [
      'Test on a small area 48 hours before. Mix, apply to dry hair, leave on for 30 minutes and rinse.',
      'اختبر على منطقة صغيرة قبل 48 ساعة. يخلط ويوضع على الشعر الجاف 30 دقيقة ثم يشطف.',
    ],
    base: 'Aqua, Cetearyl Alcohol, Ethanolamine, Toluene-2,5-Diamine',
    cautions: [
      'Hair colourants can cause severe allergic reactions. Follow the instructions. Wear gloves. Not for anyone under 16.',
      'قد تسبب صبغات الشعر حساسية شديدة. اتبع التعليمات وارتدِ القفازات. غير مخصص لمن هم دون 16 عاماً.',
    ],
  },
  bath: {
    opening: [
      'Turns the daily shower into a small pause, with a fine, creamy lather.',
      'يحول الاستحمام اليومي إلى استراحة صغيرة برغوة ناعمة وكريمية.',
    ],
    closing: ['Biodegradable, in a recycled pack.', 'قابل للتحلل وفي عبوة معاد تدويرها.'],
    howToUse: [
      'Lather on wet skin, enjoy the scent and rinse.',
      'يرغى على البشرة المبللة، استمتع بالرائحة ثم اشطف.',
    ],
    base: 'Aqua, Coco-Glucoside, Cocamidopropyl Betaine, Glycerin',
    cautions: skinCautions,
  },
  soak: {
    opening: [
      'Twenty minutes of warm water that feel like a day off.',
      'عشرون دقيقة من الماء الدافئ تشبه يوم إجازة.',
    ],
    closing: ['Dissolves completely and leaves no ring in the tub.', 'يذوب تماماً ولا يترك أثراً في الحوض.'],
    howToUse: [
      'Dissolve a handful in a warm bath, lean back and breathe.',
      'تذاب حفنة في ماء دافئ، ثم استرخِ وتنفس.',
    ],
    base: 'Sodium Chloride, Magnesium Sulfate, Parfum',
    cautions: skinCautions,
  },
  body: {
    opening: [
      'Soft skin from shoulder to heel: it goes on smoothly and you can dress straight away.',
      'بشرة ناعمة من الكتف إلى الكعب: يوزع بسلاسة ويمكنك ارتداء ملابسك فوراً.',
    ],
    closing: ['Moisture for up to 24 hours.', 'ترطيب يدوم حتى 24 ساعة.'],
    howToUse: [
      'Massage in after the shower, with a little more on elbows, knees and heels.',
      'يدلك بعد الاستحمام مع كمية إضافية للمرفقين والركبتين والكعبين.',
    ],
    base: 'Aqua, Glycerin, Helianthus Annuus Seed Oil, Cetearyl Alcohol',
    cautions: skinCautions,
  },
  fresh: {
    opening: [
      'Reliably fresh through long, warm days, and kind to freshly shaved skin.',
      'انتعاش موثوق في الأيام الطويلة والدافئة ولطيف على البشرة بعد الحلاقة.',
    ],
    closing: ['Leaves no marks on black or white clothes.', 'لا يترك أثراً على الملابس السوداء أو البيضاء.'],
    howToUse: ['Apply to clean, dry underarms.', 'يوضع على الإبطين النظيفين والجافين.'],
    base: 'Aqua, Zinc Ricinoleate, Triethyl Citrate, Parfum',
    cautions: skinCautions,
  },
  oral: {
    opening: [
      'For a smile that feels as clean as it looks: protects enamel and freshens breath.',
      'لابتسامة نظيفة في الإحساس والمظهر: يحمي المينا وينعش النفس.',
    ],
    closing: ['Recommended for daily use from the age of 12.', 'يوصى به للاستخدام اليومي من عمر 12 عاماً.'],
    howToUse: ['Use for two minutes, morning and evening.', 'يستخدم لمدة دقيقتين صباحاً ومساءً.'],
    base: 'Aqua, Hydrated Silica, Sorbitol, Xylitol, Sodium Fluoride',
    cautions: ['Do not swallow.', 'لا يُبتلع.'],
  },
  supplement: {
    opening: [
      'What a full day asks of the body, in a form that is easy to take.',
      'ما يحتاجه الجسم ليوم حافل، في شكل سهل التناول.',
    ],
    closing: ['Halal certified, without added sugar.', 'معتمد حلال ودون سكر مضاف.'],
    howToUse: [
      'Take one serving a day with a meal and a glass of water.',
      'حصة واحدة يومياً مع وجبة وكوب من الماء.',
    ],
    base: 'Microcrystalline cellulose, magnesium stearate, plant-based capsule',
    cautions: foodCautions,
  },
  brew: {
    opening: [
      'A warm cup for a quiet moment: whole leaves and blossoms, gently dried.',
      'كوب دافئ للحظة هادئة: أوراق وأزهار كاملة مجففة بعناية.',
    ],
    closing: ['Naturally free of caffeine.', 'خالٍ من الكافيين بطبيعته.'],
    howToUse: [
      'Pour freshly boiled water over one bag and leave for five minutes.',
      'يسكب الماء المغلي على كيس واحد ويترك خمس دقائق.',
    ],
    base: 'Herbal blend',
    cautions: foodCautions,
  },
  firstAid: {
    opening: [
      'The small helper that belongs in every home, car and handbag.',
      'المساعد الصغير الذي يحتاجه كل منزل وسيارة وحقيبة.',
    ],
    closing: ['Gentle enough for the whole family.', 'لطيف بما يكفي لكل العائلة.'],
    howToUse: ['Clean and dry the area first. Use as needed.', 'تنظف المنطقة وتجفف أولاً. يستخدم عند الحاجة.'],
    base: 'Panthenol, Viscose, Aqua',
    cautions: [
      'For small wounds and everyday care. See a doctor about deep or dirty wounds.',
      'للجروح الصغيرة والعناية اليومية. راجع الطبيب للجروح العميقة أو الملوثة.',
    ],
  },
  handGel: {
    opening: [
      'Clean hands anywhere, without water and without a dry feeling.',
      'يدان نظيفتان في أي مكان، دون ماء ودون جفاف.',
    ],
    closing: ['Removes 99.9% of common germs.', 'يزيل 99.9% من الجراثيم الشائعة.'],
    howToUse: [
      'Rub a small amount over both hands until they are dry.',
      'تفرك كمية قليلة على اليدين حتى تجفا.',
    ],
    base: 'Alcohol Denat., Aqua, Glycerin, Carbomer',
    cautions: flameCautions,
  },
  baby: {
    opening: [
      'Made for the softest skin there is, with few ingredients and much care.',
      'صُنع لأنعم بشرة على الإطلاق، بمكونات قليلة وعناية كبيرة.',
    ],
    closing: [
      'Suitable from the first day; tested by paediatricians.',
      'مناسب من اليوم الأول ومختبر من أطباء الأطفال.',
    ],
    howToUse: [
      'Use gently, with warm hands, and take your time.',
      'يستخدم بلطف وبيدين دافئتين ودون استعجال.',
    ],
    base: 'Aqua, Glycerin, Prunus Amygdalus Dulcis Oil, Decyl Glucoside',
    cautions: skinCautions,
  },
  nursery: {
    opening: [
      'One worry less for parents: practical, safe and easy to clean.',
      'همّ أقل للوالدين: عملي وآمن وسهل التنظيف.',
    ],
    closing: ['Free of BPA, latex and perfume.', 'خالٍ من مادة BPA واللاتكس والعطور.'],
    howToUse: [
      'Check before each use and follow the size guide on the pack.',
      'يفحص قبل كل استخدام مع اتباع دليل المقاسات على العبوة.',
    ],
    base: 'Silicone, polypropylene, cellulose',
    cautions: ['Always use under adult supervision.', 'يستخدم دائماً تحت إشراف شخص بالغ.'],
  },
  mother: {
    opening: [
      'Care for the one who cares for everyone: soothing, supple and safe while expecting and nursing.',
      'عناية لمن تعتني بالجميع: تهدئة وليونة وأمان خلال الحمل والرضاعة.',
    ],
    closing: ['Free of perfume and essential oils.', 'خالٍ من العطور والزيوت الأساسية.'],
    howToUse: ['Massage in gently, morning and evening.', 'يدلك بلطف صباحاً ومساءً.'],
    base: 'Aqua, Squalane, Glycerin, Simmondsia Chinensis Seed Oil',
    cautions: skinCautions,
  },
  shave: {
    opening: [
      'A close shave without the burn: the blade glides and the skin stays calm.',
      'حلاقة دقيقة دون احتراق: تنزلق الشفرة وتبقى البشرة هادئة.',
    ],
    closing: ['Made for strong beards and sensitive necks.', 'صُمم للحى الكثيفة والرقبة الحساسة.'],
    howToUse: [
      'Use with warm water, shave with the grain, and finish with cold water.',
      'يستخدم مع الماء الدافئ، احلق باتجاه نمو الشعر واختم بالماء البارد.',
    ],
    base: 'Aqua, Stearic Acid, Glycerin, Panthenol',
    cautions: skinCautions,
  },
  beard: {
    opening: [
      'For a beard that looks cared for: soft, in shape and with a discreet scent.',
      'للحية تبدو معتنى بها: ناعمة ومرتبة وبرائحة هادئة.',
    ],
    closing: ['Absorbs quickly and never greasy.', 'سريع الامتصاص وغير دهني.'],
    howToUse: [
      'Warm a little between the palms and work from the skin to the tips.',
      'تدفأ كمية قليلة بين الكفين وتوزع من البشرة إلى أطراف اللحية.',
    ],
    base: 'Vitis Vinifera Seed Oil, Simmondsia Chinensis Seed Oil, Tocopherol',
    cautions: skinCautions,
  },
} satisfies Record<string, Care>;
