import { StyleSheet, View } from 'react-native';
import { firstValue, type CmsBlock } from '../../domain/content/blocks';
import { gridRows, titleHeight } from '../../domain/content/flexGrid';
import { getDynamicImageHeight } from '../../domain/pictures';
import { isRTL } from '../../platform/direction';
import { Pressable } from '../../platform/Pressable';
import { lightTheme as theme } from '../../theme/palettes';
import { ofHeight, ofWidth, PAGE_WIDTH } from '../../theme/sizes';
import { BodyText_14 } from '../../theme/text';
import { KorVideoBlock } from './KorVideoBlock';
import { Picture } from '../Picture';

const HALF = ofWidth(44);

interface TileProps {
  block: CmsBlock;
  onPress: (block: CmsBlock) => void;
}

function Tile({ block, onPress }: TileProps) {
  const [picture] = block.field_banner;
  const title = firstValue(block.field_title);
  return (
    <Pressable role="link" onPress={() => onPress(block)}>
      <Picture
        testID="brsd_korflexgrid_fast_image"
        url={picture.url}
        width={PAGE_WIDTH}
        height={getDynamicImageHeight(picture.height, picture.width, PAGE_WIDTH)}
      />
      {!!title && (
        <BodyText_14 testID="brsd_korflexgrid_name_text" style={[styles.title, styles.band]}>
          {title}
        </BodyText_14>
      )}
    </Pressable>
  );
}

function HalfTile({ block, bandHeight, onPress }: TileProps & { bandHeight: number }) {
  return (
    <Pressable role="link" onPress={() => onPress(block)} style={styles.half}>
      <Picture
        fit="contain"
        url={block.field_banner[0].url}
        width={HALF}
        height={HALF}
        style={styles.square}
      />
      <View style={[styles.halfBand, { minHeight: bandHeight }]}>
        <BodyText_14 style={styles.title}>{firstValue(block.field_title)}</BodyText_14>
      </View>
    </Pressable>
  );
}

function Film({ block }: { block: CmsBlock }) {
  const link = firstValue(block.field_video[0]?.field_media_video_embed_field);
  return (
    <View style={styles.film}>
      <KorVideoBlock videoLink={link} videoPlayerWidth={180} videoPlayerHeight={164.5} />
      <BodyText_14 style={styles.title}>{firstValue(block.field_title)}</BodyText_14>
    </View>
  );
}

interface Props {
  iAData: CmsBlock[];
  MagazineDeeplink: (block: CmsBlock) => void;
}

/** A grid of pictures and videos. */
export function KorFlexGrid({ iAData, MagazineDeeplink }: Props) {
  return (
    <View style={styles.grid}>
      {gridRows(iAData).map((row, index) => {
        if (row.kind === 'tile') return <Tile key={index} block={row.block} onPress={MagazineDeeplink} />;
        const bandHeight = ofHeight(
          titleHeight(
            row.blocks.map(({ field_title }) => firstValue(field_title)),
            isRTL,
          ),
        );
        return (
          <View key={index} style={styles.pair}>
            {row.blocks.map((block, place) =>
              row.kind === 'films' ? (
                <Film key={place} block={block} />
              ) : (
                <HalfTile key={place} block={block} bandHeight={bandHeight} onPress={MagazineDeeplink} />
              ),
            )}
          </View>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  grid: { alignSelf: 'center', gap: 16, width: PAGE_WIDTH },
  title: { textAlign: 'center', color: theme.primary },
  band: { padding: 12, backgroundColor: theme.light_blue },
  pair: { flexDirection: 'row', justifyContent: 'space-between' },
  half: { width: HALF },
  square: { backgroundColor: theme.white },
  halfBand: {
    flexGrow: 1,
    justifyContent: 'center',
    paddingHorizontal: ofWidth(2),
    paddingVertical: 8,
    backgroundColor: theme.light_blue,
  },
  film: { alignItems: 'center', gap: 8, width: HALF },
});
