import { StyleSheet, View } from 'react-native';
import { Pressable } from '../../platform/Pressable';
import { lightTheme as theme } from '../../theme/palettes';
import { GUTTER, ofHeight, ofWidth } from '../../theme/sizes';
import { BodyText_12, BodyText_13B } from '../../theme/text';
import { Icon } from '../../components/Icon';
import { RadioMark } from '../../components/RadioMark';

interface Props {
  HeaderLabel: string;
  Sublabel?: string;
  ImageChekout: number;
  selected: boolean;
  /** Undefined when a product doesn't allow this kind of delivery. */
  onPress?: () => void;
}

/** One kind of delivery. */
export function KorDeliverySelection({ HeaderLabel, Sublabel, ImageChekout, selected, onPress }: Props) {
  const id = 'brsd_kordeliveryselection_check';
  const isOn = selected && !!onPress;
  return (
    <Pressable
      role="radio"
      aria-checked={isOn}
      aria-disabled={!onPress}
      disabled={!onPress}
      onPress={onPress}
      style={styles.row}
    >
      <RadioMark
        testID={`${id}box_image_ddd`}
        isSelected={isOn}
        color={onPress ? theme.primary : theme.unavailable}
      />
      <Icon
        source={ImageChekout}
        color={onPress ? theme.primary : theme.unavailable}
        style={styles.picture}
      />
      <View style={styles.texts}>
        <BodyText_13B testID={`${id}_out_text_ddd`} numberOfLines={2} style={styles.title}>
          {HeaderLabel}
        </BodyText_13B>
        {!!Sublabel && (
          <BodyText_12 testID={`${id}_out_sub_text_ddd`} style={styles.note}>
            {Sublabel}
          </BodyText_12>
        )}
      </View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: ofWidth(3),
    minHeight: ofHeight(10),
    paddingHorizontal: GUTTER,
    backgroundColor: theme.white,
  },
  picture: { width: ofWidth(9), height: ofWidth(9) },
  // Aligned to the top, so that the title doesn't move when the note below it loads later.
  texts: { flex: 1, gap: 4, alignSelf: 'flex-start', paddingTop: ofHeight(2.7), paddingBottom: ofHeight(1) },
  title: { color: theme.primary },
  note: { color: theme.light_gray },
});
