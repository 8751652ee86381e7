import { StyleSheet, View } from 'react-native';
import { t } from '../../i18n';
import { Pressable } from '../../platform/Pressable';
import { lightTheme as theme } from '../../theme/palettes';

interface Props {
  length: number;
  active: number;
  onPress: (place: number) => void;
  /** The width and height of all dots. */
  activeDotWidth?: number;
  /** The corner radius of the other dots. The active one is round. */
  passiveDotWidth?: number;
  activeColor?: string;
  passiveColor?: string;
  /** Without a colour the other dots have no border. */
  passiveBorderColor?: string;
  /** The active dot has a border. */
  activeBorder?: boolean;
  activeBorderWidth?: number;
  activeBorderColor?: string;
  /** Before each dot. */
  dotSpaceLeft?: number;
  /** After each dot. */
  dotSpaceRight?: number;
  /** Above and below the dots. */
  paddingVertical?: number;
  /** Makes the row wider, so that wide dots keep their distance. */
  isFullWidth?: boolean;
}

/** Shows which of several pictures is in front. A press on a dot opens its picture. */
export function KorDotsPagination({
  length,
  active,
  onPress,
  activeDotWidth = 15,
  passiveDotWidth = 10,
  activeColor = theme.primary,
  passiveColor = theme.border_gray,
  passiveBorderColor,
  activeBorder,
  activeBorderWidth = 3,
  activeBorderColor = theme.white,
  dotSpaceLeft = 11,
  dotSpaceRight = 11,
  paddingVertical = 10,
  isFullWidth,
}: Props) {
  const looks = {
    active: {
      borderRadius: activeDotWidth,
      borderWidth: activeBorder ? activeBorderWidth : 0,
      borderColor: activeBorderColor,
      backgroundColor: activeColor,
    },
    passive: {
      borderRadius: passiveDotWidth,
      borderWidth: passiveBorderColor ? 1.3 : 0,
      borderColor: passiveBorderColor,
      backgroundColor: passiveColor,
    },
  };
  const size = {
    width: activeDotWidth,
    height: activeDotWidth,
    marginStart: dotSpaceLeft,
    marginEnd: dotSpaceRight,
  };
  return (
    <View role="tablist" style={[styles.dots, { width: length * (isFullWidth ? 33 : 28) }]}>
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

const styles = StyleSheet.create({
  dots: { flexDirection: 'row', alignSelf: 'center', justifyContent: 'center', maxWidth: '100%' },
  place: { flexDirection: 'row', flexShrink: 1, justifyContent: 'center' },
});
