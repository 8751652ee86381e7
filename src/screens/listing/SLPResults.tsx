/*
 * Surrounds a results list with a bar of filter buttons and a filter sheet. Scroll offsets from
 * the list go to `follow`, which decides whether the bar shows. The list and the bar receive the
 * same `entries`, so either one opens the same sheet, and the `sheet` state holds the page it
 * starts on.
 */
import { KorTitleText } from 'brisalde/components/headers/KorTitleText';
import { FilterButtons } from 'brisalde/components/listing/FilterButtons';
import { PLPResultsList } from 'brisalde/components/listing/PLPResultsList';
import { t } from 'brisalde/i18n';
import { lightTheme as theme } from 'brisalde/theme/palettes';
import { GUTTER, ofHeight } from 'brisalde/theme/sizes';
import { useRef, useState, type ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { FilterSheet, type FirstPage } from './FilterSheet';

interface Props extends Omit<
  ComponentProps<typeof PLPResultsList>,
  'openFilters' | 'search' | 'hasClearAll' | 'onScroll'
> {
  /** The search text; missing for other lists. */
  text?: string;
  departmentsLabel?: string;
  /** Called when the list leaves its top, and when it returns to it. */
  onScrolled?: (isScrolled: boolean) => void;
}

/**
 * A list whose filters open in a sheet over it. Its buttons stay in reach: they return when the shopper scrolls back.
 */
export function SLPResults({ text, departmentsLabel, onScrolled, children, ...results }: Props) {
  // Undefined means that the sheet is closed.
  const [sheet, openSheet] = useState<FirstPage>();
  const [isBack, setBack] = useState(false);
  // Kept in refs, as both change while scrolling and laying out and shouldn't cause a render by
  // themselves.
  const offset = useRef(0);
  // The height of the content above the list plus that of the bar; 0 until the first layout.
  const top = useRef(0);

  function follow(y: number) {
    // A repeated offset has no direction. Without this check it would count as scrolling down and
    // hide the bar.
    if (y === offset.current) return;
    // With content 152 high, `top` is 200: moving from 500 to 450 shows the bar, from 450 to 470
    // hides it, and from 210 to 190 hides it as well, because the top is near.
    setBack(y < offset.current && y > top.current);
    offset.current = y;
    // Runs for each new offset, so the same value may be passed many times in a row.
    onScrolled?.(y > 0);
  }

  const entries = {
    openFilters: () => openSheet('PLPFilter'),
    search: {
      text: text ?? '',
      departmentsLabel,
      openDepartments: () => openSheet('SLPBrandCategoryFilter'),
    },
  };
  return (
    <View style={styles.page}>
      <PLPResultsList {...results} {...entries} hasClearAll onScroll={follow}>
        <View onLayout={({ nativeEvent }) => void (top.current = nativeEvent.layout.height + BAR)}>
          {text !== undefined && <KorTitleText label={t('Search_Results')} style={styles.title} />}
          {children}
        </View>
      </PLPResultsList>
      {isBack && (
        <View style={styles.bar}>
          <FilterButtons {...entries} />
        </View>
      )}
      {sheet && <FilterSheet id={results.list.id} first={sheet} onClose={() => openSheet(undefined)} />}
    </View>
  );
}

/**
 * Sets the height of the bar and is also part of `top`, so the two stay in step.
 */
const BAR = 48;

const styles = StyleSheet.create({
  page: { flex: 1 },
  title: { paddingHorizontal: GUTTER, paddingTop: ofHeight(1.5) },
  bar: {
    position: 'absolute',
    top: 0,
    start: 0,
    end: 0,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 20,
    height: BAR,
    paddingHorizontal: GUTTER,
    backgroundColor: theme.white,
  },
});
