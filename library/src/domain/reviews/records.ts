import { entries, flag, list, needed, number, or, raw, record, text, type Read, type Reader } from '../read';

/** The items of a list, or of a map with the service's own keys. */
const all = <Item>(item: Reader<Item>) =>
  or<Item[]>(
    (input) => list(item)(input) ?? Object.values(entries(item)(input) ?? {}).flatMap((read) => read ?? []),
    [],
  );

/**
 * Beside many maps the service sends the order of their keys, such as `BadgesOrder` for `Badges`. These maps are read as
 * lists in this order. Values whose keys the order lacks come first.
 */
const arranged =
  <Value>(read: Reader<Value>): Reader<Value> =>
  (input) => {
    const fields = entries(raw)(input);
    if (!fields) return undefined;
    const lists = Object.entries(fields).map(([name, value]) => {
      const order = list(text)(fields[`${name}Order`]);
      const map = order && entries(raw)(value);
      if (!map) return [name, value];
      const others = Object.keys(map).filter((key) => !order.includes(key));
      return [name, [...others, ...order].flatMap((key) => map[key] ?? [])];
    });
    return read(Object.fromEntries(lists));
  };

/** The URL of a photo. */
export const photoRecord: Reader<string> = (input) =>
  record({ Sizes: record({ normal: record({ Url: text }) }) })(input)?.Sizes?.normal?.Url;

const aspect = {
  Id: or(text, ''),
  Label: or(text, ''),
  DisplayType: text,
  ValueRange: or(number, 5),
  ValueLabel: text,
  MinLabel: or(text, ''),
  MaxLabel: or(text, ''),
};

export const commentRecord = record({
  Id: needed(text),
  CommentText: or(text, ''),
  SubmissionTime: or(text, ''),
  UserNickname: or(text, ''),
  ContentLocale: or(text, ''),
  IsSyndicated: or(flag, false),
  TotalPositiveFeedbackCount: or(number, 0),
  TotalNegativeFeedbackCount: or(number, 0),
});
export type ReviewCommentRecord = Read<typeof commentRecord>;

export const reviewRecord = arranged(
  record({
    Id: needed(text),
    /** The product's SKU. */
    ProductId: or(text, ''),
    Rating: or(number, 0),
    Title: or(text, ''),
    ReviewText: or(text, ''),
    SubmissionTime: or(text, ''),
    UserNickname: or(text, ''),
    ContentLocale: or(text, ''),
    /** Undefined when the reviewer didn't say. */
    IsRecommended: flag,
    /** First posted on another site. */
    IsSyndicated: or(flag, false),
    SyndicationSource: record({ Name: needed(text), LogoImageUrl: text }),
    ModerationStatus: or(text, ''),
    Badges: all(record({ Id: needed(text), BadgeType: needed(text) })),
    ContextDataValues: all(
      record({ Id: or(text, ''), DimensionLabel: or(text, ''), ValueLabel: or(text, '') }),
    ),
    AdditionalFields: all(record({ Label: or(text, ''), Value: or(text, '') })),
    SecondaryRatings: all(record({ ...aspect, Value: needed(number) })),
    Photos: or(list(photoRecord), []),
    TotalPositiveFeedbackCount: or(number, 0),
    TotalNegativeFeedbackCount: or(number, 0),
    CommentIds: or(list(text), []),
    ClientResponses: or(list(record({ Name: or(text, ''), Date: or(text, ''), Response: needed(text) })), []),
  }),
);
export type ReviewRecord = Read<typeof reviewRecord>;

interface Post {
  Id: string;
  UserNickname: string;
  ReviewText?: string;
  CommentText?: string;
}

/**
 * Whether both records are the same review or comment. The id of a new one is unknown if the response to the post was lost,
 * so the author and the text are compared, too.
 */
export const isSamePost = (one: Post, other: Post) =>
  one.Id === other.Id ||
  (one.UserNickname === other.UserNickname &&
    one.ReviewText === other.ReviewText &&
    one.CommentText === other.CommentText);

const contextFilter = record({
  Id: needed(text),
  Label: or(text, ''),
  Values: or(list(record({ Value: needed(text), Count: or(number, 0) })), []),
});

const statistics = arranged(
  record({
    AverageOverallRating: or(number, 0),
    TotalReviewCount: or(number, 0),
    OverallRatingRange: or(number, 5),
    RecommendedCount: or(number, 0),
    RatingDistribution: or(list(record({ RatingValue: needed(number), Count: or(number, 0) })), []),
    SecondaryRatingsAverages: all(record({ ...aspect, AverageRating: needed(number) })),
    ContextDataDistribution: all(contextFilter),
  }),
);
export type ReviewStatistics = Read<typeof statistics>;

const productRecord = record({
  Id: needed(text),
  Name: text,
  ImageUrl: text,
  CategoryId: or(text, ''),
  FilteredReviewStatistics: statistics,
});
export type ReviewProductRecord = Read<typeof productRecord>;

/**
 * The product with its own statistics: a response can contain other products, too. A product that the service doesn't know
 * has no reviews.
 */
export const statisticsOf =
  (sku: string): Reader<ReviewProductRecord> =>
  (input) => {
    const products = record({ Results: needed(list(productRecord)) })(input)?.Results;
    return products && (products.find(({ Id }) => Id === sku) ?? { Id: sku, CategoryId: '' });
  };

export const reviewPage = record({
  Results: needed(list(raw)),
  TotalResults: needed(number),
  Includes: record({ Products: entries(productRecord), Comments: entries(commentRecord) }),
});

/** The reviews of a page, without those that can't be read. */
export const reviewsIn = ({ Results }: Read<typeof reviewPage>) => list(reviewRecord)(Results) ?? [];

export interface ReviewPage {
  reviews: ReviewRecord[];
  /** The number of reviews received, with those that can't be read or came twice. The next page begins after them. */
  received: number;
  /** How many reviews match the filters, over all pages. */
  total: number;
  comments: Partial<Record<string, ReviewCommentRecord>>;
  product?: ReviewProductRecord;
}

/** A page of a product's reviews. */
export const reviewPageOf =
  (sku: string): Reader<ReviewPage> =>
  (input) => {
    const page = reviewPage(input);
    return (
      page && {
        reviews: reviewsIn(page),
        received: page.Results.length,
        total: page.TotalResults,
        comments: page.Includes?.Comments ?? {},
        product: page.Includes?.Products?.[sku],
      }
    );
  };

/** The reviews of a product with the shopper's new one, which comes first until it is approved. */
export const withPosted = (reviews: ReviewRecord[], posted?: ReviewRecord) =>
  posted && !reviews.some((review) => isSamePost(review, posted)) ? [posted, ...reviews] : reviews;

/**
 * A list of reviews with its next page. If reviews were posted meanwhile, the next page repeats some that the list
 * already has: they are left out.
 */
export function withNextPage(list: ReviewPage, next: ReviewPage): ReviewPage {
  const known = new Set(list.reviews.map(({ Id }) => Id));
  const added = next.reviews.filter(({ Id }) => !known.has(Id));
  return {
    reviews: [...list.reviews, ...added],
    received: list.received + next.received,
    comments: { ...list.comments, ...next.comments },
    // An empty page is the last one, whatever the total says.
    total: next.received ? next.total : list.reviews.length,
    product: next.product ?? list.product,
  };
}
