import { StyleSheet, View } from 'react-native';
import { firstValue, type CmsBlock } from '../../domain/content/blocks';
import { Pressable } from '../../platform/Pressable';
import { snapping } from '../../platform/snapping';
import { lightTheme as theme } from '../../theme/palettes';
import { GUTTER, ofHeight, ofWidth } from '../../theme/sizes';
import { BodyText_12B, BodyText_14 } from '../../theme/text';
import { Picture } from '../Picture';
import { ScrollRow } from '../ScrollRow';

interface Props {
  data: CmsBlock[];
  onPress: (block: CmsBlock) => void;
}

/** A row of stories. */
export const KorIACarousel = ({ data, onPress }: Props) => (
  <ScrollRow
    snapToInterval={WIDTH + GAP}
    decelerationRate="fast"
    style={[styles.row, snapping.row]}
    contentContainerStyle={styles.stories}
  >
    {data.map((block, index) => (
      <Pressable
        key={index}
        role="link"
        onPress={() => onPress(block)}
        style={[styles.story, snapping.start(GUTTER)]}
      >
        <Picture
          testID="brsd_koriacarousel_image"
          url={block.field_banner[0]?.url}
          fit="contain"
          width={WIDTH}
          height={ofHeight(27)}
        />
        <View style={styles.band}>
          <BodyText_14 testID="brsd_koriacarousel_name_text" numberOfLines={2} style={styles.title}>
            {firstValue(block.field_title)}
          </BodyText_14>
          <BodyText_12B testID="brsd_koriacarousel_desc_text" style={styles.summary}>
            {firstValue(block.field_sub_title)}
          </BodyText_12B>
        </View>
      </Pressable>
    ))}
  </ScrollRow>
);

const WIDTH = ofWidth(68);
const GAP = ofWidth(3);

const styles = StyleSheet.create({
  row: { flexGrow: 0 },
  stories: { gap: GAP, paddingHorizontal: GUTTER },
  story: { width: WIDTH, backgroundColor: theme.light_blue },
  band: { flexGrow: 1, gap: 4, padding: 12 },
  title: { textAlign: 'center', color: theme.primary },
  summary: { textAlign: 'center', color: theme.light_gray },
});
