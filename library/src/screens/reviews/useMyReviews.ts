import { useRef } from 'react';
import { useLoad } from '../../components/useLoad';
import { requestMyReviews } from '../../services/reviews/myReviews';

/** The shopper's own reviews, page by page. A page stays, with its number, until the next one is loaded. */
export function useMyReviews() {
  const wanted = useRef(1);
  const load = useLoad(() => requestMyReviews(wanted.current));
  function turnTo(page: number) {
    wanted.current = page;
    load.load();
  }
  return { load, turnTo };
}
