import { memo } from 'react';
import { View } from 'react-native';
import type { ListedProduct, Offer } from '../../domain/listing/products';
import { checkIfPurchaseLimitReached } from '../../domain/product/cartLimits';
import { t } from '../../i18n';
import { alignStart } from '../../platform/direction';
import { Pressable } from '../../platform/Pressable';
import type { FavouriteScreen } from '../../services/favourites/reports';
import { addZeroes } from '../../services/money';
import { getCartItems, isBeingAdded } from '../../state/basket/cart';
import { useAppSelector } from '../../state/hooks';
import { getMarketConfig } from '../../state/market';
import { fontResize, lineFor } from '../../theme/fonts';
import { lightTheme as theme } from '../../theme/palettes';
import { atMostLines, ofLines, ofWidth, PAGE_WIDTH } from '../../theme/sizes';
import { styleSet } from '../../theme/styleSets';
import { BodyText_10, BodyText_11, BodyText_13 } from '../../theme/text';
import { PrimaryButton } from '../buttons/PrimaryButton';
import { Picture } from '../Picture';
import { HEART_SIZE, KorFavourite } from '../products/KorFavourite';
import { Price } from '../products/Price';
import { ProductLabels } from '../products/ProductLabels';
import { KorRatingRow } from '../rows/KorRatingRow';

export interface TileActions {
  /** The name of the page in the analytics. */
  screen: FavouriteScreen;
  openProduct: (product: ListedProduct, index: number) => void;
  openOffer: (offer: Offer) => void;
  addToBag: (product: ListedProduct) => void;
}

interface Props extends TileActions {
  product: ListedProduct;
  index: number;
  /** The list has one column. */
  isSingle: boolean;
  hasRatings: boolean;
  /** The height of the notes, the same for all tiles of a row. */
  noteRoom: number;
}

interface Note {
  text: string;
  testID: string;
  offer?: Offer;
  isExpress?: boolean;
  isLong?: boolean;
}

/** The texts below the price. In search results the delivery chip comes after the offers. */
function notesOf(
  { saving, offers, isExpress, labels, isFromIndex }: ListedProduct,
  isSingle: boolean,
): Note[] {
  const news = t('new_arrivals');
  const express: Note[] =
    isExpress && !isSingle && getMarketConfig()?.features?.ed
      ? [{ text: t('express_delivery'), testID: 'brsd_express_delivery', isExpress }]
      : [];
  const linked = offers
    .filter(({ deeplink }) => deeplink)
    .map((offer) => ({
      text: offer.text,
      testID: isSingle ? 'brsd_product_promotions' : 'brsd_promotions',
      offer,
      isLong: !isSingle,
    }));
  return [
    ...(saving
      ? [
          {
            text: `(${t('save_slp')} ${saving}%)`,
            testID: isSingle ? 'brsd_product_discount' : 'brsd_save_slp',
          },
        ]
      : []),
    ...offers
      .filter(({ deeplink }) => !deeplink)
      .map(({ text }) => ({
        text: `(${text})`,
        testID: isSingle ? 'brsd_product_discount' : 'brsd_promotions',
        isLong: !isSingle,
      })),
    ...(isFromIndex ? [...linked, ...express] : [...express, ...linked]),
    ...labels.filter(({ text }) => text === news).map(({ text }) => ({ text, testID: 'brsd_new_arrivals' })),
  ];
}

export const heightOfNotes = (product: ListedProduct, isSingle: boolean) =>
  notesOf(product, isSingle).reduce((sum, { offer, isLong, isExpress }) => {
    const text = (isLong ? 2 : 1) * LINE_ROOM;
    return sum + NOTE_GAP + Math.max(text, offer ? LINK : 0) + (isExpress ? CHIP_FRAME : 0);
  }, 0);

function ActionButton({ product, index, isSingle, openProduct, addToBag }: Props) {
  const isLimitReached = useAppSelector((root) => checkIfPurchaseLimitReached(product, getCartItems(root)));
  const isAdding = useAppSelector(isBeingAdded(product.sku));
  if (isLimitReached || !product.isAvailable) {
    const limit = isSingle ? t('purchase_limit').toUpperCase() : t('purchase_limit_caps');
    return (
      <PrimaryButton
        minHeight
        disable
        style={[styles.action, styles.closed]}
        text={isLimitReached ? limit : t('out_of_stock_caps')}
        target={product.title}
        textStyle={[styles.closedText, isLimitReached && !isSingle ? styles.twoLines : styles.caption]}
        testID={`brsd_addtobag_disable_${index}`}
      />
    );
  }
  if (product.hasVariants || Number(product.stock) === 0) {
    return (
      <PrimaryButton
        minHeight
        style={styles.action}
        text={t('view_colors')}
        target={product.title}
        textStyle={styles.caption}
        onPress={() => openProduct(product, index)}
        testID={`brsd_view_colors_${index}`}
      />
    );
  }
  return (
    <PrimaryButton
      minHeight
      isActive
      style={styles.action}
      isBusy={isAdding}
      text={t('add')}
      target={product.title}
      textStyle={styles.caption}
      onPress={() => addToBag(product)}
      testID={`brsd_addtobag_${index}`}
    />
  );
}

