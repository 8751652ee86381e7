import { acceptUnlessStatusFalse, request } from '../../api/request';
import { requestReviews, ReviewRefusal } from '../../api/reviewService';
import { BV_GOOGLE_TRANSLATION, BV_REPORT_ON_REVIEW, BV_SUBMIT_FEEDBACK_ON_REVIEW } from '../../api/reviews';
import { anyText, list, needed, record, text } from '../../domain/read';
import { IS_IOS } from '../../platform/device';
import { getActiveConfig, getBazaarVoiceConfigs } from '../../state/app';
import { currentSession, getCustomerId, type Session } from '../../state/login';
import {
  addReport,
  addTranslation,
  addVote,
  showTranslation,
  translationOf,
  type Content,
} from '../../state/reviews/feedback';
import { perSession } from '../../state/session';
import { store } from '../../state/store';
import { reportVote } from './reports';
import { signedReviewUser } from './reviewUser';

const requests = perSession(() => new Set<string>());

/** Runs one request of a kind for a review or comment at a time: a second press while it runs does nothing. */
async function once(what: string, { kind, id }: Content, work: (session: Session) => Promise<void>) {
  const key = `${what} ${kind} ${id}`;
  const running = requests();
  if (running.has(key)) return;
  running.add(key);
  try {
    await work(currentSession());
  } finally {
    running.delete(key);
  }
}

async function postFeedback(url: string, userToken: string, body: object, session: Session) {
  const passkey = getBazaarVoiceConfigs().pass_key ?? '';
  await requestReviews(url, acceptUnlessStatusFalse, {
    session,
    method: 'POST',
    body: { ...body, passkey, userToken },
  });
}

interface Ballot {
  isHelpful: boolean;
  /** The votes of this kind before this one. */
  count: number;
  sku: string;
}

/**
 * Sends a vote whether a review or comment was helpful. Without a response it is unknown whether the vote has arrived, and a
 * second vote would be counted, too. So the app treats the vote as sent unless the service refuses it.
 */
export const vote = (content: Content, { isHelpful, count, sku }: Ballot) =>
  once('vote', content, async (session) => {
    const userToken = await signedReviewUser();
    const about = { ContentType: content.kind, contentId: content.id, userToken };
    const name = isHelpful ? 'Positive' : 'Negative';
    const url = BV_SUBMIT_FEEDBACK_ON_REVIEW({ ...about, vote: name });
    await postFeedback(url, userToken, { Vote: name, contentId: content.id }, session).catch((failure) => {
      if (failure instanceof ReviewRefusal) throw failure;
    });
    if (session.signal.aborted) return;
    store.dispatch(addVote({ content, vote: { isHelpful, count: count + 1 } }));
    reportVote(isHelpful, sku);
  });

/** Reports a review or comment as inappropriate. */
export const reportContent = (content: Content) =>
  once('report', content, async (session) => {
    const userToken = await signedReviewUser();
    const about = { ContentType: content.kind, contentId: content.id, userToken };
    const userid = getCustomerId() ?? '';
    await postFeedback(
      BV_REPORT_ON_REVIEW({ ...about, ReasonText: '' }),
      userToken,
      { CommentText: '', userid },
      session,
    );
    if (!session.signal.aborted) store.dispatch(addReport(content));
  });

const translationAnswer = record({
  data: needed(
    record({
      translations: needed(
        list(record({ translatedText: needed(anyText), detectedSourceLanguage: needed(text) })),
      ),
    }),
  ),
});

interface Original {
  Title: string;
  text: string;
  ContentLocale: string;
}

/** Shows a review or comment in the other language. Each is sent to the translator once. */
export const translate = (content: Content, { Title, text, ContentLocale }: Original) =>
  once('translation', content, async (session) => {
    if (translationOf(content)()) {
      store.dispatch(showTranslation({ content, isShown: true }));
      return;
    }
    const config = getActiveConfig();
    const { google_services_key_android: android = '', google_services_key_ios: ios = '' } = config ?? {};
    const app = config?.app.package ?? '';
    const language = ContentLocale.startsWith('en') ? 'ar' : 'en';
    const sent = [Title || ' ', text];
    const { data } = await request(BV_GOOGLE_TRANSLATION(IS_IOS ? ios : android), translationAnswer, {
      headers: { 'X-IOS-Bundle-Identifier': app, 'X-Android-Package': app },
      // By default the translator answers in HTML, which loses the line breaks.
      question: { q: sent, target: language, format: 'text' },
      session,
    });
    if (session.signal.aborted) return;
    if (data.translations.length !== sent.length) throw new Error('The translator left texts out');
    const [title, translated] = data.translations.map(({ translatedText, detectedSourceLanguage }, place) =>
      ['ar', 'en'].includes(detectedSourceLanguage) ? translatedText : sent[place],
    );
    store.dispatch(
      addTranslation({
        content,
        translation: { Title: title.trim(), text: translated, language, isShown: true },
      }),
    );
  });
