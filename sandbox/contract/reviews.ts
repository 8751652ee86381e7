import { request, type Requests } from './requests';
import { either, recordWith, matching, missing, number, optional, text, type Shape } from './shapes';

/** The service identifies shoppers only by this text, never by the token of their session. */
const signed = matching(/^[\da-f]{64,}$/, 'a signed user');
const service = { passkey: text, apiversion: text, locale: text };

const field = (name: string) => matching(RegExp(`^${name}=`), `the form field ${name}`);
const feedback = (
  FeedbackType: string,
  fields: { [field: string]: Shape },
  body: { [field: string]: Shape },
) =>
  request(
    missing,
    { ...body, passkey: text, userToken: either(signed, '') },
    {
      ...service,
      ContentType: either('review', 'review_comment'),
      FeedbackType,
      ContentId: text,
      user: either(signed, ''),
      ...fields,
    },
  );

/** Reviews, their photos, comments, votes and reports. */
export const reviews: Requests = {
  'POST /reviews/data/submitreview.json': request(
    missing,
    field('reviewtext'),
    recordWith({
      Action: 'Submit',
      ApiVersion: text,
      PassKey: text,
      AgreedToTermsAndConditions: 'TRUE',
      locale: text,
      ProductId: text,
      user: signed,
      reviewtext: missing,
    }),
  ),
  'POST /reviews/data/uploadphoto.json': request(missing, text, { ApiVersion: text }),
  'POST /reviews/data/submitreviewcomment.json': request(missing, field('CommentText'), {
    ...service,
    Action: 'submit',
    ReviewId: text,
    user: optional(signed),
    UserEmail: text,
    UserNickname: text,
    fp: text,
  }),
  'POST /reviews/data/submitfeedback.json': either(
    feedback(
      'Helpfulness',
      { vote: either('Positive', 'Negative') },
      { Vote: either('Positive', 'Negative'), contentId: text },
    ),
    feedback('inappropriate', { ReasonText: text }, { CommentText: text, userid: either(number, '') }),
  ),
};
