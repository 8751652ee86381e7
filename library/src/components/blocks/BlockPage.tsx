import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import type { BlockView } from '../../domain/content/contentWalk';
import { t } from '../../i18n';
import { invisibleStyle } from '../../platform/outOfSight';
import { lightTheme as theme } from '../../theme/palettes';
import { ofHeight } from '../../theme/sizes';
import { BodyText_14 } from '../../theme/text';
import { KorBackToTop } from '../buttons/KorBackToTop';
import { Loaded, useRefreshControl, type Load } from '../Loaded';
import { ContentBlock, type BlockProps } from './ContentBlock';
import { KorLandingSkeleton } from './KorLandingSkeleton';
import { useGradualBlocks, type ScrollEvent } from './useGradualBlocks';

interface Props extends Omit<BlockProps, 'view'> {
  page: Load<BlockView[]>;
  /** Covers the page with the skeleton, while the blocks that have loaded are already rendered behind it. */
  isAwaited?: boolean;
  skeleton?: ReactNode;
  empty?: ReactNode;
  /** Scrolls with the blocks. */
  header?: ReactNode;
  /** The event that scrolls the page back to the top. */
  scrollEvent?: ScrollEvent;
}

/**
 * Keeps the visible blocks in place when a block above them loads late. At the top of the page, the shopper is shown the new
 * block.
 */
const LATE_BLOCKS = { minIndexForVisible: 0, autoscrollToTopThreshold: 1 };

/** The blocks of a content page, below the header of its screen. */
export function BlockPage({
  page,
  isAwaited = page.isLoading && !page.content,
  skeleton = <KorLandingSkeleton />,
  empty = <BodyText_14 style={styles.empty}>{t('no_data_available')}</BodyText_14>,
  header,
  scrollEvent,
  ...block
}: Props) {
  const { renderedCount, isScrolledDown, toTop, scroller } = useGradualBlocks(
    page.content?.length ?? 0,
    scrollEvent,
  );
  const refreshControl = useRefreshControl(page);
  return (
    <View style={styles.page}>
      <ScrollView
        {...scroller}
        keyboardShouldPersistTaps="handled" // also for the fields of sheets that its blocks open
        showsVerticalScrollIndicator={false}
        maintainVisibleContentPosition={LATE_BLOCKS}
        refreshControl={refreshControl}
        style={isAwaited && invisibleStyle}
        contentContainerStyle={styles.blocks}
      >
        {header}
        <Loaded {...page} skeleton={null} empty={empty}>
          {(views) =>
            views
              .slice(0, renderedCount)
              .map((view) => <ContentBlock key={view.key} view={view} {...block} />)
          }
        </Loaded>
      </ScrollView>
      {isAwaited && <View style={styles.cover}>{skeleton}</View>}
      {isScrolledDown && <KorBackToTop onPress={toTop} />}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, marginTop: 8 },
  cover: { ...StyleSheet.absoluteFill, overflow: 'hidden', backgroundColor: theme.app_background },
  blocks: { paddingBottom: 32 },
  empty: { marginTop: ofHeight(20), textAlign: 'center', color: theme.subheader },
});
