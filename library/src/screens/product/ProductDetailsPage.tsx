import { useDeferredValue, useRef, useState } from 'react';
import { Animated, View } from 'react-native';
import bagIcon from '../../../assets/images/bagIcon/bagIconDark.png';
import { KorPrimaryHeader } from '../../components/headers/KorPrimaryHeader';
import { Loaded } from '../../components/Loaded';
import { loyaltyPart } from '../../components/loyalty/loyaltyPart';
import { TryAgain } from '../../components/notices/TryAgain';
import { AddToCartAnimation, type AnimationHandle } from '../../components/products/AddToCartAnimation';
import { KorFavourite } from '../../components/products/KorFavourite';
import { useReviewSetting } from '../../components/reviews/useReviewSetting';
import { KorBvShowReview } from './KorBvShowReview';
import { KorColorSwatches } from './KorColorSwatches';
import { KorImageCarousel } from './KorImageCarousel';
import { KorPDPSkeleton } from './KorPDPSkeleton';
import { KorProductInfo } from './KorProductInfo';
import { KorShareButton } from './KorShareButton';
import { TabbyPromotion } from '../../components/payments/TabbyPromotion';
import { fastDeliveryMethods } from '../../domain/product/delivery';
import { addedCard, type ProductVariant } from '../../domain/product/detail';
import type { RouteParams } from '../../domain/routes';
import { t } from '../../i18n';
import { useParams } from '../../navigation';
import { observable } from '../../platform/observable';
import { invisibleStyle } from '../../platform/outOfSight';
import { shareProduct } from '../../services/product';
import { hasProductRatings } from '../../state/app';
import { getCartCount } from '../../state/basket/cart';
import { useAppSelector } from '../../state/hooks';
import { getMarketConfig } from '../../state/market';
import { ofWidth } from '../../theme/sizes';
import { Wrapper } from '../../theme/text';
import { views } from '../../views';
import { Details } from './Details';
import { Purchase } from './Purchase';
import { ReviewSheets } from './reviews/ReviewSheets';
import { useProductReviews } from './reviews/useProductReviews';
import { HEADER_OPAQUE_OFFSET, styles } from './styles';
import { useProductNavigation } from './useProductNavigation';
import { useProductPage } from './useProductPage';
import { reportAdd } from './useReports';

/** The header lies over the picture and gets a background when the page is scrolled. */
function Header({ scrolled, openBasket }: { scrolled: Animated.Value; openBasket: () => void }) {
  const opacity = scrolled.interpolate({ inputRange: [0, HEADER_OPAQUE_OFFSET], outputRange: [0, 1] });
  return (
    <View style={styles.header}>
      <Animated.View style={[styles.headerGround, { opacity }]} />
      <KorPrimaryHeader
        back
        label=""
        rightLabel={t('basket')}
        rightImage={bagIcon}
        quantity={useAppSelector(getCartCount)}
        headerRightStyle={styles.badge}
        onRightPress={openBasket}
      />
    </View>
  );
}

/** The favourite button. It lies over the picture, and moves beside the bag icon when the page is scrolled. */
function Heart({ product, scrolled }: { product: ProductVariant; scrolled: Animated.Value }) {
  const between = (start: number, end: number) =>
    scrolled.interpolate({ inputRange: [0, 20], outputRange: [start, end], extrapolate: 'clamp' });
  return (
    <Animated.View
      style={[
        styles.heart,
        { top: between(ofWidth(13), ofWidth(0.7)), end: between(ofWidth(3), ofWidth(13.33)) },
      ]}
    >
      <KorFavourite
        key={product.sku}
        product={product}
        screen="Product Detail Page"
        testID="brsd_pdp_favourite_component"
      />
    </Animated.View>
  );
}

const KorOrviPDPReward = loyaltyPart(() => import('./KorOrviPDPReward'), { height: 24 });

interface PointsProps {
  price: number;
  quantity: { useValue: () => number };
}

const PointsToEarn = ({ price, quantity }: PointsProps) => (
  <KorOrviPDPReward amount={price * quantity.useValue()} />
);

type Props = RouteParams<'ProductDetailsPage'> & { sku: string };

