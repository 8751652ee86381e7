import { StyleSheet, View } from 'react-native';
import { t } from '../../i18n';
import { Pressable } from '../../platform/Pressable';
import { lightTheme as theme } from '../../theme/palettes';

interface Props {
  length: number;
  active: number;
  onPress: (place: number) => void;
  activeColor?: string;
  passiveColor?: string;
  /** The diameter of all dots. */
  activeDotWidth?: number;
}

/** Tells which of several pictures is in front, and leads to the others. */
export function KorDotsPagination({
  length,
  active,
  onPress,
  activeColor = theme.primary,
  passiveColor = theme.white,
  activeDotWidth = 10,
}: Props) {
  const size = { width: activeDotWidth, height: activeDotWidth, borderRadius: activeDotWidth / 2 };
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
          <View
            style={[
              styles.dot,
              size,
              { borderColor: activeColor, backgroundColor: place === active ? activeColor : passiveColor },
            ]}
          />
        </Pressable>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  dots: { flexDirection: 'row', justifyContent: 'center' },
  place: { flexShrink: 1, alignItems: 'center', width: 24, paddingVertical: 10 },
  dot: { borderWidth: 1.3 },
});
