import { Hono } from 'hono';
import { productBySku, type Language } from '../catalogue';
import { remember, type SandboxEnv, type Visit } from '../world';
import { authorOf } from './identity';
import { reviewsBy, reviewsOf, type Review } from './made';
import { commentRecord, reviewRecord, statisticsOf, type Votes } from './records';

/** The shoppers' votes, by the kind and id of what they judge. */
const votesOf = remember(() => new Map<string, Votes>());

const languageOf = (c: Visit): Language => (c.req.query('locale')?.startsWith('ar') ? 'ar' : 'en');
const failed = (Code: string, Message: string) => ({
  HasErrors: true,
  Errors: [{ Code, Message }],
  Results: [],
});

/** The filters of a request: `filter=rating:4,5`. */
const filtersOf = (c: Visit) =>
  new Map(
    [...(c.req.queries('filter') ?? []), ...(c.req.queries('Filter') ?? [])].map((filter) => {
      const [name, ...rest] = filter.split(':');
      return [name, rest.join(':').split(',')] as const;
    }),
  );

/** Locales can end in "*": "ar*" stands for all Arabic ones. */
const isInLocale = ({ language }: Review, locales: string[]) =>
  locales.some((locale) =>
    locale.endsWith('*') ? locale.startsWith(language) : locale === `${language}_AE`,
  );

const orders: Record<string, (review: Review) => number> = {
  submissiontime: ({ at }) => at.getTime(),
  rating: ({ rating }) => rating,
  totalpositivefeedbackcount: ({ votes }) => votes[0],
};

function sorted(reviews: Review[], sort = '') {
  const keys = sort.split(',').flatMap((key) => {
    const [name, direction] = key.split(':');
    return orders[name] ? { valueOf: orders[name], sign: direction === 'asc' ? 1 : -1 } : [];
  });
  return [...reviews].sort((a, b) => {
    for (const { valueOf, sign } of keys) {
      const difference = valueOf(a) - valueOf(b);
      if (difference) return sign * difference;
    }
    return 0;
  });
}

function chosenReviews(filters: ReturnType<typeof filtersOf>) {
  const author = filters.get('AuthorId')?.[0];
  const skus = filters.get('ProductId');
  const all = author
    ? reviewsBy(author).filter(({ sku }) => !skus || skus.includes(sku))
    : (skus ?? []).flatMap((sku) => productBySku(sku) ?? []).flatMap(reviewsOf);
  return all.filter((review) =>
    [...filters].every(([name, values]) => {
      if (name === 'rating') return values.includes(`${review.rating}`);
      if (name === 'contentlocale') return isInLocale(review, values);
      const context = /^contextdatavalue_(.+)$/.exec(name)?.[1];
      return !context || values.includes(review.context[context]);
    }),
  );
}

/** The review service. Filters, pages and statistics are computed from the reviews of the catalogue's products. */
export const reviewRoutes = new Hono<SandboxEnv>()
  .get('/data/reviews.json', (c) => {
    const { Limit = '10', Offset = '0', sort, user } = c.req.query();
    const language = languageOf(c);
    const { origin } = new URL(c.req.url);
    if (user && !authorOf(user)) return c.json(failed('ERROR_PARAM_INVALID_PARAMETERS', 'Invalid user'));
    const votes = votesOf(c);
    const given = (kind: string, id: string): Votes => votes.get(`${kind} ${id}`) ?? [0, 0];
    const filters = filtersOf(c);
    const found = sorted(chosenReviews(filters), sort);
    const page = found.slice(Number(Offset), Number(Offset) + Number(Limit));
    const skus = [
      ...new Set(page.map(({ sku }) => sku)),
      ...(filters.has('AuthorId') ? [] : (filters.get('ProductId') ?? [])),
    ];
    return c.json({
      HasErrors: false,
      Errors: [],
      TotalResults: found.length,
      Limit: Number(Limit),
      Offset: Number(Offset),
      Results: page.map((review) => reviewRecord(review, given('review', review.id), language, origin)),
      Includes: {
        Comments: Object.fromEntries(
          page.flatMap(({ comments }) =>
            comments.map((comment) => [
              comment.id,
              commentRecord(comment, given('review_comment', comment.id)),
            ]),
          ),
        ),
        Products: Object.fromEntries(
          skus.flatMap((sku) => {
            const record = productRecord(
              sku,
              language,
              origin,
              found.filter((review) => review.sku === sku),
            );
            return record ? [[sku, record]] : [];
          }),
        ),
      },
    });
  })
  .get('/data/products.json', (c) => {
    const language = languageOf(c);
    const { origin } = new URL(c.req.url);
    const Results = (filtersOf(c).get('id') ?? []).flatMap(
      (sku) => productRecord(sku, language, origin) ?? [],
    );
    return c.json({ HasErrors: false, Errors: [], TotalResults: Results.length, Results });
  })
  .post('/data/submitfeedback.json', (c) => {
    const { ContentType, ContentId, FeedbackType, vote, user } = c.req.query();
    if (user && !authorOf(user)) return c.json(failed('ERROR_PARAM_INVALID_PARAMETERS', 'Invalid user'));
    if (!ContentId) return c.json(failed('ERROR_PARAM_MISSING_CONTENT_ID', 'Missing content id'));
    if (FeedbackType === 'Helpfulness') {
      const key = `${ContentType} ${ContentId}`;
      const [yes, no] = votesOf(c).get(key) ?? [0, 0];
      votesOf(c).set(key, vote === 'Positive' ? [yes + 1, no] : [yes, no + 1]);
    }
    return c.json({ HasErrors: false, Errors: [], Feedback: {} });
  });

function productRecord(sku: string, language: Language, origin: string, filtered?: Review[]) {
  const product = productBySku(sku);
  if (!product) return undefined;
  const reviews = reviewsOf(product);
  return {
    Id: sku,
    Name: product.title[language],
    Description: product.description[language],
    ImageUrl: origin + product.images[0],
    CategoryId: product.categories.at(-1)?.id,
    TotalReviewCount: reviews.length,
    ReviewStatistics: statisticsOf(reviews, language),
    FilteredReviewStatistics: statisticsOf(filtered ?? reviews, language),
  };
}
