import {
  brands,
  campaigns,
  categories,
  departments,
  featured,
  stories,
  type Brand,
  type Category,
  type Language,
  type Story,
  type Text,
} from '../catalogue';
import { categoryLink as categoryLinkTo, hasPage, pageName } from '../records';
import type { Shopfront } from '../visit';
import { allBlocks } from './allBlocks';
import {
  article,
  campaign,
  carousel,
  categoryLink,
  divider,
  heading,
  linkedTile,
  promo,
  slider,
  type Block,
} from './blocks';
import { pageToolsOf, type PageTools } from './desk';
import { home } from './home';
import { shelf } from './shelves';
import { adviceBlocks, departmentBlocks } from './shopBlocks';

type Page = (desk: PageTools) => Block[];

/** An article, with a link to the next one in its text and the others below it. */
const storyPage =
  (story: Story, index: number): Page =>
  ({ say, front, linkTo, storyPicture, teaser }) => {
    const next = stories[(index + 1) % stories.length];
    const [title, line, nextTitle] = [story.title, story.line, next.title].map(
      (text) => text[front.language],
    );
    return [
      promo({
        picture: storyPicture(story),
        words: [title, line, say('Shop the story', 'تسوق القصة')],
        deeplink: linkTo(story.category),
      }),
      ...story.paragraphs.map((paragraph) => article(`<p>${paragraph[front.language]}</p>`)),
      article(
        `<p>${say('Read next:', 'اقرأ أيضاً:')} <a href="${front.origin}/${front.language}/${next.slug}">${nextTitle}</a></p>`,
      ),
      heading(say('More advice', 'نصائح أخرى')),
      ...stories.filter((other) => other !== story).map(teaser),
    ];
  };

/** A department, or a category with a page of its own. The app itself adds a department's categories below the slider. */
const departmentPage =
  (category: Category): Page =>
  ({ say, front, linkTo, listOf, advert, teaser }) => {
    const isWithin = (path: string) => path.startsWith(category.path) || category.path.startsWith(path);
    const [advertised = campaigns[0]] = campaigns.filter((one) => isWithin(one.category));
    const bestsellers = featured(category.path, 10);
    return [
      slider([], [advert(advertised.slug, 'wide')]),
      ...(category.parent
        ? categories
            .filter(({ parent }) => parent === category.id)
            .map(({ path, name }) => categoryLink(name[front.language], linkTo(path)))
        : []),
      campaign('DEPARTMENT_PICKED_RECOMMENDATIONS', say('Picked for you', 'اخترناها لك')),
      carousel(say('Bestsellers', 'الأكثر مبيعاً'), bestsellers, front, {
        text: say('View all', 'عرض الكل'),
        deeplink: listOf(category.path),
      }),
      divider(say('Advice', 'نصائح')),
      ...stories.filter((story) => isWithin(story.category)).map(teaser),
      categoryLink(say('All articles', 'كل المقالات'), '/rest/v1/page/advanced?url=advice'),
    ];
  };

const brandPage =
  ({ name, about, slug }: Brand): Page =>
  ({ say, front, linkTo, picture, teaser }) => [
    promo({
      picture: picture('rose-season', 'wide'),
      words: [name[front.language], '', say('All products', 'كل المنتجات')],
      deeplink: linkTo(`brand/${slug}`),
    }),
    article(`<p>${about[front.language]}</p>`),
    ...stories.slice(0, 3).map(teaser),
  ];

const shop: Page = ({ say, advert, categoryPicture, picture }) => [
  slider([], [advert('big-sale', 'wide'), advert('scent-of-evening', 'wide')]),
  divider(say('Shop by department', 'تسوق حسب القسم')),
  ...departments.map(({ path }) => linkedTile(categoryPicture(path), '1_row_2_col')),
  linkedTile(
    {
      picture: picture('rose-season', 'square'),
      title: say('Brands A to Z', 'كل العلامات'),
      deeplink: '/rest/v1/shop-by-brand',
    },
    '1_row_2_col',
  ),
  linkedTile(
    {
      picture: picture('hammam-days', 'square'),
      title: say('Advice', 'النصائح'),
      deeplink: '/rest/v1/page/advanced?url=advice',
    },
    '1_row_2_col',
  ),
];

/** A page that other brands show in their Shop tab: a banner, and categories as tiles. */
const shopBy =
  (advertised: string, ...paths: string[]): Page =>
  ({ advert, categoryPicture }) => [
    slider([], [advert(advertised, 'wide')]),
    ...paths.map((path) => linkedTile(categoryPicture(path), '1_row_2_col')),
  ];

const recommended = (campaignName: string, ...title: [string, string]): Page => {
  return ({ say }) => [campaign(campaignName, say(...title))];
};