function Page({ sku, item, linkedFrom = 0 }: Props) {
  const { page, shade, preview, choose } = useProductPage(sku, item);
  const product = page.content;
  const moves = useProductNavigation(linkedFrom);
  const reviews = useProductReviews(product?.sku ?? sku, sku);
  const features = useAppSelector(getMarketConfig)?.features;
  const hasRatings = useReviewSetting(hasProductRatings);
  const [scrolled] = useState(() => new Animated.Value(0));
  const addedAnimation = useRef<AnimationHandle>(null);
  /** Not a state of the page, which is too large to be rendered for every press on the counter. */
  const [quantity] = useState(() => observable(1));
  const variant = shade ?? product;
  const shown = variant ?? preview;
  /** False in the first render with the product, so that the head of the page is drawn before the rest. */
  const isReady = useDeferredValue(!!variant, false);
  /** Whether the name has its final place. Shades, which load with the product, are shown above it. */
  const isPlaced = !preview?.hasVariants || !!product || page.hasFailed;

  const failure = <TryAgain onPress={page.load} />;

  const Pictures = views.KorImageCarousel ?? KorImageCarousel;
  return (
    <Wrapper>
      <View style={styles.screen}>
        <Header scrolled={scrolled} openBasket={moves.openBasket} />
        {variant && <Heart product={variant} scrolled={scrolled} />}
        <Animated.ScrollView
          keyboardShouldPersistTaps="handled"
          showsVerticalScrollIndicator={false}
          scrollEventThrottle={16}
          onScroll={Animated.event([{ nativeEvent: { contentOffset: { y: scrolled } } }], {
            useNativeDriver: false,
          })}
          contentContainerStyle={styles.page}
        >
          {shown && (
            <View style={styles.head}>
              <Pictures
                key={shown.sku}
                testID="brsd_pdp_imagecarousel_text"
                images={shown.teaserImages}
                labels={shown.labels}
                promotions={shown.promotions}
                // Passed from the start: a picture that becomes a button only when the product has loaded would load again.
                onPress={(place) => variant && moves.openPictures(variant, place)}
                onPressPromo={moves.openOffer}
              />
              {product && shade && (
                <KorColorSwatches shades={product.grouped_variants} chosen={shade} onChoose={choose} />
              )}
            </View>
          )}
          {shown && isPlaced && (
            <View style={[styles.head, styles.info]}>
              <KorProductInfo
                product={product ?? shown}
                variant={shown}
                fastDeliveryMethods={product && fastDeliveryMethods(features, product.attributes)}
                points={<PointsToEarn price={shown.final_price} quantity={quantity} />}
              >
                <TabbyPromotion price={shown.final_price} />
              </KorProductInfo>
              {hasRatings && (
                // Hidden while the product loads, since other parts can then appear above it.
                <View style={page.isLoading && invisibleStyle}>
                  <KorBvShowReview sku={(product ?? shown).sku} preview={preview} reviews={reviews} />
                </View>
              )}
              {product && (
                <KorShareButton
                  testID="brsd_pdp_korsharebutton_component"
                  onPress={() => void shareProduct({ ...product, ...variant })}
                />
              )}
            </View>
          )}
          <Loaded
            {...page}
            skeleton={<KorPDPSkeleton hasPicture={!shown} />}
            failed={shown ? <></> : failure}
          >
            {(detail) =>
              variant &&
              isReady && (
                <Details
                  product={detail}
                  variant={variant}
                  moves={moves}
                  reviews={hasRatings ? reviews : undefined}
                />
              )
            }
          </Loaded>
        </Animated.ScrollView>
      </View>
      {/* Not in the scroll view: the preview fills the screen, so the button would be out of sight below it. */}
      {shown && !product && page.hasFailed && failure}
      {product && variant && (
        <Purchase
          product={product}
          variant={variant}
          openOfferPage={moves.openOfferPage}
          onQuantity={quantity.set}
          onAdded={(qty) => {
            addedAnimation.current?.fly(addedCard(product, variant));
            reportAdd(product, qty);
          }}
        />
      )}
      <AddToCartAnimation ref={addedAnimation} bag="header" />
      {shown && <ReviewSheets product={product ?? shown} reviews={reviews} />}
    </Wrapper>
  );
}

export default function ProductDetailsPage() {
  const params = useParams<'ProductDetailsPage'>();
  return <Page {...params} sku={params.sku || params.item?.sku || ''} />;
}
