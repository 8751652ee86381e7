import { bannerPath, campaigns, type Text } from '../catalogue';
import type { Shopfront } from '../visit';

/** A title, then a heading and HTML for each section. Links start with "/", which becomes the language's folder. */
type SimplePage = [title: Text, ...sections: [heading: Text, html: Text][]];

const t = (en: string, ar: string): Text => ({ en, ar });

const privacy: SimplePage = [
  t('Privacy Policy', 'سياسة الخصوصية'),
  [
    t('What we keep', 'ما نحتفظ به'),
    t(
      '<p>Your name, your addresses and your orders, so that we can deliver them and help you when something goes wrong.</p>',
      '<p>اسمك وعناوينك وطلباتك، لنتمكن من توصيلها ومساعدتك عند حدوث أي مشكلة.</p>',
    ),
  ],
  [
    t('What we never do', 'ما لا نفعله أبداً'),
    t(
      '<p>We do not sell your data. Partners see only what they need to bring your parcel or take your payment.</p>',
      '<p>لا نبيع بياناتك. لا يرى شركاؤنا إلا ما يلزم لتوصيل طردك أو استلام دفعتك.</p>',
    ),
  ],
  [
    t('Your choice', 'الخيار لك'),
    t(
      '<p>Ask us for a copy of your data, have it corrected or have it removed at any time: <a href="mailto:privacy@mirel.example">privacy@mirel.example</a>. Our <a href="/terms-conditions-sale">terms of sale</a> say what we need for an order.</p>',
      '<p>يمكنك في أي وقت طلب نسخة من بياناتك أو تصحيحها أو حذفها: <a href="mailto:privacy@mirel.example">privacy@mirel.example</a>. توضح <a href="/terms-conditions-sale">شروط البيع</a> ما نحتاجه لإتمام الطلب.</p>',
    ),
  ],
];

const termsOfSale: SimplePage = [
  t('Terms and Conditions of Sale', 'شروط وأحكام البيع'),
  [
    t('Your order', 'طلبك'),
    t(
      '<p>A sale is agreed when we confirm it by e-mail. Prices and offers hold on the day of the order.</p>',
      '<p>يتم الاتفاق على البيع عند تأكيده بالبريد الإلكتروني. تسري الأسعار والعروض في يوم الطلب.</p>',
    ),
  ],
  [
    t('Payment', 'الدفع'),
    t(
      '<p>We charge your card when the parcel leaves our store. Cash is collected at your door.</p>',
      '<p>نخصم المبلغ من بطاقتك عند خروج الطرد من متجرنا. يُدفع النقد عند باب منزلك.</p>',
    ),
  ],
];

const websiteTerms: SimplePage = [
  t('Website Terms & Conditions', 'شروط وأحكام التطبيق'),
  [
    t('Using our shop', 'استخدام متجرنا'),
    t(
      '<p>Pictures and texts belong to us and to our brands. Please ask before you use them elsewhere.</p>',
      '<p>الصور والنصوص ملك لنا ولعلاماتنا التجارية. يرجى الاستئذان قبل استخدامها في مكان آخر.</p>',
    ),
  ],
  [
    t('Your account', 'حسابك'),
    t(
      '<p>Keep your password to yourself. Orders made with it count as yours.</p>',
      '<p>احتفظ بكلمة المرور لنفسك. تُحسب الطلبات التي تتم بها على أنها طلباتك.</p>',
    ),
  ],
];

const tabs = (first: string, second: string) =>
  `<ul class="navTab"><li><a class="active" href="#" data-id="home">${first}</a></li><li><a href="#" data-id="store">${second}</a></li></ul>`;
const panels = (home: string, store: string) =>
  `<div class="tableRow"><div class="textBlock active" id="data-home">${home}</div><div class="textBlock" id="data-store">${store}</div></div>`;
const table = (...rows: string[][]) =>
  `<table>${rows.map((cells) => `<tr>${cells.map((cell) => `<td>${cell}</td>`).join('')}</tr>`).join('')}</table>`;

