import { createAction, isAnyOf } from '@reduxjs/toolkit';
import type { ProductCarousel } from '../../domain/content/blocks';
import type { ProductDelivery } from '../../domain/product/delivery';
import { cartLoadEnded, lineDeleted, setVoucherCode } from './cart';
import { putInto } from '../putInto';
import { addSlice } from '../store';

/** A removed line that can be restored. */
interface Undoable {
  item_id: number;
  /** The line was moved to the favourites, not only removed. */
  isMoved: boolean;
}

interface ChosenQuantity {
  item_id: number;
  qty: number;
}

interface BasketPageState {
  /** The `item_id`s of removed lines, until the shop has deleted them. */
  takenOut: number[];
  undoable?: Undoable;
  /** Chosen quantities that the shop has not confirmed yet, by `item_id`. */
  quantities: Partial<Record<number, number>>;
  /** Whether the totals are older than the last change, or could not be reloaded. */
  areTotalsOutdated: boolean;
  /** The delivery methods of each product for the chosen area; undefined until they are known. */
  delivery?: ProductDelivery[];
  recommendations?: Recommendations;
}

export interface Recommendations {
  carousel: ProductCarousel;
  /** From the personalisation service, which gets reports about clicks. */
  isPersonal: boolean;
}

export const lineTakenOut = createAction<number>('BASKET_LINE_TAKEN_OUT');
export const undoOffered = createAction<Undoable | undefined>('BASKET_UNDO_OFFERED');
/** The line was deleted, or is shown again. */
export const removalEnded = createAction<number>('BASKET_REMOVAL_ENDED');
export const quantityChosen = createAction<ChosenQuantity>('BASKET_QUANTITY_CHOSEN');
export const quantityChangeEnded = createAction<number>('BASKET_QUANTITY_ANSWERED');

/** Loads the delivery methods of all products in the cart for the chosen area. */
export const fetchBasketDelivery = createAction('GET_BASKET_DELIVERY');
export const basketDeliveryLoaded = createAction<ProductDelivery[]>('BASKET_DELIVERY_LOADED');
/** Loads the recommendations below the basket. */
export const GetBagProductCarouselData = createAction('BAGPRODUCTCAROUSEL');
export const BagProductCarouselSuccess = createAction<Recommendations>('BAGPRODUCTCAROUSEL_SUCCESS');

const initial: BasketPageState = { takenOut: [], quantities: {}, areTotalsOutdated: false };
const put = putInto<BasketPageState>();

/** The state of the basket's page. Not stored on the device. */
export const BasketPageReducer = addSlice('BasketPageReducer', initial, (cases) =>
  cases
    .addCase(lineTakenOut, (page, { payload }) => void page.takenOut.push(payload))
    .addCase(undoOffered, (page, { payload }) => {
      page.undoable = payload;
    })
    .addCase(removalEnded, (page, { payload }) => {
      page.takenOut = page.takenOut.filter((item_id) => item_id !== payload);
    })
    .addCase(quantityChosen, (page, { payload: { item_id, qty } }) => {
      page.quantities[item_id] = qty;
    })
    .addCase(quantityChangeEnded, (page, { payload }) => void delete page.quantities[payload])
    .addCase(basketDeliveryLoaded, put('delivery'))
    .addCase(BagProductCarouselSuccess, put('recommendations'))
    .addCase(cartLoadEnded, (page, { payload: isLoaded }) => {
      page.areTotalsOutdated = !isLoaded || Object.keys(page.quantities).length > 0;
    })
    .addMatcher(isAnyOf(quantityChosen, lineDeleted, setVoucherCode), (page) => {
      page.areTotalsOutdated = true;
    }),
);

export const getTakenOut = BasketPageReducer((page) => page.takenOut);
export const getUndoable = BasketPageReducer((page) => page.undoable);
export const getChosenQuantities = BasketPageReducer((page) => page.quantities);
export const getDelivery = BasketPageReducer((page) => page.delivery);
export const getRecommendations = BasketPageReducer((page) => page.recommendations);
/**
 * Whether the totals are out of date: because the cart has changed, or because they still include removed lines that can be
 * restored.
 */
export const areTotalsOutdated = BasketPageReducer(
  (page) => page.areTotalsOutdated || page.takenOut.length > 0,
);
