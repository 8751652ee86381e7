import type { Language } from '../catalogue';
import type { RequestContext } from '../world';
import type { Comment, Review } from './made';
import { aspects, dimensions } from './words';

export type Votes = [helpful: number, notHelpful: number];

export const languageOf = (c: RequestContext): Language =>
  c.req.query('locale')?.startsWith('ar') ? 'ar' : 'en';
export const failed = (Code: string, Message: string) => ({
  HasErrors: true,
  Errors: [{ Code, Message }],
  Results: [],
});

const STEPS = 5;
const keyed = <Item extends { Id: string }>(items: Item[]) =>
  Object.fromEntries(items.map((item) => [item.Id, item]));

/** How often each value occurs. */
function counts(values: (string | number)[]) {
  const found = new Map<string | number, number>();
  for (const value of values) found.set(value, (found.get(value) ?? 0) + 1);
  return [...found].sort(([a], [b]) => (a < b ? -1 : 1));
}

const average = (values: number[]) => values.reduce((sum, value) => sum + value, 0) / (values.length || 1);

const aspectRecord = (id: string, language: Language) => {
  const { label, steps } = aspects[id];
  return {
    Id: id,
    Label: label[language],
    ValueRange: STEPS,
    DisplayType: steps ? 'SLIDER' : 'NORMAL',
    ...(steps && { MinLabel: steps[0][language], MaxLabel: steps.at(-1)![language] }),
  };
};

export function statisticsOf(reviews: Review[], language: Language) {
  const distribution = keyed(
    Object.entries(dimensions)
      .map(([Id, { label }]) => ({
        Id,
        Label: label[language],
        Values: counts(reviews.flatMap(({ context }) => context[Id] ?? [])).map(([Value, Count]) => ({
          Value,
          Count,
        })),
      }))
      .filter(({ Values }) => Values.length),
  );
  return {
    AverageOverallRating: reviews.length ? average(reviews.map(({ rating }) => rating)) : null,
    OverallRatingRange: 5,
    TotalReviewCount: reviews.length,
    RecommendedCount: reviews.filter(({ isRecommended }) => isRecommended).length,
    RatingDistribution: counts(reviews.map(({ rating }) => rating)).map(([RatingValue, Count]) => ({
      RatingValue,
      Count,
    })),
    SecondaryRatingsAverages: keyed(
      Object.keys(aspects).flatMap((id) => {
        const values = reviews.flatMap((review) => review.aspects[id] ?? []);
        return values.length ? { ...aspectRecord(id, language), AverageRating: average(values) } : [];
      }),
    ),
    ContextDataDistribution: distribution,
    ContextDataDistributionOrder: Object.keys(distribution),
  };
}

export const reviewRecord = (review: Review, [yes, no]: Votes, language: Language, origin: string) => ({
  Id: review.id,
  ProductId: review.sku,
  AuthorId: review.author,
  Rating: review.rating,
  RatingRange: 5,
  Title: review.title,
  ReviewText: review.text,
  SubmissionTime: review.at.toISOString(),
  UserNickname: review.nickname,
  ContentLocale: `${review.language}_AE`,
  IsRecommended: review.isRecommended ?? null,
  IsSyndicated: !!review.source,
  ...(review.source && {
    SyndicationSource: { Name: review.source, LogoImageUrl: `${origin}/pictures/files/brands/mirel.svg` },
  }),
  Photos: review.photos.map((path, index) => ({ Id: `${index}`, Sizes: { normal: { Url: origin + path } } })),
  Badges: keyed(Object.entries(review.badges).map(([Id, BadgeType]) => ({ Id, BadgeType }))),
  ContextDataValues: keyed(
    Object.entries(review.context).map(([Id, Value]) => ({
      Id,
      Value,
      ValueLabel: dimensions[Id].values[Value]?.[language] ?? Value,
      DimensionLabel: dimensions[Id].label[language],
    })),
  ),
  SecondaryRatings: keyed(
    Object.entries(review.aspects).map(([id, Value]) => ({
      ...aspectRecord(id, language),
      Value,
      ValueLabel: aspects[id].steps?.[Number(Value) - 1][language] ?? null,
    })),
  ),
  TotalPositiveFeedbackCount: review.votes[0] + yes,
  TotalNegativeFeedbackCount: review.votes[1] + no,
  CommentIds: review.comments.map(({ id }) => id),
  ClientResponses: review.response
    ? [
        {
          Name: 'Mirel',
          Date: new Date(review.at.getTime() + 86_400_000).toISOString(),
          Response: review.response,
        },
      ]
    : [],
  ModerationStatus: 'APPROVED',
});

export const commentRecord = (comment: Comment, [yes, no]: Votes) => ({
  Id: comment.id,
  CommentText: comment.text,
  SubmissionTime: comment.at.toISOString(),
  UserNickname: comment.nickname,
  ContentLocale: `${comment.language}_AE`,
  TotalPositiveFeedbackCount: yes,
  TotalNegativeFeedbackCount: no,
});
