import type { Text } from '../catalogue';
import type { Shopfront } from '../visit';

/** A title, then a heading and a paragraph for each section. */
type SimplePage = [title: Text, ...sections: [heading: Text, paragraph: Text][]];

const t = (en: string, ar: string): Text => ({ en, ar });

const privacy: SimplePage = [
  t('Privacy policy', 'سياسة الخصوصية'),
  [
    t('What we keep', 'ما نحتفظ به'),
    t(
      'Your name, your addresses and your orders, so that we can deliver them and help you when something goes wrong.',
      'اسمك وعناوينك وطلباتك، لنتمكن من توصيلها ومساعدتك عند حدوث أي مشكلة.',
    ),
  ],
  [
    t('What we never do', 'ما لا نفعله أبداً'),
    t(
      'We do not sell your data. Partners see only what they need to bring your parcel or take your payment.',
      'لا نبيع بياناتك. لا يرى شركاؤنا إلا ما يلزم لتوصيل طردك أو استلام دفعتك.',
    ),
  ],
  [
    t('Your choice', 'الخيار لك'),
    t(
      'Ask us for a copy of your data, have it corrected or have it removed at any time.',
      'يمكنك في أي وقت طلب نسخة من بياناتك أو تصحيحها أو حذفها.',
    ),
  ],
];

const terms: SimplePage = [
  t('Terms and conditions', 'الشروط والأحكام'),
  [
    t('Your order', 'طلبك'),
    t(
      'A sale is agreed when we confirm it by e-mail. Prices and offers hold on the day of the order.',
      'يتم الاتفاق على البيع عند تأكيده بالبريد الإلكتروني. تسري الأسعار والعروض في يوم الطلب.',
    ),
  ],
  [
    t('Payment', 'الدفع'),
    t(
      'We charge your card when the parcel leaves our store. Cash is collected at your door.',
      'نخصم المبلغ من بطاقتك عند خروج الطرد من متجرنا. يُدفع النقد عند باب منزلك.',
    ),
  ],
];

const pages: Record<string, SimplePage> = {
  'about-us': [
    t('About Mirel', 'عن ميريل'),
    [
      t('Beauty that feels at home here', 'جمال يشبه بيتنا'),
      t(
        'Mirel began with one counter of perfumes and oils. Today our stores and this app bring together more than a hundred health and beauty brands for six countries.',
        'بدأت ميريل بركن واحد للعطور والزيوت. واليوم تجمع متاجرنا وهذا التطبيق أكثر من مئة علامة للصحة والجمال في ست دول.',
      ),
    ],
  ],
  'delivery-information': [
    t('Delivery', 'التوصيل'),
    [
      t('To your door', 'إلى باب بيتك'),
      t(
        'Standard delivery takes one to three days. Where we offer same-day delivery, order before 2 pm.',
        'يستغرق التوصيل العادي من يوم إلى ثلاثة أيام. وحيثما يتوفر التوصيل في نفس اليوم، اطلب قبل الساعة 2 ظهراً.',
      ),
    ],
    [
      t('From a store', 'من المتجر'),
      t(
        'Click and collect is free. We send you a message as soon as your bag is ready, usually within two hours.',
        'الاستلام من المتجر مجاني. نرسل لك رسالة فور تجهيز حقيبتك، عادة خلال ساعتين.',
      ),
    ],
  ],
  'returns-refunds': [
    t('Returns and refunds', 'الإرجاع واسترداد المبلغ'),
    [
      t('Within 14 days', 'خلال 14 يوماً'),
      t(
        'Bring unopened products back to any store, or ask our courier to collect them. For reasons of hygiene we cannot take back opened ones.',
        'أعد المنتجات غير المفتوحة إلى أي متجر أو اطلب من مندوبنا استلامها. لأسباب صحية لا نستطيع قبول المنتجات المفتوحة.',
      ),
    ],
  ],
  faqs: [
    t('Questions and answers', 'أسئلة وأجوبة'),
    [
      t('Where is my order?', 'أين طلبي؟'),
      t(
        'Open My orders: it shows where your parcel is and when it will arrive.',
        'افتح طلباتي: ستجد مكان طردك وموعد وصوله.',
      ),
    ],
    [
      t('Can I change an order?', 'هل يمكنني تعديل الطلب؟'),
      t(
        'Until we pack it, our customer service can change the address or cancel it.',
        'قبل تجهيزه يمكن لخدمة العملاء تغيير العنوان أو إلغاؤه.',
      ),
    ],
  ],
  'tabby-faqs': [
    t('Pay in 4', 'ادفع على 4 دفعات'),
    [
      t('How does it work?', 'كيف يعمل ذلك؟'),
      t(
        'Pay a quarter today and the rest in three monthly instalments, without interest.',
        'ادفع الربع اليوم والباقي على ثلاث دفعات شهرية بدون فوائد.',
      ),
    ],
  ],
  'size-guide': [
    t('Size guide', 'دليل المقاسات'),
    [
      t('Nappies', 'الحفاضات'),
      t(
        'Size 1: 2 to 5 kg. Size 2: 4 to 8 kg. Size 3: 6 to 10 kg. Size 4: 9 to 14 kg. Size 5: 12 to 18 kg.',
        'مقاس 1: من 2 إلى 5 كجم. مقاس 2: من 4 إلى 8 كجم. مقاس 3: من 6 إلى 10 كجم. مقاس 4: من 9 إلى 14 كجم. مقاس 5: من 12 إلى 18 كجم.',
      ),
    ],
  ],
  'privacy-policy': privacy,
  'terms-conditions-sale': terms,
  'website-terms-conditions': terms,
};

export const isSimplePage = (slug: string) => slug in pages;

/** An HTML page as the content service sends it, with its own style sheet. */
export function simplePage(slug: string, language: Shopfront['language']) {
  const page = pages[slug];
  if (!page) return undefined;
  const [title, ...sections] = page;
  return {
    name: title[language],
    html: `<div class="staticPage"><h1>${title[language]}</h1>${sections
      .map(([heading, paragraph]) => `<h2>${heading[language]}</h2><p>${paragraph[language]}</p>`)
      .join('')}</div>`,
    css: '.staticPage{line-height:1.6}h1{font-size:22px}h2{font-size:16px;margin-top:24px}',
  };
}
