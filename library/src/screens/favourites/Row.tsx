import type { Ref } from 'react';
import { View } from 'react-native';
import bagIcon from '../../../assets/images/bagIcon/bagIconDark.png';
import { PrimaryButton } from '../../components/buttons/PrimaryButton';
import { KorLineItem } from '../../components/products/KorLineItem';
import { choicesOf, type Choice, type FavouriteRow } from '../../domain/favourites/products';
import type { ProductVariant } from '../../domain/product/detail';
import { t } from '../../i18n';
import { styles } from './styles';
import { VariantButton } from './VariantButton';

interface Props {
  ref?: Ref<View>;
  row: FavouriteRow;
  chosen?: ProductVariant;
  isMoving: boolean;
  onOpen: () => void;
  onOpenPromotion: (url: string) => void;
  onRemove: () => void;
  onChoose: (choice: Choice) => void;
  onMove: () => void;
}

/** A favourite, or its chosen colour or size, with the button that moves it to the bag. */
export function Row({ ref, row, chosen, isMoving, ...actions }: Props) {
  const { sku, product } = row;
  const { isAvailable, isInStock, grouped_variants } = product;
  const { title, teaserImages } = chosen ?? product;
  const shown = {
    ...product,
    ...chosen,
    title: title || product.title,
    images: teaserImages,
    configurable_values: chosen ? undefined : product.configurable_values,
    ...(!isAvailable && { final_price: undefined, promotions: [] }),
  };
  return (
    <View ref={ref} testID="brsd_korlineitem_component" style={styles.row}>
      <KorLineItem
        lineData={shown}
        itemCodeValue={chosen?.sku ?? sku}
        isOOS={!isInStock}
        onPressProduct={isAvailable ? actions.onOpen : undefined}
        onPressRemove={actions.onRemove}
        onPressPromo={actions.onOpenPromotion}
      />
      <View style={styles.actions}>
        {choicesOf(product).map((choice) => (
          <VariantButton
            key={choice}
            choice={choice}
            variants={grouped_variants}
            chosen={chosen}
            disabled={!isInStock}
            onPress={() => actions.onChoose(choice)}
          />
        ))}
        <PrimaryButton
          testID="brsd_korimagebutton_component"
          text={t(isInStock ? 'move_to_bag' : 'out_of_stock')}
          target={shown.title}
          icon={isInStock ? bagIcon : undefined}
          isPossible={isInStock}
          isBusy={isMoving}
          minHeight
          onPress={actions.onMove}
          style={styles.action}
        />
      </View>
    </View>
  );
}
