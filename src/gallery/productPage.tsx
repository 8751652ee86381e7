import { KorColorSwatches } from 'brisalde/screens/product/KorColorSwatches';
import { KorDeliveryType } from 'brisalde/screens/product/KorDeliveryType';
import { KorDotsPagination } from 'brisalde/screens/product/KorDotsPagination';
import { KorFreeGiftLineItem } from 'brisalde/screens/product/KorFreeGiftLineItem';
import { KorImageWithLable } from 'brisalde/screens/product/KorImageWithLable';
import { KorProductDescription } from 'brisalde/screens/product/KorProductDescription';
import { KorProductInfo } from 'brisalde/screens/product/KorProductInfo';
import { KorShareButton } from 'brisalde/screens/product/KorShareButton';
import { KorStickyLabel } from 'brisalde/screens/product/KorStickyLabel';
import { productDetail } from 'brisalde/domain/product/detail';
import { t } from 'brisalde/i18n';
import { lightTheme as theme } from 'brisalde/theme/palettes';
import { useState, type ComponentProps } from 'react';
import { View } from 'react-native';
import shopIcon from '../../library/assets/images/clickandCollect/click-and-collect.png';
import vanIcon from '../../library/assets/images/home-delivery/home-delivery.png';
import { toastCallbackOf, withFullWidth, type Shelf } from './shelf';

const COLOURS = ['#f4dcc8', '#cf9b70', '#6b3a25', '#b8237b'];

const product = () =>
  productDetail({
    sku: '1003002',
    title: t('apple_sign_in_note'),
    final_price: 79,
    original_price: 99,
    stock: 5,
    attributes: [
      { key: 'description', value: t('apple_sign_in_full_note') },
      { key: 'how_to_use', value: t('onboard_text1') },
    ],
    promotions: [{ text: t('free_gift_with_purchase') }],
    labels: [{ context: 'listing', labels: [{ text: t('new_arrivals') }] }],
    flags: {
      legal_notice: {
        enabled: 1,
        label: t('important_info'),
        summary: `<ul><li>${t('onboard_text1')}</li></ul>`,
      },
      non_refundable: { status: 1, text: t('important_info'), tooltip: t('onboard_text1') },
    },
    grouped_variants: COLOURS.map((swatch, index) => ({
      sku: `${index}`,
      final_price: 79,
      attributes: [{ key: 'color', value: `${t('colour')} ${index + 1}`, swatch }],
    })),
  })!;

function Shades() {
  const [shades] = useState(() => product().grouped_variants);
  const [chosen, choose] = useState(shades[1]);
  return <KorColorSwatches shades={shades} chosen={chosen} onChoose={choose} />;
}

function Dots(props: Partial<ComponentProps<typeof KorDotsPagination>>) {
  const [active, turnTo] = useState(1);
  return <KorDotsPagination length={4} active={active} onPress={turnTo} {...props} />;
}

const gift = (coupon: string) => ({
  free_sku_code: '1',
  free_sku_title: t('apple_sign_in_note'),
  promo_title: t('free_gift_with_purchase'),
  sku_image: '',
  coupon,
});

const Ways = (props: Partial<ComponentProps<typeof KorDeliveryType>>) => (
  <View style={{ flexDirection: 'row', gap: 8 }}>
    <KorDeliveryType onPress={() => toastCallbackOf('Pressed')()} {...props} />
    <View style={{ flex: 1 }} />
  </View>
);

export const productPage: Shelf = {
  KorColorSwatches: withFullWidth(() => ({ usual: <Shades /> })),
  KorProductInfo: withFullWidth(() => ({
    usual: (
      <KorProductInfo product={product()} variant={product()} fastDeliveryMethods={['SAMEDAY', 'EXPRESS']} />
    ),
  })),
  KorProductDescription: withFullWidth(() => ({ usual: <KorProductDescription product={product()} /> })),
  KorFreeGiftLineItem: withFullWidth(() => ({
    usual: <KorFreeGiftLineItem gift={gift('')} onPress={() => toastCallbackOf('Pressed')()} />,
    'needs a code': <KorFreeGiftLineItem gift={gift('10')} onPress={() => toastCallbackOf('Pressed')()} />,
  })),
  KorShareButton: () => ({
    usual: <KorShareButton onPress={() => toastCallbackOf('Shares')()} />,
    'own icon': <KorShareButton ShareIconSource={vanIcon} onPress={() => toastCallbackOf('Shares')()} />,
  }),
  KorDotsPagination: () => ({
    usual: <Dots />,
    'small, in other colours': (
      <Dots
        activeColor={theme.pink}
        passiveColor={theme.light_blue}
        activeDotWidth={10}
        paddingVertical={4}
      />
    ),
    'with borders': <Dots activeBorder activeBorderColor={theme.black} passiveBorderColor={theme.black} />,
    'square, wide apart': <Dots isFullWidth passiveDotWidth={2} dotSpaceLeft={4} dotSpaceRight={14} />,
  }),
  KorDeliveryType: () => ({
    usual: <Ways />,
    'own texts': (
      <Ways
        DeliveryTypeIcon={shopIcon}
        DeliveryOption={t('click_collect')}
        Description={t('click_collect_desc')}
        MoreInfo={t('find_stores')}
      />
    ),
    'not offered': <Ways disable />,
  }),
  KorImageWithLable: () => ({ usual: <KorImageWithLable label={t('sameday_delivery_available')} /> }),
  KorStickyLabel: () => ({
    'out of stock': <KorStickyLabel disable text={t('out_of_stock')} />,
    'not for sale at present': <KorStickyLabel isActive text={t('product_temp_notvaliable')} />,
  }),
};
