import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { NO_FILTERS, type Choice } from '../../../domain/reviews/filters';
import { withNextPage, type ReviewPage, type ReviewProductRecord } from '../../../domain/reviews/records';
import { requestReviewPage } from '../../../services/reviews/reading';
import { reportReviews } from '../../../services/reviews/reports';

/** Milliseconds until the reviews count as read. */
const READING_TIME = 5000;

interface Shown extends ReviewPage {
  choice: Choice;
  /** The product from the last response that contained it. Its statistics count the reviews that match the filters. */
  product: ReviewProductRecord;
}

interface Task {
  choice: Choice;
  isMore: boolean;
  hasFailed?: boolean;
}

const FIRST: Task = { choice: NO_FILTERS, isMore: false };

/** The reviews of a product. While other reviews are loading, the current ones stay. */
export function useReviewList(sku: string) {
  const [shown, setShown] = useState<Shown>();
  const [task, setTask] = useState<Task | undefined>(FIRST);
  const latest = useRef<Task>(undefined);

  function add(page: ReviewPage, { choice, isMore }: Task) {
    const list = isMore && shown ? withNextPage(shown, page) : page;
    const product = list.product ?? shown?.product ?? { Id: sku, CategoryId: '' };
    if (!shown) reportReviews('list', product);
    setShown({ ...list, choice, product });
    setTask(undefined);
  }

  function run(own: Task) {
    latest.current = own;
    const from = own.isMore && shown ? shown.received : 0;
    void requestReviewPage(sku, own.choice, from).then(
      (page) => latest.current === own && add(page, own),
      () => latest.current === own && setTask({ ...own, hasFailed: true }),
    );
  }

  function load(choice: Choice, isMore = false) {
    const own = { choice, isMore };
    setTask(own);
    run(own);
  }

  const begin = useEffectEvent(() => run(FIRST));
  useEffect(() => {
    begin();
    return () => {
      latest.current = undefined;
    };
  }, []);

  const isFilled = !!shown;
  const reportReading = useEffectEvent(() => shown && reportReviews('reading', shown.product));
  useEffect(() => {
    if (!isFilled) return undefined;
    const timer = setTimeout(reportReading, READING_TIME);
    return () => clearTimeout(timer);
  }, [isFilled]);

  const isLoading = !!task && !task.hasFailed;
  return {
    shown,
    /**
     * The filters and the sort order: the new ones while reviews are loading, otherwise those of the shown reviews. So
     * a failure reverts them.
     */
    choice: (isLoading ? task : shown)?.choice ?? NO_FILTERS,
    isLoading: isLoading && !task.isMore,
    isLoadingMore: isLoading && task.isMore,
    failed: task?.hasFailed ? task : undefined,
    hasMore: !!shown && shown.received < shown.total,
    choose: (choice: Choice) => load(choice),
    loadMore: () => void (shown && !isLoading && load(shown.choice, true)),
    tryAgain: () => void (task && load(task.choice, task.isMore)),
  };
}
