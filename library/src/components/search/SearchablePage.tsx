import { useEffect, useMemo, useRef, useState, type ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { events } from '../../events';
import { useBackButton } from '../../navigation';
import { inertWhen, rememberFocus } from '../../platform/accessibility';
import { coveredPageStyle } from '../../platform/outOfSight';
import { lightTheme as theme } from '../../theme/palettes';
import { Wrapper } from '../../theme/text';
import { Boundary } from '../Boundary';
import { KorPrimaryHeader } from '../headers/KorPrimaryHeader';
import { lazyComponent } from '../lazyComponent';
import type { TileReports } from '../listing/useTileActions';
import { TryAgain } from '../notices/TryAgain';

const KorTrendingSearch = lazyComponent(() => import('./KorTrendingSearch'), { isNext: true });

/**
 * The search of a page: `SearchablePage` shows its overlay while the search is open. The search stays open below a product
 * or an offer that is opened from it, so that the shopper returns to the suggestions. A tap on the home or the Shop tab
 * closes it.
 */
export function useSearch() {
  const [isOpen, setOpen] = useState(false);
  const restoreFocus = useRef(() => {});
  useBackButton(() => setOpen(false), isOpen);
  useEffect(() => events.on('clearSLPPLP', () => setOpen(false)), []);
  useEffect(() => (isOpen ? () => restoreFocus.current() : undefined), [isOpen]);
  return useMemo(
    () => ({
      isOpen,
      open() {
        restoreFocus.current = rememberFocus();
        setOpen(true);
      },
      close: () => setOpen(false),
    }),
    [isOpen],
  );
}

interface Props {
  search: ReturnType<typeof useSearch>;
  /** The initial text of the search box. */
  text?: string;
  /** Set on the home page: its suggestions have arrows, and are reported when they are pressed. */
  isLanding?: boolean;
  /** The analytics of the page's product tiles, which also apply to the tiles in the overlay. */
  reports?: TileReports;
  /** Replaces the product search, on a page that searches its own content. */
  overlay?: ReactNode;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** The outer view of a screen with a search. The overlay covers the page, which keeps its scroll position. */
export function SearchablePage({
  search: { isOpen, close },
  text,
  isLanding,
  reports,
  overlay,
  style,
  children,
}: Props) {
  const broken = (
    <>
      <KorPrimaryHeader back label="" onPress={close} />
      <TryAgain />
    </>
  );
  return (
    <Wrapper>
      <View {...inertWhen(isOpen)} style={[styles.page, style, isOpen && coveredPageStyle]}>
        {children}
      </View>
      {isOpen && (
        <View style={styles.overlay}>
          <Boundary fallback={broken}>
            {overlay ?? (
              <KorTrendingSearch text={text} isLanding={isLanding} reports={reports} close={close} />
            )}
          </Boundary>
        </View>
      )}
    </Wrapper>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  overlay: { ...StyleSheet.absoluteFill, backgroundColor: theme.app_background },
});
