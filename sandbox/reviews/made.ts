import { products, type Language, type Product } from '../catalogue';
import { randomFrom } from '../catalogue/random';
import { dimensions, nicknames, opinions, remarks, thanks } from './words';

export interface Comment {
  id: string;
  text: string;
  language: Language;
  nickname: string;
  at: Date;
}

export interface Review {
  id: string;
  sku: string;
  author: string;
  nickname: string;
  language: Language;
  rating: number;
  title: string;
  text: string;
  at: Date;
  isRecommended?: boolean;
  /** The site that the review was first posted on. */
  source?: string;
  badges: Record<string, string>;
  /** What the author says about themselves, such as "18to24" for "age_filter". */
  context: Record<string, string>;
  aspects: Partial<Record<string, number>>;
  photos: string[];
  votes: [helpful: number, notHelpful: number];
  comments: Comment[];
  response?: string;
}

const DAY = 86_400_000;
const startedAt = Date.now();

/** The products that Layla has reviewed. She is the customer with the id 1. */
const reviewedByLayla = products.filter(({ rating }) => rating.count > 5).slice(20, 32);

/** Ratings from 1 to 5 with this average. */
function ratingsOf({ count, average }: Product['rating'], random: () => number) {
  const ratings = Array.from({ length: count }, () => 5);
  let missing = 5 * count - Math.round(average * count);
  for (let place = 0; missing > 0; place = (place + 1) % count) {
    const chance = random();
    const less = Math.min(
      missing,
      ratings[place] - 1,
      chance < 0.55 ? 1 : chance < 0.8 ? 2 : chance < 0.9 ? 3 : 4,
    );
    ratings[place] -= less;
    missing -= less;
  }
  return ratings
    .map((rating) => ({ rating, order: random() }))
    .sort((a, b) => a.order - b.order)
    .map(({ rating }) => rating);
}

function make(product: Product): Review[] {
  const { sku, rating: overall } = product;
  const random = randomFrom(Number(sku.replace(/\D/g, '')));
  const pick = <Item>(items: Item[]) => items[Math.floor(random() * items.length)];
  const isLaylas = reviewedByLayla.includes(product);
  let at = startedAt - random() * 3 * DAY;

  return ratingsOf(overall, random).map((rating, place) => {
    const isOwn = isLaylas && place === 2;
    const language: Language = !isOwn && random() < 0.4 ? 'ar' : 'en';
    const id = `${sku}${String(place + 1).padStart(4, '0')}`;
    const { title, text } = pick(opinions[rating]);
    at -= random() * (600 / overall.count) * DAY;
    const source = !isOwn && random() < 0.08 ? 'Glow Diary' : undefined;
    return {
      id,
      sku,
      author: isOwn ? '1' : `guest-${id}`,
      nickname: isOwn ? 'Layla' : pick(nicknames[language]),
      language,
      rating,
      title: title[language],
      text: text[language],
      at: new Date(at),
      isRecommended: random() < 0.15 ? undefined : rating > 2,
      source,
      badges: {
        ...(random() < 0.3 && { verifiedPurchaser: 'Custom' }),
        ...(random() < 0.06 && { top100: 'Merit' }),
        ...(random() < 0.04 && { Staff: 'Affiliation' }),
      },
      context: Object.fromEntries(
        Object.entries(dimensions)
          .filter(() => random() < 0.7)
          .map(([name, { values }]) => [name, pick(Object.keys(values))]),
      ),
      aspects:
        random() < 0.5
          ? {
              Quality: rating,
              Value: Math.max(1, rating - (random() < 0.5 ? 1 : 0)),
              Size: pick([2, 3, 3, 4]),
            }
          : {},
      photos: random() < 0.2 ? product.images.slice(0, 1 + Math.floor(random() * 3)) : [],
      votes: [Math.floor(random() ** 2 * 20), Math.floor(random() ** 3 * 5)],
      comments:
        source || random() < 0.7
          ? []
          : remarks.slice(0, random() < 0.6 ? 1 : 2).map((remark, index) => ({
              id: `${id}${index}`,
              text: remark[language],
              language,
              nickname: pick(nicknames[language]),
              at: new Date(Math.min(startedAt, at + (index + 1) * DAY)),
            })),
      response: rating < 3 || random() < 0.05 ? thanks[language] : undefined,
    };
  });
}

const made = new Map<string, Review[]>();

/** The catalogue's reviews of a product, the newest first: as many as its tile says, with that average. */
export function madeReviewsOf(product: Product) {
  const reviews = made.get(product.sku) ?? make(product);
  made.set(product.sku, reviews);
  return reviews;
}

/** The catalogue's reviews by a customer. Only Layla has any. */
export const madeReviewsBy = (author: string) =>
  reviewedByLayla.flatMap(madeReviewsOf).filter((review) => review.author === author);