const pages: Record<string, Page> = {
  front: home,
  shop,
  shopbycategory: shopBy('big-sale', 'shop-makeup/lips', 'shop-skincare/face'),
  shopbyfragrance: shopBy('scent-of-evening', 'shop-fragrance/women', 'shop-fragrance/men'),
  shopbycollection: shopBy('rose-season', 'shop-skincare/masks', 'shop-fragrance/oriental'),
  'inspiration-women': shopBy('colour-story', 'shop-makeup/eyes', 'shop-fragrance/women'),
  'inspiration-men': shopBy('gentlemen', 'shop-men/beard', 'shop-fragrance/men'),
  'inspiration-solen': shopBy('oud-nights', 'shop-fragrance/oriental', 'shop-fragrance/home'),
  'all-blocks': allBlocks,
  'bag-page': recommended('BAG_RECOMMENDATIONS', 'Before you go', 'قبل أن تذهب'),
  'favourites-page': recommended('FAVOURITES_RECOMMENDATIONS', 'You may love these too', 'قد تحب هذه أيضاً'),
  pdpdy: recommended('PDP_PAGE_RECOMMENDATIONS', 'Others also bought', 'اشترى آخرون أيضاً'),
  pagenotfounddy: recommended('LOST_RECOMMENDATIONS', 'While you are here', 'بما أنك هنا'),
  nosearchresultsdy: recommended('NO_RESULTS_RECOMMENDATIONS', 'Popular right now', 'الأكثر رواجاً الآن'),
  'gift-guide': ({ say, advert, categoryPicture, linkTo }) => [
    heading(say('Gifts for everyone you love', 'هدايا لكل من تحب')),
    promo(advert('scent-of-evening', 'wide')),
    article(
      say(
        '<p>Choose gift wrapping in your bag. We write the card by hand, in Arabic or English.</p>',
        '<p>اختر تغليف الهدايا في سلتك. نكتب البطاقة بخط اليد بالعربية أو الإنجليزية.</p>',
      ),
    ),
    ...['shop-fragrance/women', 'shop-fragrance/men', 'shop-fragrance/home', 'shop-baby/bath'].map((path) =>
      linkedTile(categoryPicture(path), '1_row_4_col'),
    ),
    categoryLink(say('Little treats', 'هدايا صغيرة'), linkTo('little-treats'), '1_row_4_col'),
    categoryLink(say('Eid gift boxes', 'صناديق هدايا العيد'), linkTo('eid-gifts'), '1_row_4_col'),
  ],
  'department-blocks': departmentBlocks,
  'advice-blocks': adviceBlocks,
  'empty-page': () => [],
  advice: ({ say, front, storyPicture, nameOf, listOf }) => [
    heading(say('Ideas and answers from our magazine', 'أفكار وإجابات من مجلتنا')),
    ...stories.map((story) =>
      linkedTile(
        {
          picture: storyPicture(story),
          title: story.line[front.language],
          subtitle: story.title[front.language],
          deeplink: `/rest/v1/page/advanced?url=${story.slug}`,
        },
        '1_row_4_col',
      ),
    ),
    divider(say('Shop by department', 'تسوق حسب القسم')),
    ...departments.map(({ path }) => categoryLink(nameOf(path), listOf(path), '1_row_4_col')),
  ],
  ...Object.fromEntries(stories.map((story, index) => [story.slug, storyPage(story, index)])),
  ...Object.fromEntries(
    categories.filter(hasPage).map((category) => [pageName(category), departmentPage(category)]),
  ),
  ...Object.fromEntries(brands.map((brand) => [brand.slug, brandPage(brand)])),
};

/** The page for an unknown slug. */
const landing =
  (slug: string): Page =>
  ({ say, front }) => [
    heading(slug.replaceAll('-', ' ')),
    carousel(say('Bestsellers', 'الأكثر مبيعاً'), shelf('bestsellers'), front),
  ];

/** The blocks of a page. The web shop's links leave out "shop-". */
export const pageAt = (slug: string, front: Shopfront) =>
  (pages[slug] ?? pages[`shop-${slug}`] ?? landing(slug))(pageToolsOf(front));

/** The names of pages. By the name of a department's page, the app finds the department's categories. */
const names: Record<string, Text> = {
  ...Object.fromEntries(categories.filter(hasPage).map((category) => [pageName(category), category.name])),
  ...Object.fromEntries(stories.map(({ slug, title }) => [slug, title])),
  ...Object.fromEntries(brands.map(({ slug, name }) => [slug, name])),
  advice: { en: 'shop-advice-page', ar: 'shop-advice-page' },
  'gift-guide': { en: 'Gift guide', ar: 'دليل الهدايا' },
};

/** The menu of brand pages. */
const menuIn = (language: Language) =>
  departments.slice(0, 3).map((department) => ({
    id: department.id,
    label: department.name[language],
    deeplink: categoryLinkTo(department),
  }));

/** A page as the content service sends it. */
export const pageRecord = (slug: string, front: Shopfront) => ({
  id: `${4001 + Object.keys(pages).indexOf(slug)}`,
  name: (names[slug] ?? names[`shop-${slug}`])?.[front.language] ?? slug,
  deeplink: `/rest/v1/page/advanced?url=${slug}`,
  lhn_tree: brands.some((brand) => brand.slug === slug) ? menuIn(front.language) : [],
  blocks: pageAt(slug, front),
});
