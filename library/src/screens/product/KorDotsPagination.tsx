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
  /** Of the active dot. */
  activeBorderColor?: string;
  activeBorderWidth?: number;
  /** Above and below the dots. */
  paddingVertical?: number;
}

/** Tells which of several pictures is in front, and leads to the others. */
export function KorDotsPagination({
  length,
  active,
  onPress,
  activeColor = theme.primary,
  passiveColor = theme.white,
  activeDotWidth = 10,
  activeBorderColor = activeColor,
  activeBorderWidth = BORDER,
  paddingVertical = 10,
}: Props) {
  const size = { width: activeDotWidth, height: activeDotWidth, borderRadius: activeDotWidth / 2 };
  const looks = {
    active: { borderWidth: activeBorderWidth, borderColor: activeBorderColor, backgroundColor: activeColor },
    passive: { borderWidth: BORDER, borderColor: activeColor, backgroundColor: passiveColor },
  };
  return (
    <View role="tablist" style={styles.dots}>
      {Array.from({ length }, (_, place) => (
        <Pressable
          key={place}
          role="tab"
          aria-label={t('picture_of', { picture: place + 1, pictures: length })}
          aria-selected={place === active}
          onPress={() => onPress(place)}
          style={[styles.place, { paddingVertical }]}
        >
          <View style={[size, place === active ? looks.active : looks.passive]} />
        </Pressable>
      ))}
    </View>
  );
}

const BORDER = 1.3;

const styles = StyleSheet.create({
  dots: { flexDirection: 'row', justifyContent: 'center' },
  place: { flexShrink: 1, alignItems: 'center', width: 24 },
});
