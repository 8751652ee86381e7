import {
  brands,
  categories,
  departments,
  featured,
  productsOfBrand,
  stories,
  type Brand,
  type Category,
  type Story,
} from '../catalogue';
import type { Shopfront } from '../visit';
import { allBlocks } from './allBlocks';
import {
  article,
  campaign,
  carousel,
  categoryLink,
  heading,
  magazine,
  promo,
  slider,
  type Block,
} from './blocks';
import { deskOf, type Desk } from './desk';
import { home } from './home';
import { shelf } from './shelves';

type Page = (desk: Desk) => Block[];

const storyPage =
  (story: Story): Page =>
  ({ say, front, linkTo, storyPicture }) => [
    heading(story.title[front.language]),
    magazine({
      picture: storyPicture(story),
      title: story.line[front.language],
      link: say('Shop the story', 'تسوق القصة'),
      deeplink: linkTo(story.category),
    }),
    ...story.paragraphs.map((paragraph) => article(`<p>${paragraph[front.language]}</p>`)),
    carousel(say('In this story', 'في هذه القصة'), featured(story.category, 10), front, {
      text: say('View all', 'عرض الكل'),
      deeplink: linkTo(story.category),
    }),
  ];

const departmentPage =
  (department: Category): Page =>
  ({ say, front, linkTo, listOf }) => [
    heading(department.name[front.language]),
    ...categories
      .filter(({ parent }) => parent === department.id)
      .map(({ path, name }) => categoryLink(name[front.language], linkTo(path))),
    carousel(say('Bestsellers', 'الأكثر مبيعاً'), featured(department.path, 10), front, {
      text: say('View all', 'عرض الكل'),
      deeplink: listOf(department.path),
    }),
  ];

const brandPage =
  ({ name, about, slug }: Brand): Page =>
  ({ say, front, linkTo }) => [
    heading(name[front.language]),
    article(`<p>${about[front.language]}</p>`),
    carousel(say('Bestsellers', 'الأكثر مبيعاً'), productsOfBrand(slug).slice(0, 10), front, {
      text: say('View all', 'عرض الكل'),
      deeplink: linkTo(`brand/${slug}`),
    }),
  ];

const shop: Page = ({ advert, front, linkTo }) => [
  slider([], [advert('big-sale', 'hero'), advert('scent-of-evening', 'hero')]),
  ...departments.map(({ path, name }) => categoryLink(name[front.language], linkTo(path))),
];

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
  'gift-guide': ({ say, advert, front, linkTo, nameOf }) => [
    heading(say('Gifts for everyone you love', 'هدايا لكل من تحب')),
    promo(advert('scent-of-evening', 'wide')),
    article(
      say(
        '<p>Choose gift wrapping in your bag. We write the card by hand, in Arabic or English.</p>',
        '<p>اختر تغليف الهدايا في حقيبتك. نكتب البطاقة بخط اليد بالعربية أو الإنجليزية.</p>',
      ),
    ),
    ...['shop-fragrance/women', 'shop-fragrance/men', 'shop-fragrance/home', 'shop-baby/bath'].map((path) =>
      carousel(nameOf(path), featured(path, 10), front, {
        text: say('View all', 'عرض الكل'),
        deeplink: linkTo(path),
      }),
    ),
    categoryLink(say('Little treats', 'هدايا صغيرة'), linkTo('little-treats')),
    categoryLink(say('Eid gift boxes', 'صناديق هدايا العيد'), linkTo('eid-gifts')),
  ],
  advice: ({ say, teaser }) => [heading(say('Advice', 'النصائح')), ...stories.map(teaser)],
  ...Object.fromEntries(stories.map((story) => [story.slug, storyPage(story)])),
  ...Object.fromEntries(departments.map((department) => [department.slug, departmentPage(department)])),
  ...Object.fromEntries(brands.map((brand) => [brand.slug, brandPage(brand)])),
};

/** Unknown pages have products, too. */
const landing =
  (slug: string): Page =>
  ({ say, front }) => [
    heading(slug.replaceAll('-', ' ')),
    carousel(say('Bestsellers', 'الأكثر مبيعاً'), shelf('bestsellers'), front),
  ];

export const pageAt = (slug: string, front: Shopfront) => (pages[slug] ?? landing(slug))(deskOf(front));
