import { AddToCartView } from 'brisalde/components/products/AddToCartView';
import { FilterOption } from 'brisalde/components/products/FilterOption';
import { KorRatingRow } from 'brisalde/components/products/KorRatingRow';
import { Price } from 'brisalde/components/products/Price';
import { t } from 'brisalde/i18n';
import { useState, type ComponentProps } from 'react';
import { View } from 'react-native';
import { wide, type Shelf } from './shelf';

function Option(props: Pick<ComponentProps<typeof FilterOption>, 'kind' | 'option'>) {
  const [checked, check] = useState(false);
  return <FilterOption {...props} checked={checked} onPress={() => check(!checked)} />;
}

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
  FilterOption: wide(() => ({
    rating: <Option kind="rating" option={{ key: 'rating_4', label: 'rating_4', count: 12 }} />,
    'way of delivery': (
      <Option
        kind="delivery"
        option={{ key: 'same_day_delivery_available', label: t('same_day_delivery'), count: 31 }}
      />
    ),
    colour: <Option kind="colour" option={{ key: 'Fuchsia', label: '#ff00ff', count: 3 }} />,
  })),
  KorRatingRow: () => ({
    usual: <KorRatingRow avgRating={4.3} totalRatings={27} />,
    'not rated': <KorRatingRow />,
  }),
};
