import { KorFavourite } from 'brisalde/components/products/KorFavourite';
import { AddToCartView } from 'brisalde/components/products/AddToCartView';
import { FilterOption } from 'brisalde/screens/listing/FilterOption';
import { FilterSortTag } from 'brisalde/components/listing/FilterSortTag';
import { heightOfNotes, KorProductItem } from 'brisalde/components/listing/KorProductItem';
import { KorRatingRow } from 'brisalde/components/rows/KorRatingRow';
import { KorToggleComponent } from 'brisalde/components/listing/KorToggleComponent';
import { Price } from 'brisalde/components/products/Price';
import type { Choice } from 'brisalde/domain/favourites/products';
import type { ListedProduct } from 'brisalde/domain/listing/products';
import { productDetail, type ProductVariant } from 'brisalde/domain/product/detail';
import { t } from 'brisalde/i18n';
import { KorVariantPicker } from 'brisalde/screens/favourites/KorVariantPicker';
import { VariantButton } from 'brisalde/screens/favourites/VariantButton';
import { PAGE_WIDTH } from 'brisalde/theme/sizes';
import { useState, type ComponentProps } from 'react';
import { View } from 'react-native';
import { toastCallbackOf, withFullWidth, type Shelf } from './shelf';

function Option(props: Pick<ComponentProps<typeof FilterOption>, 'kind' | 'option'>) {
  const [checked, check] = useState(false);
  return <FilterOption {...props} checked={checked} onPress={() => check(!checked)} />;
}

/** A product of the sandbox: pressing a heart requests its details. */
const PRODUCT = '1003002';

const card = { title: 'مصل مرطب للوجه', image: '', final_price: 49.5, offers: [] };

function Tile(changes: Partial<ListedProduct>) {
  const product: ListedProduct = {
    sku: PRODUCT,
    title: t('onboard_text1'),
    final_price: 69,
    original_price: 69,
    saving: 0,
    image: '',
    labels: [],
    offers: [],
    isNew: false,
    isAvailable: true,
    hasVariants: false,
    isExpress: false,
    rating: 4.6,
    reviews: 27,
    ...changes,
  };
  return (
    <View style={{ width: PAGE_WIDTH / 2 }}>
      <KorProductItem
        product={product}
        index={0}
        isSingle={false}
        hasRatings
        screen="Product List"
        noteRoom={heightOfNotes(product, false)}
        openProduct={() => toastCallbackOf('Opens')(product.sku)}
        openOffer={toastCallbackOf('Opens')}
        addToBag={() => toastCallbackOf('Adds')(product.sku)}
      />
    </View>
  );
}

const variantsOf = (choice: Choice) =>
  ['#a83246', '#d9798d', '#f3c9b8', '#6b3a2e', '#efd9c6'].map((swatch, index) =>
    productDetail({
      sku: `${index}`,
      title: t('item_bag_spc'),
      final_price: 69,
      stock: 4 - index,
      attributes: [
        { key: choice, value: `${t(choice === 'color' ? 'colour' : 'size')} ${index + 1}`, swatch },
      ],
    })!,
  );

function Variants({ choice }: { choice: Choice }) {
  const [isOpen, setOpen] = useState(false);
  const [chosen, choose] = useState<ProductVariant>();
  const [variants] = useState(() => variantsOf(choice));
  return (
    <>
      <VariantButton {...{ choice, variants, chosen }} disabled={false} onPress={() => setOpen(true)} />
      {isOpen && (
        <KorVariantPicker
          variants={variants}
          choice={choice}
          onChoose={(variant) => {
            choose(variant);
            setOpen(false);
          }}
          onClose={() => setOpen(false)}
        />
      )}
    </>
  );
}

function Views() {
  const [isList, show] = useState(false);
  return <KorToggleComponent label={766} isList={isList} onPress={(view) => show(view === 'list')} />;
}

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
  FilterOption: withFullWidth(() => ({
    rating: <Option kind="rating" option={{ key: 'rating_4', label: 'rating_4', count: 12 }} />,
    'way of delivery': (
      <Option
        kind="delivery"
        option={{ key: 'same_day_delivery_available', label: t('same_day_delivery'), count: 31 }}
      />
    ),
    colour: <Option kind="colour" option={{ key: 'Fuchsia', label: '#ff00ff', count: 3 }} />,
  })),
  KorProductItem: () => ({
    'all there is': (
      <Tile
        final_price={11249.5}
        original_price={14999}
        saving={25}
        labels={[
          { text: t('new_arrivals'), image: '' },
          { text: t('my_favourite'), image: '' },
        ]}
        offers={[{ id: '1', text: t('yes_email_me_offers'), deeplink: '/offer' }]}
      />
    ),
    'with shades': <Tile hasVariants />,
    'sold out': <Tile isAvailable={false} />,
  }),
  KorVariantPicker: () => ({
    colours: <Variants choice="color" />,
    sizes: <Variants choice="size" />,
  }),
  KorFavourite: () => ({
    usual: <KorFavourite product={{ sku: PRODUCT, title: t('item_bag_spc') }} screen="Product List" />,
  }),
  KorRatingRow: () => ({
    usual: <KorRatingRow avgRating={4.3} totalRatings={27} />,
    'on a tile': <KorRatingRow isSmall avgRating={3.6} totalRatings={27} />,
    'not rated': <KorRatingRow />,
  }),
  KorToggleComponent: () => ({ usual: <Views /> }),
  FilterSortTag: () => ({
    usual: <FilterSortTag label={t('my_favourite')} onPressCloseTag={() => toastCallbackOf('Away')()} />,
  }),
};
