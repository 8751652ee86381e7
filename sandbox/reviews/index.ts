import { Hono } from 'hono';
import { productBySku, type Product } from '../catalogue';
import { remember, type SandboxEnv, type RequestContext } from '../world';
import { authorOf } from './identity';
import { madeReviewsBy, madeReviewsOf, type Review } from './made';
import { postRoutes, postsOf } from './posts';
import { commentRecord, failed, languageOf, reviewRecord, statisticsOf, type Votes } from './records';

/** The shoppers' votes, by the kind (review or comment) and the id of what they voted on. */
const votesOf = remember(() => new Map<string, Votes>());

/** The catalogue's reviews and those that shoppers have posted, as soon as they are approved; the same for comments. */
function withPosts(c: RequestContext, made: Review[], isAsked: (review: Review) => boolean): Review[] {
  const { reviews, comments } = postsOf(c);
  const posted = reviews.flatMap(({ content, isApproved }) =>
    isApproved && isAsked(content) ? content : [],
  );
  return [...posted.reverse(), ...made].map((review) => ({
    ...review,
    comments: [
      ...review.comments,
      ...comments.flatMap(({ content, isApproved }) =>
        isApproved && content.reviewId === review.id ? content : [],
      ),
    ],
  }));
}

const reviewsOf = (c: RequestContext, product: Product) =>
  withPosts(c, madeReviewsOf(product), ({ sku }) => sku === product.sku);
const reviewsBy = (c: RequestContext, author: string) =>
  withPosts(c, madeReviewsBy(author), (review) => review.author === author);

/** The filters of a request: `filter=rating:4,5`. */
const filtersOf = (c: RequestContext) =>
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

function chosenReviews(c: RequestContext, filters: ReturnType<typeof filtersOf>) {
  const author = filters.get('AuthorId')?.[0];
  const skus = filters.get('ProductId');
  const all = author
    ? reviewsBy(c, author).filter(({ sku }) => !skus || skus.includes(sku))
    : (skus ?? []).flatMap((sku) => productBySku(sku) ?? []).flatMap((product) => reviewsOf(c, product));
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
  .route('/', postRoutes)
  .get('/data/reviews.json', (c) => {
    const { Limit = '10', Offset = '0', sort, user } = c.req.query();
    const language = languageOf(c);
    const { origin } = new URL(c.req.url);
    if (user && !authorOf(user)) return c.json(failed('ERROR_PARAM_INVALID_PARAMETERS', 'Invalid user'));
    const votes = votesOf(c);
    const given = (kind: string, id: string): Votes => votes.get(`${kind} ${id}`) ?? [0, 0];
    const filters = filtersOf(c);
    const found = sorted(chosenReviews(c, filters), sort);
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
              c,
              sku,
              found.filter((review) => review.sku === sku),
            );
            return record ? [[sku, record]] : [];
          }),
        ),
      },
    });
  })
  .get('/data/products.json', (c) => {
    const Results = (filtersOf(c).get('id') ?? []).flatMap((sku) => productRecord(c, sku) ?? []);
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

function productRecord(c: RequestContext, sku: string, filtered?: Review[]) {
  const language = languageOf(c);
  const product = productBySku(sku);
  if (!product) return undefined;
  const reviews = reviewsOf(c, product);
  return {
    Id: sku,
    Name: product.title[language],
    Description: product.description[language],
    ImageUrl: new URL(c.req.url).origin + product.images[0],
    CategoryId: product.categories.at(-1)?.id,
    TotalReviewCount: reviews.length,
    ReviewStatistics: statisticsOf(reviews, language),
    FilteredReviewStatistics: statisticsOf(filtered ?? reviews, language),
  };
}
