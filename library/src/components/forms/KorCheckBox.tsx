import { Image, StyleSheet, View } from 'react-native';
import {
  deliveryWayText,
  type FacetValue,
  type FilterTexts,
  isDeliveryWay,
  starsOf,
} from '../../domain/listing/facetLabels';
import { t } from '../../i18n';
import { listIcons } from '../../listIcons';
import { Pressable } from '../../platform/Pressable';
import { lightTheme as theme } from '../../theme/palettes';
import { ofHeight, ofWidth } from '../../theme/sizes';
import { BodyText_12, BodyText_13 } from '../../theme/text';
import { Icon } from '../Icon';
import { KorRatingRow } from '../products/KorRatingRow';
import { KorCheckBoxStyle, type Look } from './KorCheckBoxStyle';

const deliveryIcons: Record<string, number | undefined> = {
  same_day_delivery_available: require('../../../assets/images/samedayDeliveryIcon/sameday_delivery_icon.png'),
  express_day_delivery_available: require('../../../assets/images/expressDeliveryIcon/express_delivery_icon.png'),
};

interface LabelProps {
  label: string;
  /** A filter's value draws itself: ratings as stars, ways of delivery with an icon and their number. */
  item?: FacetValue;
  /** The value as the search service has it. */
  actualLabel?: string;
  isRatingFilter?: boolean;
  drupalFilter?: FilterTexts;
  /** Shows the colour that the label names. */
  isColor?: boolean;
  isFromRegister?: boolean;
  testID?: string;
}

interface Props extends LabelProps, Look {
  onPress: () => void;
  /** One choice of several. */
  isRadio?: boolean;
}

function Label({
  label,
  item = {},
  actualLabel,
  isRatingFilter,
  drupalFilter,
  isColor,
  isFromRegister,
  testID,
}: LabelProps) {
  const stars = isRatingFilter ? starsOf(actualLabel) : 0;
  if (stars > 0)
    return (
      <View style={styles.rating}>
        <BodyText_13 testID={testID} style={styles.text}>
          {stars}
          {t(stars === 1 ? 'bvstar_dropdown' : 'bvstar_dropdowns')}
        </BodyText_13>
        <KorRatingRow avgRating={stars} totalRatings={item.count} />
      </View>
    );

  const isDelivery = isDeliveryWay(item);
  const deliveryIcon = isDelivery && deliveryIcons[item.displayLabel ?? ''];
  return (
    <View style={styles.label}>
      {deliveryIcon && <Image source={deliveryIcon} style={styles.deliveryIcon} />}
      <BodyText_13
        testID={testID}
        style={[styles.text, isFromRegister && styles.registerText, isColor && styles.capitalised]}
      >
        {(isDelivery && deliveryWayText(item, drupalFilter)) || label}
      </BodyText_13>
      {isDelivery && item.count !== undefined && (
        <BodyText_12 style={styles.count}>({item.count})</BodyText_12>
      )}
      {isColor && <View style={[styles.swatch, { backgroundColor: label.toLowerCase() }]} />}
    </View>
  );
}

/** A row to tick. */
export function KorCheckBox({ checked, isRadio, onPress, ...label }: Props) {
  const { isFromRegister, testID } = label;
  const [ticked, empty] = isRadio
    ? [listIcons.radioBtnActive, listIcons.radioBtnInActive]
    : [listIcons.checkboxActive, listIcons.checkboxInActive];
  return (
    <Pressable
      role={isRadio ? 'radio' : 'checkbox'}
      aria-checked={checked}
      onPress={onPress}
      style={[
        styles.row,
        !isFromRegister && styles.inset,
        KorCheckBoxStyle.MainView({ checked, isFromRegister }),
      ]}
    >
      <Icon source={checked ? ticked : empty} testID={testID && `${testID}_checkbox`} style={styles.box} />
      <Label {...label} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: ofHeight(8),
  },
  inset: { paddingHorizontal: ofWidth(4.27) },
  box: { width: ofWidth(6), height: ofWidth(6) },
  label: { flex: 1, flexDirection: 'row', alignItems: 'center', marginStart: ofWidth(4) },
  text: { flexShrink: 1, color: theme.primary },
  registerText: { color: theme.subheader },
  capitalised: { textTransform: 'capitalize' },
  rating: { gap: 9, marginStart: ofWidth(4) },
  deliveryIcon: { width: ofWidth(6), height: ofWidth(6), marginEnd: ofWidth(2), resizeMode: 'contain' },
  count: { marginStart: 10, color: theme.address1 },
  swatch: { width: ofWidth(3), height: ofHeight(1.5), marginStart: ofWidth(3), borderRadius: 12 },
});
