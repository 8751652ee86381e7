import {
  type ImageStyle,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import arrowRightIcon from '../../../assets/images/arrow-right/arrow-right-blue.png';
import { t } from '../../i18n';
import { useNavigation } from '../../navigation';
import { isRTL } from '../../platform/direction';
import { Pressable } from '../../platform/Pressable';
import { fontResize } from '../../theme/fonts';
import { lightTheme as theme } from '../../theme/palettes';
import { atMostLines, GUTTER, ofWidth } from '../../theme/sizes';
import { BodyText_10, BodyText_14, BodyText_20 } from '../../theme/text';
import { Icon } from '../Icon';
import { KorPrimaryHeaderStyle } from './KorPrimaryHeaderStyle';

interface BackProps {
  /** Shown instead of the arrow. */
  image?: number;
  /** Called instead of going back. */
  onPress?: () => void;
  /** Whether the arrow has the direction and the label for Arabic. By default, this follows from the app's language. */
  isArabic?: boolean;
}

/** The text at the end of the bar, or an image with the text as its label. */
type RightContent =
  { rightLabel?: string; rightImage?: undefined } | { rightLabel: string; rightImage: number };

type RightProps = RightContent & {
  rightImageStyle?: StyleProp<ImageStyle>;
  /** A number beside the image. */
  quantity?: number;
  headerRightStyle?: StyleProp<ViewStyle>;
  onRightPress?: () => void;
};

type Props = BackProps &
  RightProps & {
    label: string;
    labelStyle?: StyleProp<TextStyle>;
    back?: boolean;
    shadowEnable?: boolean;
    headerStyle?: StyleProp<ViewStyle>;
    testID?: string;
  };

function Back({ image = arrowRightIcon, onPress, isArabic = isRTL }: BackProps) {
  const navigation = useNavigation();
  return (
    <Pressable
      testID="brsd_HeaderIcon"
      role="button"
      aria-label={t('go_back', { locale: isArabic ? 'ar' : 'en' })}
      hitSlop={30}
      onPress={onPress ?? (() => navigation.goBack())}
      style={[styles.control, styles.atStart]}
    >
      <Icon testID="brsd_korprimaryheader_image" source={image} isMirrored={!isArabic} style={styles.icon} />
    </Pressable>
  );
}

function Right({
  rightLabel,
  rightImage,
  rightImageStyle,
  quantity,
  headerRightStyle,
  onRightPress,
}: RightProps) {
  return (
    <Pressable
      testID="brsd_HeaderRight"
      role="button"
      aria-label={quantity ? `${rightLabel} ${quantity}` : rightLabel}
      disabled={!onRightPress}
      hitSlop={20}
      onPress={onRightPress}
      style={[styles.control, styles.atEnd]}
    >
      {rightImage ? (
        <Icon
          testID="brsd_korprimaryheader_rightImageView"
          source={rightImage}
          isMirrored={isRTL}
          style={[styles.icon, rightImageStyle]}
        />
      ) : (
        <BodyText_14 testID="brsd_korprimaryheader_HeaderRightLabel" style={styles.text}>
          {rightLabel}
        </BodyText_14>
      )}
      {!!quantity && (
        <View testID="brsd_korprimaryheader_quantity_text" style={headerRightStyle}>
          <BodyText_10 style={[styles.quantity, KorPrimaryHeaderStyle.QuantityText]}>{quantity}</BodyText_10>
        </View>
      )}
    </Pressable>
  );
}

/** The bar at the top of a screen. */
export function KorPrimaryHeader({
  label,
  labelStyle,
  back,
  image,
  onPress,
  isArabic,
  shadowEnable,
  headerStyle,
  testID = '',
  ...right
}: Props) {
  const id = `brsd_korprimaryheader_text_${testID}`;
  const hasWords = right.rightLabel && (!right.rightImage || right.quantity);
  const side = hasWords ? styles.wideSide : styles.side;
  return (
    <View testID={id} style={[styles.bar, shadowEnable && styles.shadow, headerStyle]}>
      <View testID="brsd_IconContainer" style={side}>
        {back && <Back image={image} onPress={onPress} isArabic={isArabic} />}
      </View>
      <View testID={id} style={styles.title}>
        {!!label && (
          <BodyText_20 role="heading" numberOfLines={atMostLines(1)} style={[styles.label, labelStyle]}>
            {label}
          </BodyText_20>
        )}
      </View>
      <View testID="brsd_IconContainerRight" style={side}>
        {right.rightLabel && <Right {...right} />}
      </View>
    </View>
  );
}

const BAR = fontResize(44);

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', alignItems: 'center', minHeight: BAR },
  shadow: { boxShadow: '0 5px 5px rgba(51, 51, 51, 0.07)', zIndex: 999 },
  // Both sides have the same width, which centres the title.
  side: { width: ofWidth(10.6) },
  wideSide: { width: ofWidth(20) },
  title: { flex: 1 },
  label: { textAlign: 'center', color: theme.primary },
  control: { flexDirection: 'row', alignItems: 'center', height: BAR },
  // The image of the arrow contains some padding.
  atStart: { paddingStart: ofWidth(2.2) },
  atEnd: { justifyContent: 'flex-end', paddingEnd: GUTTER },
  icon: { width: ofWidth(6.3), height: ofWidth(6.3) },
  text: { color: theme.primary },
  quantity: { textAlign: 'center', color: theme.price },
});