type Sizes = [product: string, ...rows: string[][]];
const sizes = ([first, ...firstRows]: Sizes, [second, ...secondRows]: Sizes) =>
  `<div class="sizeGuide"><div class="tabs">${tabs(`<span>${first}</span>`, `<span>${second}</span>`)}</div><div class="dataWrap">${panels(table(...firstRows), table(...secondRows))}</div></div>`;

const film = '<iframe src="{origin}/embed/mirelKohl01" title="Mirel" allowfullscreen></iframe>';
const picture = `<img src="{origin}${bannerPath(campaigns[0], 1080, 620)}" alt="">`;

const pages: Record<string, SimplePage> = {
  'about-us': [
    t('About Us', 'من نحن'),
    [
      t('Beauty that feels at home here', 'جمال يشبه بيتنا'),
      t(
        `${picture}<p>Mirel began with one counter of perfumes and oils. Today our stores and this app bring together more than a hundred health and beauty brands for six countries.</p>`,
        `${picture}<p>بدأت ميريل بركن واحد للعطور والزيوت. واليوم تجمع متاجرنا وهذا التطبيق أكثر من مئة علامة للصحة والجمال في ست دول.</p>`,
      ),
    ],
    [
      t('Meet us', 'تعرف علينا'),
      t(
        '<p>Visit <a href="/store-finder">a store near you</a>. Read <a href="/our-story">our story</a> or join us on <a href="www.facebook.com/mirel">Facebook</a>.</p>',
        '<p>تفضل بزيارة <a href="/store-finder">متجر قريب منك</a>. اقرأ <a href="/our-story">قصتنا</a> أو انضم إلينا على <a href="www.facebook.com/mirel">فيسبوك</a>.</p>',
      ),
    ],
  ],
  'our-story': [
    t('Our story', 'قصتنا'),
    [
      t('One counter', 'ركن واحد'),
      t(
        '<p>A family, twelve oils and a brass scale: that was our first shop.</p>',
        '<p>عائلة واثنا عشر زيتاً وميزان نحاسي: هكذا كان متجرنا الأول.</p>',
      ),
    ],
  ],
  'delivery-information': [
    t('Delivery Information', 'معلومات التوصيل'),
    [
      t('How would you like it?', 'كيف تفضل الاستلام؟'),
      t(
        `${tabs('To your door', 'From a store')}${panels(
          `<p>Where we offer same-day delivery, order before 2 pm.</p>${table(['Delivery', 'Arrives'], ['Standard', '1 to 3 days'], ['Express', 'The next day'], ['Same day', 'By 10 pm'])}`,
          '<p>Click and collect is free. We send you a message as soon as your bag is ready, usually within two hours.</p>',
        )}`,
        `${tabs('إلى باب بيتك', 'من المتجر')}${panels(
          `<p>حيثما يتوفر التوصيل في نفس اليوم، اطلب قبل الساعة 2 ظهراً.</p>${table(['التوصيل', 'موعد الوصول'], ['العادي', 'من يوم إلى 3 أيام'], ['السريع', 'اليوم التالي'], ['في نفس اليوم', 'قبل الساعة 10 مساءً'])}`,
          '<p>الاستلام من المتجر مجاني. نرسل لك رسالة فور تجهيز طلبك، عادة خلال ساعتين.</p>',
        )}`,
      ),
    ],
    [
      t('Questions?', 'لديك أسئلة؟'),
      t(
        '<p>Read the <a href="/faqs">FAQs</a>, <a href="/returns-refunds">how to send something back</a> or our <a href="/Help">help</a> page, or call <a href="tel:800 0123">800 0123</a> on any day.</p>',
        '<p>اقرأ <a href="/faqs">الأسئلة الشائعة</a> أو <a href="/returns-refunds">طريقة إرجاع المنتجات</a> أو صفحة <a href="/Help">المساعدة</a>، أو اتصل على <a href="tel:800 0123" dir="ltr">800 0123</a> في أي يوم.</p>',
      ),
    ],
  ],
  'returns-refunds': [
    t('Returns & Refunds', 'الإرجاع واسترداد المبلغ'),
    [
      t('Within 14 days', 'خلال 14 يوماً'),
      t(
        '<p>Bring unopened products back to any store, or ask our courier to collect them. For reasons of hygiene we cannot take back opened ones.</p>',
        '<p>أعد المنتجات غير المفتوحة إلى أي متجر أو اطلب من مندوبنا استلامها. لأسباب صحية لا نستطيع قبول المنتجات المفتوحة.</p>',
      ),
    ],
    [
      t('Recalled products', 'المنتجات المسحوبة'),
      t(
        '<p>We take these back at any time: <a href="/product-recall">see the list</a>.</p>',
        '<p>نسترجعها في أي وقت: <a href="/product-recall">اطلع على القائمة</a>.</p>',
      ),
    ],
  ],
  'product-recall': [
    t('Recalled products', 'المنتجات المسحوبة'),
    [
      t('None at present', 'لا يوجد حالياً'),
      t('<p>When a maker recalls a product, you find it here.</p>', '<p>عندما تسحب شركة منتجاً تجده هنا.</p>'),
    ],
  ],
  faqs: [
    t('FAQS', 'الأسئلة الشائعة'),
    [
      t('Where is my order?', 'أين طلبي؟'),
      t(
        '<p><a href="/user/login">My orders</a> shows where your parcel is. Read more about <a href="/delivery-information">delivery</a>.</p>',
        '<p>تعرض صفحة <a href="/user/login">طلباتي</a> مكان طردك. اقرأ المزيد عن <a href="/delivery-information">التوصيل</a>.</p>',
      ),
    ],
    [
      t('Can I change an order?', 'هل يمكنني تعديل الطلب؟'),
      t(
        '<p>Until we pack it, <a href="/contact">our customer service</a> can change the address or cancel it. Later you can <a href="/returns-refunds">send it back</a>.</p>',
        '<p>قبل تجهيزه يمكن <a href="/contact">لخدمة العملاء</a> تغيير العنوان أو إلغاؤه. وبعد ذلك يمكنك <a href="/returns-refunds">إرجاعه</a>.</p>',
      ),
    ],
    [
      t('Which size do I need?', 'ما المقاس المناسب؟'),
      t(
        '<p>Have a look at the <a href="/size-guide-view">size guide</a> or ask in <a href="/store-finder">a store</a>.</p>',
        '<p>اطلع على <a href="/size-guide-view">دليل المقاسات</a> أو اسأل في <a href="/store-finder">أحد متاجرنا</a>.</p>',
      ),
    ],
    [
      t('Still wondering?', 'ما زال لديك سؤال؟'),
      t(
        '<p>Call <a href="tel:800 0123">800 0123</a>, write to <a href="mailto:care@mirel.example">care@mirel.example</a> or read <a href="{origin}/pages/gift-cards">all about gift cards</a>.</p>',
        '<p>اتصل على <a href="tel:800 0123" dir="ltr">800 0123</a> أو راسلنا على <a href="mailto:care@mirel.example">care@mirel.example</a> أو اقرأ <a href="{origin}/pages/gift-cards">كل شيء عن بطاقات الهدايا</a>.</p>',
      ),
    ],
  ],
  help: [
    t('Help', 'المساعدة'),
    [
      t('Ordering in the app', 'الطلب عبر التطبيق'),
      t(
        `${film}<p>Put what you like into your bag, choose where it should go, and pay.</p>`,
        `${film}<p>أضف ما يعجبك إلى سلتك واختر مكان التوصيل ثم ادفع.</p>`,
      ),
    ],
  ],
  'tabby-faqs': [
    t("Tabby FAQ's", 'تابي أسئلة مكررة'),
    [
      t('How does it work?', 'كيف يعمل ذلك؟'),
      t(
        '<p>Pay a quarter today and the rest in three monthly instalments, without interest.</p>',
        '<p>ادفع الربع اليوم والباقي على ثلاث دفعات شهرية بدون فوائد.</p>',
      ),
    ],
  ],
  'size-guide': [
    t('Size guide', 'دليل المقاسات'),
    [
      t('Size &amp; Fit', 'المقاس والقصّة'),
      t(
        sizes(
          ['Nappies', ['Size', 'Weight'], ['1', '2 to 5 kg'], ['2', '4 to 8 kg'], ['3', '6 to 10 kg']],
          [
            'Support socks',
            ['Size', 'Ankle'],
            ['S', '18 to 21 cm'],
            ['M', '21 to 24 cm'],
            ['L', '24 to 27 cm'],
          ],
        ),
        sizes(
          [
            'الحفاضات',
            ['المقاس', 'الوزن'],
            ['1', 'من 2 إلى 5 كجم'],
            ['2', 'من 4 إلى 8 كجم'],
            ['3', 'من 6 إلى 10 كجم'],
          ],
          [
            'الجوارب الداعمة',
            ['المقاس', 'الكاحل'],
            ['S', 'من 18 إلى 21 سم'],
            ['M', 'من 21 إلى 24 سم'],
            ['L', 'من 24 إلى 27 سم'],
          ],
        ),
      ),
    ],
  ],
  'privacy-policy': privacy,
  'terms-conditions-sale': termsOfSale,
  'terms-and-conditions-sale': termsOfSale,
  'terms-and-conditions-of-sale': termsOfSale,
  'website-terms-conditions': websiteTerms,
  'website-terms-and-conditions': websiteTerms,
  'terms-and-conditions': websiteTerms,
};

