import { StyleSheet, View } from 'react-native';
import { lightTheme as theme } from '../../theme/palettes';

/** Dots that show which page of a carousel is in front. */
export const CarouselDots = ({ count, front }: { count: number; front: number }) => (
  <View style={styles.dots}>
    {Array.from({ length: count }, (_, index) => (
      <View key={index} style={[styles.dot, index === front && styles.front]} />
    ))}
  </View>
);

const styles = StyleSheet.create({
  dots: { flexDirection: 'row', alignSelf: 'center', gap: 8, marginTop: 16 },
  dot: {
    width: 10,
    height: 10,
    borderRadius: 5,
    borderWidth: 1.3,
    borderColor: theme.primary,
    backgroundColor: theme.white,
  },
  front: { backgroundColor: theme.primary },
});
