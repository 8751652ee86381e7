import { StyleSheet, View } from 'react-native';
import { firstValue, type CmsBlock } from '../../domain/content/blocks';
import { arabicDigits } from '../../domain/texts';
import { t } from '../../i18n';
import { isRTL } from '../../platform/direction';
import { Pressable } from '../../platform/Pressable';
import { lightTheme as theme } from '../../theme/palettes';
import { halfOfPage, ofHeight, ofWidth, PAGE_WIDTH } from '../../theme/sizes';
import { BodyText_12, BodyText_14, BodyText_14B } from '../../theme/text';
import { Picture } from '../Picture';

interface Props {
  data: CmsBlock[];
  onPress: (link?: string) => void;
  /** Stories of the magazine, with a second line of text. */
  isIA?: boolean;
}

/** Whether a tile's picture already contains this text: the pictures of the brand list and of the sale do. */
const isInPicture = (text: string) => text.includes(t('bransd_a_z')) || text.includes(t('sale_block_title'));

/** The first of these texts; in Arabic with Arabic digits. */
const localText = (texts: CmsBlock['field_title']) => {
  const text = firstValue(texts);
  return isRTL ? arabicDigits(text) : text;
};

const storyTexts = (block: CmsBlock) => [block.field_sub_title, block.field_title].map(localText);

function StoryTitle({ block }: { block: CmsBlock }) {
  const [above, title] = storyTexts(block).map((text) => (isInPicture(text) ? '' : text));
  if (!above && !title) return null;
  return (
    <View style={styles.band}>
      {!!above && <BodyText_14B style={styles.title}>{above}</BodyText_14B>}
      {!!title && <BodyText_12 style={styles.line}>{title}</BodyText_12>}
    </View>
  );
}

/** Pictures with titles, two in a row. */
export function KorFlatListGrid({ data, onPress, isIA }: Props) {
  return (
    <View style={styles.grid}>
      {data.map((block, index) => (
        <Pressable
          key={index}
          role="link"
          aria-label={isIA ? storyTexts(block).join(' ').trim() : undefined}
          onPress={() => onPress(block.field_link[0]?.deeplink)}
          style={styles.tile}
        >
          <Picture url={block.field_banner[0]?.url} width={WIDTH} height={ofHeight(18)} />
          {isIA ? (
            <StoryTitle block={block} />
          ) : (
            <BodyText_14 style={styles.title}>{localText(block.field_title)}</BodyText_14>
          )}
        </Pressable>
      ))}
    </View>
  );
}

const GAP = ofWidth(3);
const WIDTH = halfOfPage(GAP);

const styles = StyleSheet.create({
  grid: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignSelf: 'center',
    columnGap: GAP,
    rowGap: 20,
    width: PAGE_WIDTH,
  },
  tile: { gap: 8, width: WIDTH },
  title: { textAlign: 'center', color: theme.primary },
  band: { flexGrow: 1, gap: 4, padding: 8, marginTop: -8, backgroundColor: theme.light_blue },
  line: { textAlign: 'center', color: theme.light_gray },
});
