import { memo } from 'react';
import { View } from 'react-native';
import expressIcon from '../../../assets/images/expressDeliveryIcon/express_delivery_icon.png';
import sameDayIcon from '../../../assets/images/samedayDeliveryIcon/sameday_delivery_icon.png';
import { colourOf, starsOf, type Facet, type FacetOption } from '../../domain/listing/facets';
import { capitalizeFirstLetter } from '../../domain/texts';
import { localDigits, t } from '../../i18n';
import { lightTheme as theme } from '../../theme/palettes';
import { ofWidth } from '../../theme/sizes';
import { styleSet } from '../../theme/styleSets';
import { BodyText_12 } from '../../theme/text';
import { Icon } from '../../components/Icon';
import { KorCheckBox } from '../../components/forms/KorCheckBox';
import { SLPImages } from '../../components/listing/SLPImages';
import { KorRatingRow } from '../../components/rows/KorRatingRow';

const deliveryIcons: Record<string, number | undefined> = {
  same_day_delivery_available: sameDayIcon,
  express_day_delivery_available: expressIcon,
};

interface Props {
  kind: Facet['kind'];
  option: FacetOption;
  checked: boolean;
  onPress: (option: FacetOption, checked: boolean) => void;
}

/**
 * Whether the option looks the same. `onPress` isn't compared: it gets the current values as arguments, so an older
 * function works, too.
 */
const isSame = (before: Props, after: Props) =>
  before.kind === after.kind && before.checked === after.checked && before.option === after.option;

/** An option of a filter with its number of products. */
export const FilterOption = memo(function FilterOption({ kind, option, checked, onPress }: Props) {
  const { key, label, text = label, count } = option;
  const sourceImage = checked ? SLPImages.checkboxActive : SLPImages.checkboxInActive;
  const box = { checked, sourceImage, onPress: () => onPress(option, checked) };
  const stars = kind === 'rating' && starsOf(label);
  if (stars) {
    const rating = `${stars}${t(stars === 1 ? 'bvstar_dropdown' : 'bvstar_dropdowns')}`;
    return (
      <KorCheckBox {...box} label={rating}>
        <KorRatingRow isInButton avgRating={stars} totalRatings={localDigits(count)} />
      </KorCheckBox>
    );
  }

  const icon = kind === 'delivery' && deliveryIcons[key];
  const colour = kind === 'colour' && colourOf(option);
  return (
    <KorCheckBox
      {...box}
      label={kind === 'colour' ? capitalizeFirstLetter(text) : text}
      picture={icon && <Icon source={icon} style={styles.icon} />}
    >
      {colour && <View style={[styles.swatch, { backgroundColor: colour }]} />}
      <BodyText_12 style={styles.count}>({localDigits(count)})</BodyText_12>
    </KorCheckBox>
  );
}, isSame);

const styles = styleSet('FilterOptionStyle', {
  icon: { width: ofWidth(6), height: ofWidth(6) },
  swatch: { width: ofWidth(3.6), height: ofWidth(3.6), borderRadius: ofWidth(1.8) },
  count: { color: theme.address1 },
});
