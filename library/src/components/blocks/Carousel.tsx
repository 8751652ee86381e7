import {
  memo,
  useCallback,
  useDeferredValue,
  useEffect,
  useLayoutEffect,
  useRef,
  type ReactNode,
} from 'react';
import {
  AccessibilityInfo,
  ScrollView,
  StyleSheet,
  View,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
} from 'react-native';
import { itemAt, withCopies, pageOf } from '../../domain/content/loop';
import { useNavigation } from '../../navigation';
import { hasKeyboardFocus, hasScreenReader, inertWhen } from '../../platform/accessibility';
import { windowHeight, windowWidth } from '../../platform/device';
import { scrolledBy } from '../../platform/direction';
import { snapping } from '../../platform/snapping';
import { isRowLaidOut } from '../isRowLaidOut';
import { SCROLL_END_DELAY } from '../useIsScrollIdle';

interface Props<Item> {
  items: Item[];
  renderPage: (item: Item) => ReactNode;
  /** The width of a page. The neighbours are visible beside a page narrower than the window. */
  pageWidth?: number;
  /** Milliseconds after which the next page is shown automatically. Without it, only the shopper turns the pages. */
  turnsEvery?: number;
  onTurn?: (item: number) => void;
  testID?: string;
}

/** The index of the item that a carousel shows first: the second one, if there are several. */
export const startIndexOf = (items: unknown[]) => Math.min(1, items.length - 1);

function EndlessRow<Item>({
  items,
  renderPage,
  pageWidth = windowWidth,
  turnsEvery,
  onTurn,
  testID,
}: Props<Item>) {
  const navigation = useNavigation();
  const frame = useRef<View>(null);
  const row = useRef<ScrollView>(null);
  const page = useRef(0);
  const isHeld = useRef(false);
  const turning = useRef<ReturnType<typeof setInterval>>(undefined);
  const resting = useRef<ReturnType<typeof setTimeout>>(undefined);

  const count = items.length;
  const pages = withCopies(items);
  const reach = (pages.length - 1) * pageWidth;
  // The row begins and ends with copies of items, so that it seems endless. They are rendered after the rest of the screen,
  // because hardly any of them is visible at first.
  const hasCopies = useDeferredValue(true, false);

  const show = useCallback(
    (next: number, animated: boolean) =>
      row.current?.scrollTo({ x: scrolledBy(next * pageWidth, reach), animated }),
    [pageWidth, reach],
  );

  useLayoutEffect(() => {
    page.current = pageOf(startIndexOf(items), count);
    show(page.current, false);
  }, [items, count, show]);

  const turn = useCallback(async () => {
    if (!navigation.isFocused()) return;
    if ((await AccessibilityInfo.isReduceMotionEnabled()) || (await hasScreenReader())) return;
    frame.current?.measureInWindow((_x, y, width, height) => {
      const isSeen = width > 0 && y < windowHeight && y + height > 0;
      if (isSeen && !isHeld.current && !hasKeyboardFocus(frame.current)) show(page.current + 1, true);
    });
  }, [navigation, show]);

  const startTurning = useCallback(() => {
    clearInterval(turning.current);
    if (count > 1 && turnsEvery) turning.current = setInterval(() => void turn(), turnsEvery);
  }, [count, turn, turnsEvery]);

  useEffect(() => {
    startTurning();
    return () => {
      clearInterval(turning.current);
      clearTimeout(resting.current);
    };
  }, [startTurning]);

  /** Jumps from a copy to the item itself, so that the row can always be scrolled both ways. */
  function leaveCopies() {
    const originalPage = pageOf(itemAt(page.current, count), count);
    if (originalPage !== page.current) show(originalPage, false);
  }

  function rest() {
    clearTimeout(resting.current);
    resting.current = setTimeout(() => !isHeld.current && leaveCopies(), SCROLL_END_DELAY);
  }

  function follow({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) {
    if (!isRowLaidOut(nativeEvent)) return;
    const reached = Math.round(scrolledBy(nativeEvent.contentOffset.x, reach) / pageWidth);
    if (reached !== page.current) onTurn?.(itemAt(reached, count));
    page.current = reached;
    rest();
  }

  function hold() {
    isHeld.current = true;
    clearInterval(turning.current);
  }

  function release() {
    isHeld.current = false;
    startTurning();
    rest();
  }

  return (
    <View ref={frame} style={styles.frame}>
      <ScrollView
        ref={row}
        testID={testID}
        horizontal
        showsHorizontalScrollIndicator={false}
        snapToInterval={pageWidth}
        disableIntervalMomentum
        decelerationRate="fast"
        scrollEventThrottle={100}
        onScroll={follow}
        onTouchStart={hold}
        onTouchEnd={release}
        onTouchCancel={release}
        style={snapping.row}
        contentContainerStyle={{ paddingHorizontal: (windowWidth - pageWidth) / 2 }}
      >
        {pages.map((item, index) => {
          const isCopy = index !== pageOf(itemAt(index, count), count);
          return (
            <View key={index} {...inertWhen(isCopy)} style={[{ width: pageWidth }, snapping.page]}>
              {(hasCopies || !isCopy) && renderPage(item)}
            </View>
          );
        })}
      </ScrollView>
    </View>
  );
}

/** An endless carousel that turns automatically while it is visible and untouched, unless a screen reader is on. */
export const Carousel = memo(EndlessRow) as typeof EndlessRow;

const styles = StyleSheet.create({ frame: { width: windowWidth } });
