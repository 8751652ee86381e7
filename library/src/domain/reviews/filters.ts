import type { ReviewStatistics } from './records';

export interface Choice {
  /** The service's sort expression; empty for the usual order. */
  sort: string;
  /** 0 for all. */
  rating: number;
  /** The chosen value of each context filter, by its id. */
  context: Partial<Record<string, string>>;
}
export const NO_FILTERS: Choice = { sort: '', rating: 0, context: {} };

export const isChanged = ({ sort, rating, context }: Choice) =>
  !!sort || rating > 0 || Object.values(context).some(Boolean);

/** The bar of a rating is `count / divisor` percent long. The divisor depends on the count of the most frequent rating. */
const BARS = [
  { above: 1000, divisor: 20 },
  { above: 400, divisor: 15 },
  { above: 200, divisor: 8 },
  { above: 99, divisor: 4 },
];

/** How often each rating was given, the best first. Ratings that nobody gave are left out. */
export function distributionOf({ OverallRatingRange, RatingDistribution }: ReviewStatistics) {
  const most = Math.max(0, ...RatingDistribution.map(({ Count }) => Count));
  const divisor = BARS.find(({ above }) => most > above)?.divisor ?? 1;
  return RatingDistribution.filter(
    ({ RatingValue, Count }) => Count > 0 && RatingValue >= 1 && RatingValue <= OverallRatingRange,
  )
    .sort((a, b) => b.RatingValue - a.RatingValue)
    .map(({ RatingValue: rating, Count: count }) => ({
      rating,
      count,
      percent: Math.min(count / divisor, 100),
    }));
}

/** The share of reviewers who recommend the product, in steps of ten percent. */
export const recommendedPercent = ({ RecommendedCount, TotalReviewCount }: ReviewStatistics) =>
  TotalReviewCount ? Math.round((RecommendedCount / TotalReviewCount) * 10) * 10 : 0;

interface ContextFilter {
  id: string;
  label: string;
  values: { value: string; label: string; count: number }[];
}

type Labels = Partial<Record<string, Partial<Record<string, string>>>>;

/** The filters by what reviewers said about themselves, as far as the shop has texts for them. */
export const contextFiltersOf = (
  { ContextDataDistribution }: ReviewStatistics,
  labels: Labels = {},
): ContextFilter[] =>
  ContextDataDistribution.flatMap(({ Id, Label, Values }) => {
    const texts = labels[Id];
    if (!Id.includes('_filter') || !texts || !Values.length) return [];
    const values = Values.map(({ Value, Count }) => ({
      value: Value,
      label: texts[Value] ?? Value,
      count: Count,
    }));
    return { id: Id, label: Label, values };
  });
