import { productsOf } from '../catalogue';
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
  type PictureWithTexts,
} from './blocks';
import type { PageTools } from './desk';
import { shelf } from './shelves';

/** Every kind of block that the home page shows, and some of other pages, for development and tests. */
export function allBlocks({ say, picture, front, linkTo }: PageTools): Block[] {
  const content = {
    picture: picture('rose-season', 'wide'),
    title: say('A tile', 'بلاطة'),
    subtitle: say('With a line below', 'مع سطر تحتها'),
    link: say('Its link', 'رابطها'),
    deeplink: linkTo('shop-skincare/face'),
  };
  const [sku] = productsOf('shop-makeup/eyes').map((product) => product.sku);
  const slide = (advertised: string, deeplink: string, ...words: [string, string]): PictureWithTexts => ({
    picture: picture(advertised, 'wide'),
    words: [say(...words), say('2 lines of text', 'سطران من النص'), say('Open', 'افتح')],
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
}
