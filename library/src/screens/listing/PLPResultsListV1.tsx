import { FilterButtons } from '../../components/listing/FilterButtons';
import { PLPResultsList } from '../../components/listing/PLPResultsList';
import { lightTheme as theme } from '../../theme/palettes';
import { GUTTER } from '../../theme/sizes';
import { styleSet } from '../../theme/styleSets';
import { useRef, useState, type ComponentProps, type ReactNode } from 'react';
import { View } from 'react-native';

interface Props extends Omit<ComponentProps<typeof PLPResultsList>, 'onScroll'> {
  /** Called on each scroll, with false when the list is at its top. */
  onScrolled?: (isScrolled: boolean) => void;
  /** Shown in place of the filter buttons when the shopper scrolls back up. */
  barOnScrollUp?: ReactNode;
}

/** A list whose filter buttons appear again above it as soon as the shopper scrolls back up. */
export function PLPResultsListV1({ onScrolled, barOnScrollUp, children, ...results }: Props) {
  const { openFilters, openDepartments, departmentsLabel } = results;
  const [isBack, setBack] = useState(false);
  const offset = useRef(0);
  const headerHeight = useRef(0);

  function follow(y: number) {
    if (y === offset.current) return;
    setBack(y < offset.current && y > headerHeight.current);
    offset.current = y;
    onScrolled?.(y > 0);
  }

  return (
    <View style={styles.page}>
      <PLPResultsList {...results} onScroll={follow}>
        <View onLayout={({ nativeEvent }) => void (headerHeight.current = nativeEvent.layout.height + BAR)}>
          {children}
        </View>
      </PLPResultsList>
      {isBack && (
        <View style={[styles.bar, !barOnScrollUp && styles.buttons]}>
          {barOnScrollUp ?? (
            <FilterButtons
              openFilters={openFilters}
              openDepartments={openDepartments}
              departmentsLabel={departmentsLabel}
            />
          )}
        </View>
      )}
    </View>
  );
}

const BAR = 48;

const styles = styleSet('SLPStyles', {
  page: { flex: 1 },
  bar: {
    position: 'absolute',
    top: 0,
    start: 0,
    end: 0,
    backgroundColor: theme.white,
  },
  buttons: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 20,
    height: BAR,
    paddingHorizontal: GUTTER,
  },
});
