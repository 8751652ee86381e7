import { bannerPath, brands, campaigns, categories, storyPath, type Story } from '../catalogue';
import { formatMoney, marketSettings } from '../markets';
import { categoryLink } from '../records';
import type { Shopfront } from '../visit';
import { magazine, tile, type Picture, type PictureWithTexts } from './blocks';
import { linkInApp } from './links';

const sizes = { hero: [1080, 980], wide: [1080, 620], square: [640, 640] };
type Size = keyof typeof sizes;

/** The functions and texts with which pages are composed, for one market and language. */
export function pageToolsOf(front: Shopfront) {
  const { market, language, origin } = front;

  const category = (path: string) => categories.find((one) => one.path === path)!;
  const linkTo = (path: string) => linkInApp(path)!;
  const campaign = (slug: string) => campaigns.find((one) => one.slug === slug)!;
  /** A picture without texts from one of the shop's campaigns. */
  const picture = (slug: string, size: Size): Picture => {
    const [width, height] = sizes[size];
    return { url: origin + bannerPath(campaign(slug), width, height), width, height };
  };

  const storyPicture = (story: Story): Picture => {
    const [width, height] = sizes.wide;
    return { url: origin + storyPath(story, width, height), width, height };
  };

  return {
    front,
    say: (en: string, ar: string) => (language === 'ar' ? ar : en),
    freeDelivery: formatMoney(marketSettings[market].freeDeliveryFrom, market, language),
    nameOf: (path: string) => category(path).name[language],
    linkTo,
    /** The product list of a category, also where the category has a page of its own. */
    listOf: (path: string) => categoryLink(category(path)),
    picture,
    storyPicture,
    /** A campaign with its own texts and link. */
    advert: (slug: string, size: Size): PictureWithTexts => {
      const { title, line, action, category, leadsTo = category } = campaign(slug);
      return {
        picture: picture(slug, size),
        words: [title[language], line[language], action[language]],
        deeplink: linkTo(leadsTo),
      };
    },
    /** An article of the magazine as a tile. */
    teaser: (story: Story) =>
      magazine({
        picture: storyPicture(story),
        title: story.title[language],
        subtitle: story.line[language],
        link: language === 'ar' ? 'اقرأ المزيد' : 'Read more',
        deeplink: `/rest/v1/page/advanced?url=${story.slug}`,
      }),
    /** A category as a picture with its name. */
    categoryPicture: (path: string) => ({
      picture: { url: origin + category(path).picture, width: 400, height: 400 },
      title: category(path).name[language],
      deeplink: linkTo(path),
    }),
    brandTile: (slug: string) => {
      const { name, logo } = brands.find((one) => one.slug === slug)!;
      return tile({
        picture: { url: origin + logo, width: 480, height: 270 },
        title: name[language],
        deeplink: `/en/brand/${slug}`,
      });
    },
  };
}

export type PageTools = ReturnType<typeof pageToolsOf>;