/** Pages that come as blocks, of which the second holds the HTML. */
const pagesOfBlocks: Record<string, SimplePage> = {
  'writing-guidelines': [
    t('Writing guidelines', 'إرشادات الكتابة'),
    [
      t('What helps others', 'ما يفيد الآخرين'),
      t(
        '<p>Say how you use the product, for how long, and what you would like to have known before. Leave out names, prices and links.</p>',
        '<p>اذكر كيف تستخدم المنتج ومنذ متى وما كنت تود معرفته من قبل. لا تذكر الأسماء والأسعار والروابط.</p>',
      ),
    ],
  ],
  'customer-ratings-and-reviews-and-questions-and-answers-terms-use': [
    t('Terms of use for reviews', 'شروط استخدام التقييمات'),
    [
      t('Your words', 'كلماتك'),
      t(
        '<p>You stay the author, and we may show your review in our shops. We read each one before it appears. Questions: <a href="mailto:reviews@mirel.example">reviews@mirel.example</a>.</p>',
        '<p>تبقى أنت الكاتب، ويحق لنا عرض تقييمك في متاجرنا. نقرأ كل تقييم قبل ظهوره. للأسئلة: <a href="mailto:reviews@mirel.example">reviews@mirel.example</a>.</p>',
      ),
    ],
  ],
};

