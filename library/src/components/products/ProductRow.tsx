import { useState, type ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import arrowRightIcon from '../../../assets/images/arrow-right/arrow-right-blue.png';
import type { CarouselProduct, ProductCarousel } from '../../domain/content/blocks';
import { isRTL } from '../../platform/direction';
import { Pressable } from '../../platform/Pressable';
import { snapping } from '../../platform/snapping';
import { lightTheme as theme } from '../../theme/palettes';
import { GUTTER, ofHeight, ofWidth } from '../../theme/sizes';
import { BodyText_13B, BodyText_16B } from '../../theme/text';
import { Icon } from '../Icon';
import { isRowLaidOut } from '../isRowLaidOut';
import { ScrollRow } from '../ScrollRow';
import { useIsScrollIdle } from '../useIsScrollIdle';

const CARD = ofWidth(37);
const GAP = ofWidth(3);
/** The number of cards that fit on the screen. */
const FIRST_CARDS = 3;

interface Props {
  data: ProductCarousel;
  renderCard: (product: CarouselProduct) => ReactNode;
  /** Shows the link to all products, where the carousel has one. */
  isLinkShow?: boolean;
  onPressall?: () => void;
  headerStyle: StyleProp<ViewStyle>;
  id?: string;
}

/**
 * The index of the product with the longest title. Its card is probably the tallest, so it is rendered with the first cards:
 * the row then keeps its height.
 */
const longestOf = (items: CarouselProduct[]) =>
  items.reduce(
    (longest, { title }, index) => (title.length > items[longest].title.length ? index : longest),
    0,
  );

/**
 * A carousel of products with a title, which scrolls by two cards. The cards out of sight are rendered when the page has
 * stopped scrolling, or the carousel itself is scrolled.
 */
export function ProductRow({ data, renderCard, isLinkShow, onPressall, headerStyle, id }: Props) {
  const { title, items, view_all } = data;
  const isScrollIdle = useIsScrollIdle();
  const [isScrolled, setScrolled] = useState(false);
  const longest = longestOf(items);
  return (
    <>
      {title && items.length > 0 && (
        <View style={[styles.header, headerStyle]}>
          <BodyText_16B role="heading" style={styles.title}>
            {title}
          </BodyText_16B>
          {isLinkShow && view_all && (
            <Pressable role="link" hitSlop={12} onPress={onPressall} style={styles.link}>
              <BodyText_13B style={styles.linkText}>{view_all.text}</BodyText_13B>
              <Icon
                testID={id && `${id}_customicon_image`}
                source={arrowRightIcon}
                isMirrored={isRTL}
                style={styles.arrow}
              />
            </Pressable>
          )}
        </View>
      )}
      <ScrollRow
        testID={id && `${id}_flatlist`}
        snapToInterval={2 * (CARD + GAP)}
        decelerationRate={0.5}
        onScroll={({ nativeEvent }) => isRowLaidOut(nativeEvent) && setScrolled(true)}
        style={[styles.row, snapping.row]}
        contentContainerStyle={styles.cards}
      >
        {items.map((product, index) => (
          <View key={index} style={[styles.card, index % 2 === 0 && snapping.start(GUTTER)]}>
            {(isScrollIdle || isScrolled || index < FIRST_CARDS || index === longest) && renderCard(product)}
          </View>
        ))}
      </ScrollRow>
    </>
  );
}

const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 12,
    marginHorizontal: GUTTER,
  },
  title: { flexShrink: 1, maxWidth: ofWidth(70), color: theme.primary },
  link: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  linkText: { color: theme.primary },
  arrow: { width: ofWidth(4), height: ofHeight(2) },
  row: { flexGrow: 0 },
  cards: { gap: GAP, paddingHorizontal: GUTTER },
  card: { width: CARD },
});
