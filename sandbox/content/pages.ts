import { departments, productsOf, type Category } from '../catalogue';
import { deskOf, type Desk } from './desk';
import {
  article,
  body,
  campaign,
  carousel,
  categoryLink,
  divider,
  film,
  flexGrid,
  heading,
  loyaltyBanner,
  magazine,
  promo,
  slider,
  tile,
  youtube,
  type Block,
} from './blocks';
import { home } from './home';
import { shelf, varied } from './shelves';
import type { Shopfront } from '../visit';

type Page = (desk: Desk) => Block[];

/** An article of the magazine: a picture, some paragraphs, and products that go with it. */
const guide =
  (advertised: string, path: string, title: [string, string], ...paragraphs: [string, string][]): Page =>
  ({ say, advert, front, linkTo }) => [
    heading(say(...title)),
    promo(advert(advertised, 'wide')),
    ...paragraphs.map((paragraph) => article(`<p>${say(...paragraph)}</p>`)),
    carousel(say('In this story', 'في هذه القصة'), varied(productsOf(path), 10), front, {
      text: say('View all', 'عرض الكل'),
      deeplink: linkTo(path),
    }),
  ];

const departmentPage =
  ({ path, name }: Category): Page =>
  ({ say, front, linkTo }) => [
    heading(name[front.language]),
    carousel(say('Bestsellers', 'الأكثر مبيعاً'), varied(productsOf(path), 10), front, {
      text: say('View all', 'عرض الكل'),
      deeplink: linkTo(path),
    }),
  ];

const shop: Page = ({ advert, front, linkTo }) => [
  slider([], [advert('big-sale', 'hero'), advert('scent-of-evening', 'hero')]),
  ...departments.map(({ path, name }) => categoryLink(name[front.language], linkTo(path))),
];

/** One block of every kind, for whoever builds or tests them. */
const allBlocks: Page = ({ say, picture, front, linkTo }) => {
  const content = {
    picture: picture('rose-season', 'wide'),
    title: say('A tile', 'بلاطة'),
    subtitle: say('With a line below', 'مع سطر تحتها'),
    link: say('Its link', 'رابطها'),
    deeplink: linkTo('shop-skincare/face'),
  };
  const [sku] = productsOf('shop-makeup/eyes').map((product) => product.sku);
  const slide = (advertised: string, deeplink: string, ...words: [string, string]) => ({
    picture: picture(advertised, 'wide'),
    words: [say(...words), say('2 lines of text', 'سطران من النص'), say('Open', 'افتح')] as [
      string,
      string,
      string,
    ],
    deeplink,
  });
  return [
    slider(
      [
        say(
          '<p><a href="/faqs"><strong>Questions</strong></a>&nbsp;&amp; answers</p>',
          '<p><a href="/faqs"><strong>أسئلة</strong></a>&nbsp;&amp; أجوبة</p>',
        ),
        say('<p>Without a link</p>', '<p>بدون رابط</p>'),
      ],
      [
        slide('colour-story', '/search?query=lipstick', 'Search', 'بحث'),
        slide('big-sale', '/rest/v1/shop-department', 'Departments', 'الأقسام'),
        slide('oud-nights', '/rest/v1/myorders', 'My orders', 'طلباتي'),
      ],
    ),
    loyaltyBanner(),
    promo(
      slide('summer-shield', `/rest/v1/deeplink?url=/en/shop-skincare/sun`, 'A web address', 'عنوان ويب'),
    ),
    campaign('DEMO_RECOMMENDATIONS', say('Recommended', 'مقترحات')),
    campaign('DEMO_KDL_RECOMMENDATIONS', say('Killer deals', 'صفقات')),
    campaign('DEMO_BANNER'),
    youtube('https://www.youtube.com/embed/mirelKohl01'),
    { ...youtube('https://www.youtube.com/watch?v=mirelOud002'), type: 'body', label: 'youtube' },
    heading(say('A heading', 'عنوان')),
    divider(say('A section', 'قسم')),
    magazine(content, '1_row_2_col'),
    magazine({ ...content, deeplink: '/rest/v1/page/simple?url=about-us' }, '1_row_4_col'),
    magazine({ ...content, deeplink: `/rest/v1/product/${sku}` }, '1_row_3_col'),
    categoryLink(say('Stores', 'المتاجر'), '/stores'),
    categoryLink(say('Appointments', 'المواعيد'), '/appointment'),
    ...flexGrid(
      'col_3_3_6',
      tile(content),
      tile({ ...content, deeplink: '/en/brand/mirel' }),
      tile({ ...content, deeplink: '/rest/v1/shop-by-brand' }),
    ),
    ...flexGrid('col_3_6_3', tile(content), tile(content), tile(content)),
    ...flexGrid(
      'col_6_3_3',
      tile(content),
      film('https://www.youtube.com/watch?v=mirelOud002', say('Oud', 'العود')),
      film('https://www.youtube.com/watch?v=mirelKohl01', say('Kohl', 'الكحل')),
    ),
    carousel(say('A carousel', 'منتجات'), shelf('new'), front, {
      text: say('View all', 'عرض الكل'),
      deeplink: linkTo('shop-makeup'),
    }),
    article(say('<h2>An article</h2><p>With text.</p>', '<h2>مقال</h2><p>مع نص.</p>')),
    body(say('<p>Body text</p>', '<p>نص</p>')),
  ];
};

