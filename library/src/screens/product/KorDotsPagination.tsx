import { StyleSheet, View } from 'react-native';
import { t } from '../../i18n';
import { Pressable } from '../../platform/Pressable';
import { lightTheme as theme } from '../../theme/palettes';

interface Props {
  length: number;
  active: number;
  onPress: (place: number) => void;
}

/** Tells which of several pictures is in front, and leads to the others. */
export function KorDotsPagination({ length, active, onPress }: Props) {
  return (
    <View role="tablist" style={styles.dots}>
      {Array.from({ length }, (_, place) => (
        <Pressable
          key={place}
          role="tab"
          aria-label={t('picture_of', { picture: place + 1, pictures: length })}
          aria-selected={place === active}
          onPress={() => onPress(place)}
          style={styles.place}
        >
          <View style={[styles.dot, place === active && styles.active]} />
        </Pressable>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  dots: { flexDirection: 'row', justifyContent: 'center' },
  place: { flexShrink: 1, alignItems: 'center', width: 24, paddingVertical: 10 },
  dot: {
    width: 10,
    height: 10,
    borderWidth: 1.3,
    borderRadius: 5,
    borderColor: theme.primary,
    backgroundColor: theme.white,
  },
  active: { backgroundColor: theme.primary },
});
