import { ScrollView } from 'react-native';
import { Sheet } from '../../components/Sheet';
import { variantValueOf, type Choice } from '../../domain/favourites/products';
import type { ProductVariant } from '../../domain/product/detail';
import { t } from '../../i18n';
import { Pressable } from '../../platform/Pressable';
import { BodyText_11, BodyText_13 } from '../../theme/text';
import { styles } from './styles';
import { Dot } from './VariantButton';

interface Props {
  variants: ProductVariant[];
  choice: Choice;
  onChoose: (variant: ProductVariant) => void;
  onClose: () => void;
}

/** The colours or sizes of a product. What is out of stock can't be chosen. */
export const KorVariantPicker = ({ variants, choice, onChoose, onClose }: Props) => (
  <Sheet title={t(choice === 'color' ? 'selectcolor' : 'select_size')} onClose={onClose}>
    <ScrollView testID="brsd_korcolorbox_flatLfst">
      {variants.map((variant) => (
        <Pressable
          key={variant.sku}
          role="button"
          disabled={!variant.isInStock}
          onPress={() => onChoose(variant)}
          style={styles.variant}
        >
          {choice === 'color' && <Dot variant={variant} />}
          <BodyText_13 testID="brsd_korcolorbox_rowcoloritems_text" style={styles.variantName}>
            {variantValueOf(variant, choice)}
          </BodyText_13>
          {!variant.isInStock && (
            <BodyText_11 testID="brsd_korcolorbox_outofstock_text" style={styles.soldOut}>
              {t('out_of_stock')}
            </BodyText_11>
          )}
        </Pressable>
      ))}
    </ScrollView>
  </Sheet>
);