const recommended = (campaignName: string, ...title: [string, string]): Page => {
  return ({ say }) => [campaign(campaignName, say(...title))];
};

const pages: Record<string, Page> = {
  front: home,
  shop,
  'all-blocks': allBlocks,
  'bag-page': recommended('BAG_RECOMMENDATIONS', 'Before you go', 'قبل أن تذهب'),
  'favourites-page': recommended('FAVOURITES_RECOMMENDATIONS', 'You may love these too', 'قد تحب هذه أيضاً'),
  pdpdy: recommended('PDP_PAGE_RECOMMENDATIONS', 'Others also bought', 'اشترى آخرون أيضاً'),
  pagenotfounddy: recommended('LOST_RECOMMENDATIONS', 'While you are here', 'بما أنك هنا'),
  nosearchresultsdy: recommended('NO_RESULTS_RECOMMENDATIONS', 'Popular right now', 'الأكثر رواجاً الآن'),
  'glow-edit': guide(
    'rose-season',
    'shop-skincare/face',
    ['The glow edit', 'موسم الإشراقة'],
    [
      'Radiance begins with water. Press a serum with hyaluronic acid into damp skin, then close it in with a light day cream.',
      'تبدأ الإشراقة بالماء. اضغط سيروم حمض الهيالورونيك على البشرة الرطبة ثم ثبته بكريم نهاري خفيف.',
    ],
    [
      'In the evening, let a richer cream work while you sleep. Three evenings a week are enough for the first month.',
      'في المساء، دع كريماً أغنى يعمل أثناء نومك. ثلاث أمسيات في الأسبوع تكفي للشهر الأول.',
    ],
  ),
  'gift-guide': guide(
    'scent-of-evening',
    'shop-fragrance',
    ['Gifts for everyone you love', 'هدايا لكل من تحب'],
    [
      'For the host: a candle that fills the majlis without taking it over. For her: a garden at midnight. For him: vetiver and leather.',
      'للمضيف: شمعة تملأ المجلس برقة. لها: حديقة في منتصف الليل. له: الفيتيفر والجلد.',
    ],
    [
      'Choose gift wrapping in your bag. We write the card by hand, in Arabic or English.',
      'اختر تغليف الهدايا في حقيبتك. نكتب البطاقة بخط اليد بالعربية أو الإنجليزية.',
    ],
  ),
  'humid-days': guide(
    'big-hydration',
    'shop-skincare/cleanse',
    ['Skincare for humid days', 'العناية بالبشرة في الأيام الرطبة'],
    [
      'Heat asks for less, not more. Cleanse with a gel that does not foam much, and skip the heavy toner.',
      'الحر يطلب الأقل لا الأكثر. نظف بجل قليل الرغوة وتخط التونر الثقيل.',
    ],
    [
      'One watery serum, one sunscreen, and a refreshing mist in the bag: that is all your skin needs until sunset.',
      'سيروم مائي واحد وواقي شمس ورذاذ منعش في الحقيبة: هذا كل ما تحتاجه بشرتك حتى الغروب.',
    ],
  ),
  'happy-curls': guide(
    'hair-garden',
    'shop-hair',
    ['Happy curls, gently', 'تجعيدات سعيدة بلطف'],
    [
      'Comb curls only when they are wet and full of conditioner, from the ends upwards.',
      'مشط التجعيدات وهي مبللة ومليئة بالبلسم فقط، من الأطراف إلى الأعلى.',
    ],
    [
      'Squeeze the water out with a cotton shirt instead of a towel, work in a styling cream, and let the air do the rest.',
      'اعصر الماء بقميص قطني بدلاً من المنشفة، ووزع كريم التصفيف، ودع الهواء يكمل الباقي.',
    ],
  ),
  advice: ({ say, picture }) => [
    heading(say('Advice', 'النصائح')),
    magazine({
      picture: picture('big-hydration', 'wide'),
      title: say('Skincare for humid days', 'العناية بالبشرة في الأيام الرطبة'),
      deeplink: '/rest/v1/page/advanced?url=humid-days',
    }),
    magazine({
      picture: picture('hair-garden', 'wide'),
      title: say('Happy curls, gently', 'تجعيدات سعيدة بلطف'),
      deeplink: '/rest/v1/page/advanced?url=happy-curls',
    }),
  ],
  ...Object.fromEntries(departments.map((department) => [department.slug, departmentPage(department)])),
};

/** A page under an address that no editor has filled yet still shows something to buy. */
const landing =
  (slug: string): Page =>
  ({ say, front }) => [
    heading(slug.replaceAll('-', ' ')),
    carousel(say('Bestsellers', 'الأكثر مبيعاً'), shelf('bestsellers'), front),
  ];

export const pageAt = (slug: string, front: Shopfront) => (pages[slug] ?? landing(slug))(deskOf(front));
