import { useRef, useState } from 'react';
import type { ScrollView, ScrollViewProps } from 'react-native';
import { windowWidth } from '../platform/device';
import { scrolledBy } from '../platform/direction';
import { snapping } from '../platform/snapping';
import { isRowLaidOut } from './isRowLaidOut';

/** A horizontal pager whose pages are as wide as the window. */
export function usePager(count: number) {
  const view = useRef<ScrollView>(null);
  const [active, setActive] = useState(0);
  const last = Math.max(count - 1, 0);
  const reach = last * windowWidth;
  const turnTo = (page: number, animated = true) =>
    view.current?.scrollTo({ x: scrolledBy(page * windowWidth, reach), animated });
  const row: ScrollViewProps & { ref: typeof view } = {
    ref: view,
    horizontal: true,
    pagingEnabled: true,
    showsHorizontalScrollIndicator: false,
    tabIndex: 0, // the arrow keys turn its pages
    scrollEventThrottle: 50,
    onScroll({ nativeEvent }) {
      if (isRowLaidOut(nativeEvent))
        setActive(Math.round(scrolledBy(nativeEvent.contentOffset.x, reach) / windowWidth));
    },
    // Phones keep the offset from the left when pages are added or removed: in Arabic another page would then be in front.
    onContentSizeChange: () => turnTo(Math.min(active, last), false),
    style: snapping.row,
  };
  return { row, active, turnTo };
}
