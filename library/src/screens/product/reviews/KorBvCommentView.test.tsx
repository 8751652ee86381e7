import { renderToStaticMarkup } from 'react-dom/server';
import { Provider } from 'react-redux';
import { expect, test, vi } from 'vitest';
import { commentRecord, reviewRecord } from '../../../domain/reviews/records';
import { addComment } from '../../../state/reviews/posts';
import { store } from '../../../state/store';
import { KorBvCommentView } from './KorBvCommentView';

vi.mock('react-native-safe-area-context', () => ({}));

const commentBy = (UserNickname: string, Id: string) =>
  commentRecord({ Id, UserNickname, CommentText: 'Thank you, that helps.' })!;

test.each([
  ['while only another shopper has written the same', commentBy('Noor', '1'), true],
  ['until it is listed', commentBy('Huda', '2'), false],
  ['until it is listed, though its id is unknown', commentBy('Huda', '3'), false],
])('a new comment of the shopper is shown as such %s', (_, listed, isShown) => {
  store.dispatch(addComment({ reviewId: '7', comment: commentBy('Huda', '2') }));
  const review = reviewRecord({ Id: '7', CommentIds: [listed.Id] })!;
  const page = renderToStaticMarkup(
    <Provider store={store}>
      <KorBvCommentView review={review} comments={{ [listed.Id]: listed }} sku="P1" />
    </Provider>,
  );
  expect(page.includes('Thanks for submitting comment')).toBe(isShown);
});
