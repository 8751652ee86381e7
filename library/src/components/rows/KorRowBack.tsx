import { type ImageStyle, type StyleProp, StyleSheet, View } from 'react-native';
import arrowRightIcon from '../../../assets/images/arrow-right/arrow-right-blue.png';
import { isRTL } from '../../platform/direction';
import { Image } from '../../platform/Image';
import { Pressable } from '../../platform/Pressable';
import { lightTheme as theme } from '../../theme/palettes';
import { GUTTER, ofHeight, ofWidth } from '../../theme/sizes';
import { BodyText_10, BodyText_13 } from '../../theme/text';
import { Icon } from '../Icon';
import { storeLogoOf } from '../stores/storeLogo';

interface Props {
  rowText: string;
  settingText?: string;
  subText?: string;
  onPress?: () => void;
  customIcon?: number;
  customIconStyle?: StyleProp<ImageStyle>;
  /** The space is reserved even when the arrow is hidden. */
  showArrow?: boolean;
  numberOfLines?: number;
  bgColor?: string;
  /** The index in the list, for test identifiers. */
  index?: number;
  /** Gives no visual feedback when pressed. */
  isFromBrand?: boolean;
  /** A store or collection point. The row shows the logo of its operator. */
  pudoData?: { pudo_service?: number; store_name: string };
}

/** A row with a value, such as a store and its distance or a setting and its state. */
export function KorRowBack({
  rowText,
  settingText,
  subText,
  onPress,
  customIcon = arrowRightIcon,
  customIconStyle,
  showArrow = true,
  numberOfLines = 2,
  bgColor,
  index = 0,
  isFromBrand,
  pudoData,
}: Props) {
  const isCollectionPoint = !!pudoData?.pudo_service;
  return (
    <Pressable
      role={onPress && 'button'}
      disabled={!onPress}
      onPress={onPress}
      style={({ pressed }) => [
        styles.row,
        { backgroundColor: bgColor },
        pressed && !isFromBrand && styles.pressed,
      ]}
    >
      {pudoData && <Image source={storeLogoOf(pudoData)} style={styles.logo} />}
      <View style={styles.texts}>
        <BodyText_13
          testID={`brsd_korrowback_rowtext_${index}`}
          numberOfLines={numberOfLines}
          style={[styles.text, styles.rowText]}
        >
          {rowText.trimStart()}
        </BodyText_13>
        {isCollectionPoint && <BodyText_10 style={styles.text}>{pudoData.store_name}</BodyText_10>}
      </View>
      {settingText && (
        <BodyText_10 testID={`brsd_korrowback_settingText_${index}`} style={styles.value}>
          {settingText}
        </BodyText_10>
      )}
      {subText && (
        <BodyText_10 testID={`brsd_korrowback_subtext_${index}`} style={styles.value}>
          {subText}
        </BodyText_10>
      )}
      <View style={styles.icon}>
        {showArrow && <Icon source={customIcon} isMirrored={isRTL} style={[styles.icon, customIconStyle]} />}
      </View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: ofWidth(2),
    width: ofWidth(100),
    minHeight: ofHeight(6),
    marginTop: 1,
    paddingHorizontal: GUTTER,
  },
  pressed: { opacity: 0.8, backgroundColor: theme.darkTouch },
  logo: { width: ofWidth(8), height: ofWidth(8), marginEnd: ofWidth(3) },
  texts: { flex: 1, marginVertical: ofWidth(2) },
  text: { color: theme.primary },
  rowText: { lineHeight: ofHeight(3.5) },
  value: { textAlign: 'center', color: theme.gray },
  icon: { width: ofWidth(5), height: ofHeight(5) },
});
