import { AddToCartView } from 'brisalde/components/products/AddToCartView';
import { KorRatingRow } from 'brisalde/components/products/KorRatingRow';
import { Price } from 'brisalde/components/products/Price';
import { View } from 'react-native';
import type { Shelf } from './shelf';

const card = { title: 'مصل مرطب للوجه', image: '', final_price: 49.5, offers: [] };

export const products: Shelf = {
  AddToCartView: () => ({
    usual: <AddToCartView {...card} original_price={49.5} />,
    'with a saving': <AddToCartView {...card} original_price={69} saving={28} />,
  }),
  Price: () => ({
    usual: <Price amount={69} />,
    reduced: <Price amount={49.5} former="69.00" />,
    'on a product page': <Price amount={49.5} former={69} size={20} style={{ textAlign: 'center' }} />,
    'in little room': (
      <View style={{ width: 140 }}>
        <Price amount={11249.5} former={14999} />
      </View>
    ),
  }),
  KorRatingRow: () => ({
    usual: <KorRatingRow avgRating={4.3} totalRatings={27} />,
    'not rated': <KorRatingRow />,
  }),
};
