import { StyleSheet, View } from 'react-native';
import type { ListedProduct } from '../../domain/listing/products';
import { t } from '../../i18n';
import { addZeroes } from '../../services/money';
import { lightTheme as theme } from '../../theme/palettes';
import { ofHeight, ofWidth } from '../../theme/sizes';
import { BodyText_11, BodyText_12 } from '../../theme/text';
import { Picture } from '../Picture';
import { Price } from './Price';

export type AddedProduct = Pick<
  ListedProduct,
  'title' | 'image' | 'final_price' | 'original_price' | 'offers'
> &
  Partial<Pick<ListedProduct, 'saving'>>;

/** The card that flies into the bag. */
export function AddToCartView({ title, image, final_price, original_price, saving, offers }: AddedProduct) {
  const notes = saving
    ? [{ text: `${t('save_slp')} ${saving}%`, testID: 'brsd_addtocart_newSave_text' }]
    : offers
        .filter(({ deeplink }) => !deeplink)
        .map(({ text }) => ({ text, testID: 'brsd_addtocart_lozengestext' }));
  return (
    <View testID="brsd_addcartview_component" style={styles.card}>
      <Picture fit="contain" url={image} width={ofWidth(40)} height={ofHeight(20)} />
      <BodyText_12 numberOfLines={3} style={styles.text}>
        {title}
      </BodyText_12>
      <Price
        amount={final_price}
        former={original_price}
        format={addZeroes}
        size={11}
        style={styles.text}
        testID="brsd_addtocart_ProductPrice_text"
      />
      {notes.map(({ text, testID }, index) => (
        <BodyText_11 key={index} numberOfLines={2} testID={testID} style={[styles.text, styles.note]}>
          ({text})
        </BodyText_11>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    alignItems: 'center',
    gap: 6,
    width: ofWidth(46),
    padding: ofWidth(3),
    borderRadius: 8,
    backgroundColor: theme.white,
    boxShadow: '0 4px 20px rgba(0, 0, 0, 0.2)',
  },
  text: { textAlign: 'center' },
  note: { color: theme.priceValue },
});
