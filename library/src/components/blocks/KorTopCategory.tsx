import { StyleSheet, View } from 'react-native';
import type { BlockLink } from '../../domain/content/blocks';
import { Pressable } from '../../platform/Pressable';
import { lightTheme as theme } from '../../theme/palettes';
import { halfOfPage, ofWidth, PAGE_WIDTH } from '../../theme/sizes';
import { BodyText_15B } from '../../theme/text';

interface Props {
  data: BlockLink[];
  onPress: (link?: string) => void;
}

/** A grid of category links with two columns. */
export function KorTopCategory({ data, onPress }: Props) {
  return (
    <View style={styles.list}>
      {data.map(({ title, deeplink }, index) => (
        <Pressable key={index} role="link" onPress={() => onPress(deeplink)} style={styles.cell}>
          <BodyText_15B style={styles.title}>{title}</BodyText_15B>
        </Pressable>
      ))}
    </View>
  );
}

const GAP = ofWidth(3);

const styles = StyleSheet.create({
  list: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignSelf: 'center',
    gap: GAP,
    width: PAGE_WIDTH,
  },
  cell: {
    justifyContent: 'center',
    width: halfOfPage(GAP),
    minHeight: 48,
    padding: 8,
    borderWidth: 1,
    borderRadius: 2,
    borderColor: theme.primary,
  },
  title: { textAlign: 'center', color: theme.primary },
});
