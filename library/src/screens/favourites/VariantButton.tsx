import { View } from 'react-native';
import chevronDownIcon from '../../../assets/images/chevronDown/chevronDown.png';
import { Icon } from '../../components/Icon';
import { Picture } from '../../components/Picture';
import { variantValueOf, type Choice } from '../../domain/favourites/products';
import type { ProductVariant } from '../../domain/product/detail';
import { colourOf } from '../../domain/product/swatches';
import { t } from '../../i18n';
import { Pressable } from '../../platform/Pressable';
import { atMostLines, ofWidth } from '../../theme/sizes';
import { BodyText_13 } from '../../theme/text';
import { styles } from './styles';

/** The number of colours that are shown until one is chosen. */
const DOTS = 3;

export function Dot({ variant }: { variant: ProductVariant }) {
  const { fill, picture } = colourOf(variant);
  return (
    <View testID="brsd_korcolorsbutton_colorbox" style={[styles.dot, { backgroundColor: fill }]}>
      {picture && <Picture url={picture} width={ofWidth(4.8)} height={ofWidth(4.8)} />}
    </View>
  );
}

interface Props {
  choice: Choice;
  variants: ProductVariant[];
  chosen?: ProductVariant;
  disabled: boolean;
  onPress: () => void;
}

/** The button that opens the list of a product's colours or sizes. It shows the chosen variant. */
export function VariantButton({ choice, variants, chosen, disabled, onPress }: Props) {
  const isColour = choice === 'color';
  const value = chosen && variantValueOf(chosen, choice);
  const rest = variants.length - DOTS;
  const title = t(isColour ? 'selectcolor' : 'select_size');
  const shown = isColour ? (chosen ? [chosen] : variants.slice(0, DOTS)) : [];
  const text = value ?? (isColour ? rest > 0 && `+${rest} ${t('more')}` : title);
  return (
    <Pressable
      role="button"
      aria-label={text && text !== title ? `${title}: ${text}` : title}
      disabled={disabled}
      onPress={onPress}
      testID={isColour ? 'brsd_korcolorsbutton_component' : 'brsd_select_size'}
      style={styles.choice}
    >
      {shown.map((variant) => (
        <Dot key={variant.sku} variant={variant} />
      ))}
      {text && (
        <BodyText_13
          testID="brsd_korcolorsbutton_viewmoretext"
          numberOfLines={atMostLines(1)}
          style={styles.choiceText}
        >
          {text}
        </BodyText_13>
      )}
      {!isColour && <Icon source={chevronDownIcon} style={styles.arrow} />}
    </Pressable>
  );
}
