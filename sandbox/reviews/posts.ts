import { Hono } from 'hono';
import { productBySku } from '../catalogue';
import { remember, type SandboxEnv, type RequestContext } from '../world';
import { requiredFields } from './form';
import { authorOf } from './identity';
import { madeReviewsOf, type Comment, type Review } from './made';
import { commentRecord, failed, languageOf, reviewRecord } from './records';
import { nicknames } from './words';

interface Post<Content> {
  content: Content;
  isApproved: boolean;
}

/** What shoppers have posted. Reviews and comments are listed once they are approved. */
export const postsOf = remember(() => ({
  reviews: [] as Post<Review>[],
  comments: [] as Post<Comment & { reviewId: string }>[],
  photos: [] as File[],
}));

export function approveReviews(c: RequestContext) {
  const { reviews, comments } = postsOf(c);
  for (const post of [...reviews, ...comments]) post.isApproved = true;
}

const refusedField = (Field: string, Code: string, Message: string) => ({
  HasErrors: true,
  Errors: [],
  FormErrors: { FieldErrorsOrder: [Field], FieldErrors: { [Field]: { Field, Code, Message } } },
});

/** The names of other reviewers can't be chosen. */
const taken: string[] = [...nicknames.en, ...nicknames.ar];

/** The fields of the form whose names start with `prefix`, by the rest of their names. */
const startingWith = (prefix: string, form: Record<string, string>) =>
  Object.entries(form).flatMap(([name, value]) =>
    name.startsWith(prefix) ? [[name.slice(prefix.length), value] as const] : [],
  );

const MAX_PHOTO_BYTES = 5_000_000;

/** Accepts reviews, photos and comments. */
export const postRoutes = new Hono<SandboxEnv>()
  .post('/data/submitreview.json', async (c) => {
    const { reviewtext } = await c.req.parseBody<Record<string, string>>();
    const form: Record<string, string> = { ...c.req.query(), reviewtext };
    const { ProductId: sku, isrecommended } = form;
    const author = authorOf(form.user);
    if (!author) return c.json(failed('ERROR_PARAM_INVALID_PARAMETERS', 'Invalid user'));
    const product = productBySku(sku);
    if (!product) return c.json(failed('ERROR_PARAM_INVALID_SUBJECT_ID', 'Unknown product'));
    for (const { id, minlength = 1 } of requiredFields) {
      if ((form[id] ?? '').trim().length < minlength) {
        return c.json(refusedField(id, 'ERROR_FORM_REQUIRED', `You must enter a value for ${id}.`));
      }
    }
    if (taken.includes(form.usernickname)) {
      return c.json(
        refusedField('usernickname', 'ERROR_FORM_DUPLICATE_NICKNAME', 'This nickname is already in use.'),
      );
    }
    const { reviews } = postsOf(c);
    const earlier = [...reviews.map(({ content }) => content), ...madeReviewsOf(product)];
    if (earlier.some((review) => review.sku === sku && review.author === author.id)) {
      return c.json(failed('ERROR_DUPLICATE_SUBMISSION', 'Duplicate submission'));
    }

    const language = languageOf(c);
    const review: Review = {
      id: `${9_000_001 + reviews.length}`,
      sku,
      author: author.id,
      nickname: form.usernickname,
      language,
      rating: Number(form.rating),
      title: form.title,
      text: reviewtext,
      at: new Date(),
      isRecommended: isrecommended ? isrecommended === '1' : undefined,
      badges: author.hasBought ? { verifiedPurchaser: 'Custom' } : {},
      context: Object.fromEntries(
        startingWith('contextdatavalue_', form).filter(([name]) => name !== 'VerifiedPurchaser'),
      ),
      aspects: Object.fromEntries(
        startingWith('rating_', form).map(([name, value]) => [name, Number(value)]),
      ),
      photos: startingWith('PhotoUrl_', form).map(([, url]) => new URL(url).pathname),
      votes: [0, 0],
      comments: [],
    };
    reviews.push({ content: review, isApproved: false });
    const record = reviewRecord(review, [0, 0], language, new URL(c.req.url).origin);
    return c.json({ HasErrors: false, Errors: [], Review: { ...record, ModerationStatus: 'SUBMITTED' } });
  })
  .post('/data/uploadphoto.json', async (c) => {
    const { photo, PassKey, ContentType } = await c.req.parseBody();
    if (!PassKey || ContentType !== 'review') {
      return c.json(failed('ERROR_PARAM_INVALID_API_KEY', 'Invalid request'));
    }
    if (!(photo instanceof File) || !photo.type.startsWith('image/') || photo.size > MAX_PHOTO_BYTES) {
      return c.json(refusedField('photo', 'ERROR_FORM_IMAGE_PARSE', 'This is not a photo of up to 5 MB.'));
    }
    const { photos } = postsOf(c);
    photos.push(photo);
    const Url = `${new URL(c.req.url).origin}/reviews/photos/${photos.length}`;
    return c.json({ HasErrors: false, Errors: [], Photo: { Sizes: { normal: { Id: 'normal', Url } } } });
  })
  .get('/photos/:number', async (c) => {
    const photo = postsOf(c).photos[Number(c.req.param('number')) - 1];
    return photo ? c.body(await photo.arrayBuffer(), 200, { 'Content-Type': photo.type }) : c.notFound();
  })
  .post('/data/submitreviewcomment.json', async (c) => {
    const { CommentText: text = '' } = await c.req.parseBody<Record<string, string>>();
    const { ReviewId: reviewId, UserNickname: nickname, UserEmail: email, user } = c.req.query();
    if (user && !authorOf(user)) return c.json(failed('ERROR_PARAM_INVALID_PARAMETERS', 'Invalid user'));
    if (!reviewId || !email) return c.json(failed('ERROR_PARAM_MISSING_USER_ID', 'Missing user'));
    if (text.trim().length < 20) {
      return c.json(refusedField('commenttext', 'ERROR_FORM_TOO_SHORT', 'The comment is too short.'));
    }
    if (taken.includes(nickname)) {
      return c.json(
        refusedField('usernickname', 'ERROR_FORM_DUPLICATE_NICKNAME', 'This nickname is already in use.'),
      );
    }
    const { comments } = postsOf(c);
    if (comments.some(({ content }) => content.reviewId === reviewId && content.text === text)) {
      return c.json(failed('ERROR_DUPLICATE_SUBMISSION', 'Duplicate submission'));
    }
    const id = `${8_000_001 + comments.length}`;
    const content = { id, reviewId, text, nickname, language: languageOf(c), at: new Date() };
    comments.push({ content, isApproved: false });
    return c.json({ HasErrors: false, Errors: [], Comment: commentRecord(content, [0, 0]) });
  });
