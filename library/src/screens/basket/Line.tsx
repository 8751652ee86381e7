import { View } from 'react-native';
import { KorDropDown } from '../../components/forms/KorDropDown';
import { Picture } from '../../components/Picture';
import { Price } from '../../components/products/Price';
import type { CartLineItem } from '../../domain/basket/cart';
import { quantitiesOf } from '../../domain/basket/lines';
import { t } from '../../i18n';
import { Pressable } from '../../platform/Pressable';
import { changeQuantity, removeLine } from '../../services/basketChanges';
import { ofWidth } from '../../theme/sizes';
import { BodyText_13 } from '../../theme/text';
import { styles } from './styles';

export function Line({ line, onPress }: { line: CartLineItem; onPress: () => void }) {
  const { title = line.sku, images, final_price, original_price } = line.itemData;
  return (
    <View style={styles.line}>
      <Pressable role="link" aria-label={`${title}`} onPress={onPress}>
        <Picture url={images?.[0]?.url} width={ofWidth(25)} height={ofWidth(25)} fit="contain" />
      </Pressable>
      <View style={styles.details}>
        <BodyText_13>{title}</BodyText_13>
        <Price amount={line.price && final_price} former={original_price} />
        <KorDropDown
          title={`${title}`}
          placeholder={`${line.qty}`}
          data={quantitiesOf(line).map((value) => ({ value, label: `${value}` }))}
          onItemSelected={(qty) => changeQuantity(line, qty)}
          disabled={!line.price}
        />
      </View>
      {line.price > 0 && (
        <Pressable role="button" aria-label={`${t('remove')} ${title}`} onPress={() => removeLine(line)}>
          <BodyText_13>✕</BodyText_13>
        </Pressable>
      )}
    </View>
  );
}
