import { i18n } from '../i18n';
import { getBazaarVoiceConfigs, getBazaarVoiceDrupalConfigs } from '../state/app';
import { api_environments } from './environments';
import { urlPart, asIs, gateway, query, type Id, type Query } from './gateway';

export const GET_BV_CONFIG = () => gateway`${i18n.locale}/rest/v1/bv/configs`;
export const GET_WRITE_A_REV_CONFIG = (sku: string) =>
  gateway`${i18n.locale}/rest/v1/bv/config/write-review/${sku}`;

/** The content type of a photo that goes with a review. */
export const BAZAARVOICE_PARAMS = { ReviewContent: 'review' };

/** A display setting of the review service, empty until the settings are loaded. */
export const BazaarVoiceDrupalConfig = (
  key: 'api_version' | 'locale' | 'Include' | 'reviews_per_page' | 'content_locale',
) => getBazaarVoiceDrupalConfigs().basic?.[key] ?? '';

export const BazaarVoiceBaseUrl = () => `${getBazaarVoiceConfigs().base_url ?? ''}/data/`;

const passKey = () => getBazaarVoiceConfigs().pass_key ?? '';

const data = (file: string, keys: Query) => urlPart`${asIs(BazaarVoiceBaseUrl())}${file}?${query(keys)}`;

const versioned = (file: string, keys: Query) =>
  data(file, { apiversion: BazaarVoiceDrupalConfig('api_version'), passkey: passKey(), ...keys });

const localData = (file: string, keys: Query) =>
  versioned(file, { locale: BazaarVoiceDrupalConfig('locale'), ...keys });

export const getBazaarReViewJsonURL = (keys: Query = {}) => localData('reviews.json', keys);
export const getBazaarURL = (keys: Query = {}) => localData('products.json', keys);
export const getBazaarSubmitReport = (keys: Query = {}) => localData('submitfeedback.json', keys);

const toArabic = (locale: string) => locale.replace('en_', 'ar_');
const toEnglish = (locale: string) => locale.replace('ar_', 'en_');

/** The locales whose reviews a list shows. The shopper's own is always among them. */
export function getBVContentLocale() {
  const locale = BazaarVoiceDrupalConfig('locale');
  const shown = BazaarVoiceDrupalConfig('content_locale');
  if (!shown) return locale;
  const own = (i18n.locale === 'ar' ? toArabic(locale) : toEnglish(locale)).trim();
  return shown.split(',').includes(own) ? shown : `${own},${shown}`;
}

/** The locales whose ratings count. In an Arabic app the service's `locale` counts in its other language, too. */
function ratedLocales() {
  const locale = BazaarVoiceDrupalConfig('locale');
  const shown = BazaarVoiceDrupalConfig('content_locale');
  if (i18n.locale !== 'ar') return shown;
  const other = locale.includes('en_') ? toArabic(locale) : toEnglish(locale);
  return `${shown === 'ar*' ? 'en*,' : ''}${other},${shown}`;
}

const page = () => ({
  Include: BazaarVoiceDrupalConfig('Include'),
  Limit: BazaarVoiceDrupalConfig('reviews_per_page'),
});
const ratings = { Stats: 'Reviews', FilteredStats: 'Reviews' };

// Reviews of a product

interface ReviewList {
  productSku: string;
  /** The number of reviews before this page. */
  offset: number;
  userToken?: string;
  sortBy?: string;
  filterBy?: string;
  /** What reviewers say about themselves: the chosen value of each context filter. */
  context?: Partial<Record<string, string>>;
}

export const BV_GET_SHOW_REVIEWLIST = (list: ReviewList) =>
  getBazaarReViewJsonURL({
    filter: [
      `ProductId:${list.productSku}`,
      `contentlocale:${getBVContentLocale()}`,
      ...(list.filterBy ? [`rating:${list.filterBy}`] : []),
      ...Object.entries(list.context ?? {}).flatMap(([id, value]) =>
        value ? `contextdatavalue_${id}:${value}` : [],
      ),
    ],
    ...page(),
    ...ratings,
    Offset: list.offset,
    user: list.userToken || undefined,
    sort: list.sortBy || undefined,
  });