export const isSimplePage = (slug: string) => slug in pages;

const css = `.staticPage{padding:0 2%;line-height:1.6;color:#333}
h1{font-size:22px}h2{font-size:16px;margin-top:24px;color:#004990}a{color:#004990}
iframe{width:100%;height:200px;border:0}
.navTab{display:flex;gap:8px;margin:0;padding:0;list-style:none}
.navTab a{display:block;padding:8px 12px;border:1px solid #004990;text-decoration:none}
.navTab a.active{background:#004990;color:#fff}
.textBlock{display:none}.textBlock.active{display:block}
table{width:100%}td{padding:6px;border:1px solid #ccc}`;

function written([title, ...sections]: SimplePage, { language, origin }: Omit<Shopfront, 'market'>) {
  const content = sections
    .map(([heading, html]) => `<h2>${heading[language]}</h2>${html[language]}`)
    .join('');
  return {
    name: title[language],
    html: `<div class="staticPage"><h1>${title[language]}</h1>${content}</div>`
      .replaceAll('href="/', `href="/${language}/`)
      .replaceAll('{origin}', origin),
    css,
  };
}

/** An HTML page as the content service sends it, with its own style sheet. */
export function simplePage(slug: string, front: Shopfront) {
  const page = isSimplePage(slug) ? pages[slug] : undefined;
  return page && written(page, front);
}

/** The few information pages that the content service sends as blocks. */
export function simplePageInBlocks(slug: string, front: Shopfront) {
  const page = slug in pagesOfBlocks ? written(pagesOfBlocks[slug], front) : undefined;
  return page && { name: page.name, css: page.css, blocks: [{ type: 'title_block' }, { item: page.html }] };
}
