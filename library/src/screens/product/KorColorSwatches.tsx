import { useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import type { ProductVariant } from '../../domain/product/detail';
import { colourOf } from '../../domain/product/swatches';
import { t } from '../../i18n';
import { windowWidth } from '../../platform/device';
import { scrolledBy } from '../../platform/direction';
import { Pressable } from '../../platform/Pressable';
import { lightTheme as theme } from '../../theme/palettes';
import { GUTTER, ofHeight, ofWidth } from '../../theme/sizes';
import { BodyText_13 } from '../../theme/text';
import { Picture } from '../../components/Picture';

interface Props {
  shades: ProductVariant[];
  /** One of the shades, or the product itself, which may not be among them. */
  chosen: ProductVariant;
  onChoose: (shade: ProductVariant) => void;
}

interface SwatchProps {
  shade: ProductVariant;
  isChosen: boolean;
  onPress: () => void;
}

function Swatch({ shade, isChosen, onPress }: SwatchProps) {
  const { name, fill, picture } = colourOf(shade);
  return (
    <Pressable
      role="radio"
      aria-label={name}
      aria-checked={isChosen}
      onPress={onPress}
      style={[styles.frame, isChosen && styles.chosen]}
    >
      <View testID="brsd_korcolorswatches_colorbox" style={[styles.box, { backgroundColor: fill }]}>
        {picture && (
          <Picture url={picture} width={BOX} height={BOX} testID="brsd_korcolorswatches_colorimage" />
        )}
      </View>
    </Pressable>
  );
}

/** The shades of a product in one row, or all of them at once. */
export function KorColorSwatches({ shades, chosen, onChoose }: Props) {
  const row = useRef<ScrollView>(null);
  const [isUnfolded, setUnfolded] = useState(false);
  const swatches = shades.filter((shade) => colourOf(shade).isShown);
  const scrollRange = Math.max(swatches.length * CELL + 2 * EDGE - windowWidth, 0);
  const { name } = colourOf(chosen);

  /** Scrolls the chosen shade to the middle of the window, as far as the row can scroll. */
  function showChosen() {
    const place = swatches.findIndex(({ sku }) => sku === chosen.sku);
    const distance = EDGE + (place + 0.5) * CELL - windowWidth / 2;
    row.current?.scrollTo({
      x: scrolledBy(Math.min(Math.max(distance, 0), scrollRange), scrollRange),
      animated: false,
    });
  }

  const drawn = swatches.map((shade) => (
    <Swatch
      key={shade.sku}
      shade={shade}
      isChosen={shade.sku === chosen.sku}
      onPress={() => onChoose(shade)}
    />
  ));
  return (
    <View style={styles.picker}>
      {isUnfolded ? (
        <View role="radiogroup" aria-label={t('colour')} style={styles.all}>
          {drawn}
        </View>
      ) : (
        <ScrollView
          ref={row}
          testID="brsd_korcolorswatches_scrollview"
          role="radiogroup"
          aria-label={t('colour')}
          horizontal
          showsHorizontalScrollIndicator={false}
          onLayout={showChosen}
          style={styles.scroller}
          contentContainerStyle={styles.row}
        >
          {drawn}
        </ScrollView>
      )}
      {scrollRange > 0 && (
        <Pressable role="button" hitSlop={8} onPress={() => setUnfolded(!isUnfolded)}>
          <BodyText_13 testID="brsd_korcolorswatches_viewmore_text" style={[styles.text, styles.link]}>
            {isUnfolded ? t('view_less') : t('view_all_shades', { count: shades.length })}
          </BodyText_13>
        </Pressable>
      )}
      <BodyText_13 isCapitalised style={styles.text}>
        {t('colour')}: {name}
      </BodyText_13>
    </View>
  );
}

const BOX = ofWidth(10.13);
/** The box, its frame and the space around. */
const CELL = BOX + 20;
const EDGE = GUTTER - 5;

const styles = StyleSheet.create({
  picker: { alignItems: 'center', gap: 8, paddingVertical: ofHeight(1), backgroundColor: theme.white },
  scroller: { alignSelf: 'stretch' },
  row: { flexGrow: 1, justifyContent: 'center', paddingHorizontal: EDGE },
  all: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', paddingHorizontal: EDGE },
  frame: {
    margin: 5,
    padding: 3,
    borderWidth: 2,
    borderRadius: 5,
    borderColor: theme.transparent,
  },
  chosen: { borderColor: theme.subheader, backgroundColor: theme.white },
  box: {
    width: BOX,
    height: BOX,
    overflow: 'hidden',
    borderRadius: 2,
    boxShadow: 'inset 0 0 0 1px rgba(0, 0, 0, 0.1)',
  },
  text: { textAlign: 'center', color: theme.primary },
  link: { textDecorationLine: 'underline' },
});
