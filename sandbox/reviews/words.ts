import type { Text } from '../catalogue';

interface Opinion {
  title: Text;
  text: Text;
}

const opinion = (title: [string, string], text: [string, string]): Opinion => ({
  title: { en: title[0], ar: title[1] },
  text: { en: text[0], ar: text[1] },
});

/** What reviewers write, by their rating from 1 to 5. */
export const opinions: Record<number, Opinion[]> = {
  5: [
    opinion(
      ['My new favourite', 'المفضل لدي الآن'],
      [
        "I've tried many and this is the one I keep coming back to. It lasts all day, even in August, and a little goes a long way.\n\nI'd buy it again without thinking.",
        'جربت الكثير وهذا ما أعود إليه دائماً. يدوم طوال اليوم حتى في شهر أغسطس، والقليل منه يكفي.\n\nسأشتريه مجدداً دون تردد.',
      ],
    ),
    opinion(['Love it', 'أحببته'], ["Exactly what I'd hoped for.", 'تماماً كما تمنيت.']),
    opinion(
      ['Worth every penny', 'يستحق ثمنه'],
      [
        'Arrived the next day and well packed. My sister borrowed it once and ordered her own the same evening.',
        'وصل في اليوم التالي وبتغليف ممتاز. استعارته أختي مرة واحدة وطلبت واحداً لها في المساء نفسه.',
      ],
    ),
    opinion(
      ['Great gift', 'هدية رائعة'],
      ['Bought it for my mother, she loves it.', 'اشتريته لأمي وأحبته كثيراً.'],
    ),
  ],
  4: [
    opinion(
      ['Very good', 'جيد جداً'],
      [
        'Does what it says. One star less because the pack is hard to open with wet hands, but what is inside is lovely.',
        'يؤدي ما يعد به. نقصت نجمة واحدة لأن العبوة صعبة الفتح بأيدٍ مبللة، لكن المحتوى رائع.',
      ],
    ),
    opinion(
      ['Good value in the sale', 'سعر جيد في التخفيضات'],
      ['I stock up whenever it is reduced.', 'أشتري عدة قطع كلما كان عليه تخفيض.'],
    ),
  ],
  3: [
    opinion(
      ['It is all right', 'لا بأس به'],
      ['Neither better nor worse than what I used before.', 'ليس أفضل ولا أسوأ مما كنت أستخدمه من قبل.'],
    ),
  ],
  2: [
    opinion(
      ['Not for me', 'لا يناسبني'],
      [
        'Others seem to like it, but it did nothing for me after three weeks of daily use.',
        'يبدو أنه يعجب الآخرين، لكنني لم ألاحظ أي فرق بعد ثلاثة أسابيع من الاستخدام اليومي.',
      ],
    ),
  ],
  1: [opinion(['Disappointed', 'خيبة أمل'], ['The bottle leaked on the way.', 'تسربت العبوة في الطريق.'])],
};

export const remarks: Text[] = [
  { en: 'Same here, I feel exactly like you about it!', ar: 'وأنا كذلك، رأيي مثل رأيك تماماً!' },
  { en: "Thank you, that's what I wanted to know.", ar: 'شكراً لك، هذا ما أردت معرفته.' },
];

export const thanks: Text = {
  en: 'Thank you for taking the time to tell us. We are glad that you are with us.',
  ar: 'شكراً لك على وقتك ومشاركتنا رأيك. يسعدنا أنك معنا.',
};

export const nicknames = {
  en: ['Sara91', 'Noor', 'DubaiMum', 'Hessa_K', 'Maya', 'Omar', 'beautybyreem', 'Lina'],
  ar: ['نورة', 'أم خالد', 'ريم', 'سارة', 'عبدالله', 'منى', 'دانة', 'هند'],
};

/** What reviewers say about themselves: the values of the context filters. */
export const dimensions: Record<string, { label: Text; values: Record<string, Text> }> = {
  age_filter: {
    label: { en: 'Age', ar: 'العمر' },
    values: {
      '18to24': { en: '18 to 24', ar: '18 إلى 24' },
      '25to34': { en: '25 to 34', ar: '25 إلى 34' },
      '35orOver': { en: '35 or over', ar: '35 فأكثر' },
    },
  },
  location_filter: {
    label: { en: 'Location', ar: 'الموقع' },
    values: {
      AE: { en: 'United Arab Emirates', ar: 'الإمارات العربية المتحدة' },
      KW: { en: 'Kuwait', ar: 'الكويت' },
      SA: { en: 'Saudi Arabia', ar: 'المملكة العربية السعودية' },
    },
  },
};

/** Ratings of single aspects. A slider has a name for each of its steps. */
export const aspects: Record<string, { label: Text; steps?: Text[] }> = {
  Quality: { label: { en: 'Quality of this product', ar: 'جودة هذا المنتج' } },
  Value: { label: { en: 'Value of this product', ar: 'قيمة هذا المنتج' } },
  Size: {
    label: { en: 'Size of the pack', ar: 'حجم العبوة' },
    steps: [
      { en: 'Too small', ar: 'صغير جداً' },
      { en: 'A little small', ar: 'صغير قليلاً' },
      { en: 'Just right', ar: 'مناسب تماماً' },
      { en: 'A little large', ar: 'كبير قليلاً' },
      { en: 'Too large', ar: 'كبير جداً' },
    ],
  },
};

/** The texts of reviews and comments. The translator knows no others. */
export const bilingual: Text[] = [
  ...Object.values(opinions).flatMap((all) => all.flatMap(({ title, text }) => [title, text])),
  ...remarks,
];
