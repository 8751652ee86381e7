import { createAction } from '@reduxjs/toolkit';
import { addSlice } from '../store';

/** The service numbers reviews and comments separately, so a review and a comment can have the same id. */
type ContentKind = 'review' | 'review_comment';
export interface Content {
  kind: ContentKind;
  id: string;
}

export interface Vote {
  isHelpful: boolean;
  /** The number of votes of this kind, including the shopper's own. */
  count: number;
}
export interface Translation {
  Title: string;
  text: string;
  language: 'en' | 'ar';
  isShown: boolean;
}

interface FeedbackState {
  helpFullness: Partial<Record<string, Vote>>;
  reported: Partial<Record<string, true>>;
  translations: Partial<Record<string, Translation>>;
}

const keyOf = ({ kind, id }: Content) => `${kind} ${id}`;

export const addVote = createAction<{ content: Content; vote: Vote }>('ADD_FEEDBACK_ACTION');
export const addReport = createAction<Content>('ADD_SUBMIT_REPORT_ACTION');
export const addTranslation = createAction<{ content: Content; translation: Translation }>(
  'ADD_ARABIC_GOOGLE_LANGUAGE',
);
export const showTranslation = createAction<{ content: Content; isShown: boolean }>('SHOW_TRANSLATION');

/** What the shopper has done with reviews and comments since the app was started. */
export const KorBvMyReviewsReducer = addSlice<FeedbackState>(
  'KorBvMyReviewsReducer',
  { helpFullness: {}, reported: {}, translations: {} },
  (cases) =>
    cases
      .addCase(addVote, ({ helpFullness }, { payload: { content, vote } }) => {
        helpFullness[keyOf(content)] = vote;
      })
      .addCase(addReport, ({ reported }, { payload }) => {
        reported[keyOf(payload)] = true;
      })
      .addCase(addTranslation, ({ translations }, { payload: { content, translation } }) => {
        translations[keyOf(content)] = translation;
      })
      .addCase(showTranslation, ({ translations }, { payload: { content, isShown } }) => {
        const translation = translations[keyOf(content)];
        if (translation) translation.isShown = isShown;
      }),
);

export const voteOf = (content: Content) =>
  KorBvMyReviewsReducer(({ helpFullness }) => helpFullness[keyOf(content)]);
export const isReported = (content: Content) =>
  KorBvMyReviewsReducer(({ reported }) => !!reported[keyOf(content)]);
export const translationOf = (content: Content) =>
  KorBvMyReviewsReducer(({ translations }) => translations[keyOf(content)]);
