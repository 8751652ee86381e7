import { StyleSheet } from 'react-native';
import { ScrollRow } from '../../components/ScrollRow';
import { Pressable } from '../../platform/Pressable';
import { lightTheme as theme } from '../../theme/palettes';
import { GUTTER } from '../../theme/sizes';
import { BodyText_13 } from '../../theme/text';

interface Category {
  label: string;
  deeplink: string;
}

interface Props {
  data: Category[];
  onPress: (category: Category) => void;
}

/** The subcategories of a list. */
export function KorCategoryCarousel({ data, onPress }: Props) {
  return (
    <ScrollRow testID="brsd_korcategorycarousel_scrollview" contentContainerStyle={styles.row}>
      {data.map((category, index) => (
        <Pressable key={index} role="link" onPress={() => onPress(category)} style={styles.chip}>
          <BodyText_13 testID="brsd_korcategorycarousel_text" style={styles.label}>
            {category.label}
          </BodyText_13>
        </Pressable>
      ))}
    </ScrollRow>
  );
}

const styles = StyleSheet.create({
  row: { gap: 8, paddingHorizontal: GUTTER, paddingVertical: 12 },
  chip: { paddingHorizontal: 16, paddingVertical: 10, borderRadius: 20, backgroundColor: theme.tertiary },
  label: { color: theme.primary },
});
