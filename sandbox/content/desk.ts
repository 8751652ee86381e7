import { MARKET_CONFIG } from 'brisalde/domain/markets';
import { campaigns, categories } from '../catalogue';
import { terms } from '../markets';
import { categoryLink, departmentLink } from '../records';
import type { Shopfront } from '../visit';
import type { Picture, Words } from './blocks';

const sizes = { hero: [1080, 980], wide: [1080, 620], square: [640, 640] };
type Size = keyof typeof sizes;

/** What an editor needs to write a page for one market and language. */
export function deskOf(front: Shopfront) {
  const { market, language, origin } = front;
  const { freeDeliveryFrom } = terms[market];
  const currency = MARKET_CONFIG[market].currency[language];

  const category = (path: string) => categories.find((one) => one.path === path)!;
  const linkTo = (path: string) => {
    const found = category(path);
    return found.parent ? categoryLink(found) : departmentLink(found);
  };
  /** A picture without words, from one of the shop's campaigns. */
  const picture = (campaign: string, size: Size): Picture => {
    const [width, height] = sizes[size];
    return { url: `${origin}/pictures/banners/${campaign}/${width}x${height}.svg`, width, height };
  };

  return {
    front,
    say: (en: string, ar: string) => (language === 'ar' ? ar : en),
    freeDelivery: language === 'ar' ? `${freeDeliveryFrom} ${currency}` : `${currency} ${freeDeliveryFrom}`,
    nameOf: (path: string) => category(path).name[language],
    linkTo,
    picture,
    /** A campaign with its own words, leading where it wants to. */
    advert: (slug: string, size: Size): Words => {
      const { title, line, action, category: path } = campaigns.find((one) => one.slug === slug)!;
      return {
        picture: picture(slug, size),
        words: [title[language], line[language], action[language]],
        deeplink: linkTo(path),
      };
    },
  };
}

export type Desk = ReturnType<typeof deskOf>;