/** The tile of a product in a list with one or two columns. */
export const KorProductItem = memo(function KorProductItem(props: Props) {
  const { product, index, isSingle, hasRatings, noteRoom, screen, openProduct, openOffer } = props;
  const { title, image, labels, isNew, rating, reviews } = product;
  const aligned = isSingle && styles.atStart;
  return (
    <View testID={`brsd_productitem_view_${index}`} style={styles.tile}>
      <Pressable role="link" onPress={() => openProduct(product, index)} style={styles.product}>
        <Picture
          fit="contain"
          url={image}
          {...(isSingle ? SINGLE_PICTURE : PICTURE)}
          testID={`brsd_product_image${index}`}
        >
          <ProductLabels labels={labels} />
        </Picture>
        {hasRatings && (
          <View style={styles.rating}>
            {reviews > 0 && <KorRatingRow isSmall isInButton avgRating={rating} totalRatings={reviews} />}
          </View>
        )}
        {isSingle && isNew && (
          <BodyText_11 style={[styles.note, aligned]}>{t('new_arrivals_ex')}</BodyText_11>
        )}
        <BodyText_13
          numberOfLines={isSingle ? undefined : atMostLines(3)}
          style={[styles.title, aligned]}
          testID={`brsd_product_title${index}`}
        >
          {title}
        </BodyText_13>
        <Price
          amount={product.final_price}
          former={product.original_price}
          format={addZeroes}
          style={[styles.price, aligned]}
          testID={isSingle ? `brsd_product_price_${index}` : `brsd_price_${index}`}
        />
      </Pressable>
      <KorFavourite
        product={product}
        screen={screen}
        style={[styles.heart, { top: (isSingle ? SINGLE_PICTURE : PICTURE).height - HEART_SIZE }]}
        testID={`brsd_korfavourite_icon_view${index}`}
      />
      <View style={{ minHeight: noteRoom }}>
        {notesOf(product, isSingle).map(({ text, testID, offer, isExpress, isLong }, position) => {
          const id = `${testID}_${index}`;
          const note = (
            <BodyText_10
              key={position}
              numberOfLines={atMostLines(isLong ? 2 : 1)}
              testID={offer ? undefined : id}
              style={[styles.note, aligned, !!offer && styles.link, isExpress && styles.express]}
            >
              {text}
            </BodyText_10>
          );
          if (!offer) return note;
          return (
            <Pressable key={position} role="link" testID={id} onPress={() => openOffer(offer)}>
              {note}
            </Pressable>
          );
        })}
      </View>
      <ActionButton {...props} />
    </View>
  );
});

export const GAP = ofWidth(2.4);
const HALF = (PAGE_WIDTH - GAP) / 2;
const PICTURE = { width: HALF, height: HALF };
const SINGLE_PICTURE = { width: PAGE_WIDTH, height: PAGE_WIDTH };
const LINE = lineFor(10, fontResize(14));
const LINE_ROOM = ofLines(1, LINE);
const CAPTION_LINE = lineFor(12, LINE);
const NOTE_GAP = 4;
/** The minimum height of a link. The button is right below it, so a smaller link would be hard to press. */
const LINK = 24;
/** Padding and border of the delivery chip, above and below its text. */
const CHIP_FRAME = 8;

const styles = styleSet('KorProductItemStyle', {
  tile: { flex: 1, paddingBottom: 12, backgroundColor: theme.white },
  product: { flexGrow: 1 },
  heart: { position: 'absolute', end: 0 },
  rating: { alignItems: 'center', justifyContent: 'center', height: fontResize(16), marginTop: 8 },
  title: {
    flexGrow: 1,
    marginTop: 8,
    marginBottom: 6,
    paddingHorizontal: 8,
    lineHeight: lineFor(13, fontResize(18)),
    textAlign: 'center',
    color: theme.black,
  },
  price: { paddingHorizontal: 4, textAlign: 'center' },
  note: {
    marginTop: NOTE_GAP,
    paddingHorizontal: 6,
    lineHeight: LINE,
    textAlign: 'center',
    color: theme.priceValue,
  },
  atStart: { paddingHorizontal: 8, textAlign: alignStart },
  link: { minHeight: LINK },
  express: {
    alignSelf: 'center',
    paddingVertical: CHIP_FRAME / 2 - 1,
    borderWidth: 1,
    borderRadius: 3,
    borderColor: theme.primary,
    color: theme.primary,
  },
  caption: { lineHeight: CAPTION_LINE },
  // The button keeps the height of a single line, so that the tiles of a row align.
  twoLines: { lineHeight: CAPTION_LINE, marginVertical: -ofLines(1, CAPTION_LINE) / 2 },
  action: { marginTop: 10, marginHorizontal: ofWidth(2.5) },
  closed: { borderColor: '#f2f2f2', backgroundColor: '#f2f2f2' },
  closedText: { color: theme.unavailable },
});
