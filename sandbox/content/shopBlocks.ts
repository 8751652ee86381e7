import { stories } from '../catalogue';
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
  linkedTile,
  magazine,
  promo,
  slider,
  tile,
  youtube,
  type Block,
} from './blocks';
import type { PageTools } from './desk';
import { shelf } from './shelves';

const oud = 'https://www.youtube.com/watch?v=mirelOud002';

const tileOf = ({ say, picture, linkTo }: PageTools) => ({
  picture: picture('rose-season', 'wide'),
  title: say('A tile', 'بلاطة'),
  subtitle: say('With a line below', 'مع سطر تحتها'),
  link: say('Its link', 'رابطها'),
  deeplink: linkTo('shop-skincare/face'),
});

/** Every kind of block that a department page shows. */
export function departmentBlocks(desk: PageTools): Block[] {
  const { say, advert, picture, front, linkTo } = desk;
  const content = tileOf(desk);
  const pictureOnly = (slug: string) => ({
    type: 'banner',
    image: picture(slug, 'wide'),
    deeplink: linkTo('shop-makeup'),
  });
  return [
    slider([], [advert('colour-story', 'wide')]),
    { type: 'slider', items: [pictureOnly('oud-nights'), pictureOnly('hair-garden')] },
    promo(advert('big-sale', 'wide')),
    { type: 'promo_block', field_banner: picture('gentlemen', 'wide') },
    campaign('DEMO_BANNER'),
    heading(say('A heading', 'عنوان')),
    divider(say('A section', 'قسم')),
    magazine(content),
    categoryLink(say('A link', 'رابط'), linkTo('shop-hair')),
    { ...film(oud, say('Oud', 'العود')), parent_type: '1_row_1_col' },
    ...flexGrid('col_3_3_6', tile(content), tile(content), tile(content)),
    carousel(say('A carousel', 'منتجات'), shelf('new'), front),
  ];
}

/** Every kind of block that a page of the magazine shows. */
export function adviceBlocks(desk: PageTools): Block[] {
  const { say, advert, picture, linkTo, teaser } = desk;
  const content = tileOf(desk);
  const [first, second] = stories;
  const pair = '1_row_2_col_1_2_dept';
  const banner = (slug: string, parent_type: string) => ({
    type: 'promo_block',
    parent_type,
    field_banner: picture(slug, 'wide'),
    deeplink: linkTo('shop-makeup'),
  });
  return [
    {
      ...magazine(content, pair),
      field_description: [{ value: say('<p>With <b>a text</b></p>', '<p>مع <b>نص</b></p>') }],
    },
    banner('oud-nights', pair),
    banner('hair-garden', pair),
    ...flexGrid('col_3_3_6', tile(content), tile(content), tile(content)),
    linkedTile(content, '1_row_4_col'),
    linkedTile(content, '1_row_2_col'),
    {
      ...article(`<p><a href="/en/${first.slug}">One</a><a href="/en/${second.slug}/">Two</a></p>`),
      parent_type: '1_row_2_col',
    },
    youtube(oud),
    heading(say('A heading', 'عنوان')),
    campaign('DEMO_BANNER'),
    divider(say('A section', 'قسم')),
    article(
      say(
        `<h2>An article</h2><p>With <strong>text</strong> and <a href="/en/brand/mirel">a brand</a></p>
         <ol><li>First</li><li>Then</li></ol><ul><li>Also</li></ul>`,
        `<h2>مقال</h2><p>مع <strong>نص</strong> و<a href="/ar/brand/mirel">علامة</a></p>
         <ol><li>أولاً</li><li>ثم</li></ol><ul><li>أيضاً</li></ul>`,
      ),
    ),
    film(oud, say('Oud', 'العود')),
    body(say('<p>Body text</p>', '<p>نص</p>')),
    ...Array.from({ length: 9 }, (_, index) =>
      categoryLink(`${say('Category', 'فئة')} ${index + 1}`, linkTo('shop-hair'), '1_row_4_col'),
    ),
    linkedTile(content, '1_row_2_col_dept'),
    teaser(first),
    promo(advert('big-sale', 'wide')),
    { ...banner('gentlemen', '1_row_1_col'), deeplink: undefined },
    banner('summer-shield', '1_row_2_col'),
    teaser(second),
  ];
}