export const BV_GET_TOTAL_RATINGS_AND_COUNT = (productId: string, byProduct: boolean) => {
  const rest = { ...page(), ...ratings, Offset: 0 };
  return byProduct
    ? getBazaarURL({ filter: `id:${productId}`, ...rest })
    : getBazaarReViewJsonURL({
        filter: [`ProductId:${productId}`, `contentlocale:${ratedLocales()}`],
        ...rest,
      });
};

// The shopper's own reviews

export const MY_REVIEWS = (authorId: Id, Limit: number, Offset: number) =>
  getBazaarReViewJsonURL({ ...page(), Filter: `AuthorId:${authorId}`, Limit, Offset });
/** The reviews in all languages. */
export const MY_REVIEW_DETAIL = (authorId: Id) => {
  const { Include, Limit } = page();
  return versioned('reviews.json', { Filter: `AuthorId:${authorId}`, Limit, Include, Stats: 'Reviews' });
};
export const MY_ORDER_DETAIL_REVIEW = (authorId: Id, Limit: number, productIds: string[]) =>
  getBazaarReViewJsonURL({
    Limit,
    Include: 'products,reviews',
    Filter: [`AuthorId:${authorId}`, `ProductId:${productIds.join()}`],
    ...ratings,
  });

// Writing

export const POST_REVIEW = () =>
  data('submitreview.json', {
    Action: 'Submit',
    ApiVersion: BazaarVoiceDrupalConfig('api_version'),
    PassKey: passKey(),
    AgreedToTermsAndConditions: 'TRUE',
    locale: BazaarVoiceDrupalConfig('locale'),
  });

interface PostedReview {
  productSku: string;
  userToken: string;
  /** The shopper has ordered the product. */
  isVerified: boolean;
  /** By the names of their fields. */
  answers: Record<string, string>;
  /** The URLs of the uploaded photos. */
  photos: string[];
  fingerPrint: string;
}

/** The address to which a review is posted, with all answers but its text, which is sent in the body. */
export const formUrl = ({ productSku, userToken, isVerified, answers, photos, fingerPrint }: PostedReview) =>
  urlPart`${asIs(POST_REVIEW())}&${query({
    ProductId: productSku,
    user: userToken,
    contextdatavalue_VerifiedPurchaser: isVerified ? 'True' : undefined,
    ...Object.fromEntries(
      Object.entries(answers).filter(([name, answer]) => answer && name !== 'reviewtext'),
    ),
    ...Object.fromEntries(photos.map((url, place) => [`PhotoUrl_${place + 1}`, url])),
    fp: fingerPrint || undefined,
  })}`;

/** The body of a form with one field. */
export const formBody = (name: string, value: string) => query({ [name]: value }).text;

export const UPLOAD_REVIEW_IMG = () =>
  data('uploadphoto.json', { ApiVersion: BazaarVoiceDrupalConfig('api_version') });

interface ReviewComment {
  reviewId: Id;
  email: string;
  nickname: string;
  userToken: string;
  fingerPrint: string;
}

export const POST_REVIEW_COMMENT = (comment: ReviewComment) =>
  localData('submitreviewcomment.json', {
    Action: 'submit',
    ReviewId: comment.reviewId,
    user: comment.userToken || undefined,
    UserEmail: comment.email,
    UserNickname: comment.nickname,
    fp: comment.fingerPrint,
  });

interface Feedback {
  ContentType: string;
  contentId: Id;
  userToken: string;
}

export const BV_SUBMIT_FEEDBACK_ON_REVIEW = ({ vote, ...about }: Feedback & { vote: string }) =>
  getBazaarSubmitReport({ ...feedback('Helpfulness', about), vote });
export const BV_REPORT_ON_REVIEW = ({ ReasonText, ...about }: Feedback & { ReasonText: string }) =>
  getBazaarSubmitReport({ ...feedback('inappropriate', about), ReasonText });

function feedback(FeedbackType: string, { ContentType, contentId, userToken }: Feedback) {
  return { ContentType, FeedbackType, ContentId: contentId, user: userToken };
}

/** The service that translates a review. */
export const BV_GOOGLE_TRANSLATION = (googleKey: string) =>
  urlPart`${asIs(api_environments.google_translation)}?${query({ key: googleKey })}`;
