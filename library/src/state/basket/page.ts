import { createAction, isAnyOf } from '@reduxjs/toolkit';
import type { ProductCarousel } from '../../domain/content/blocks';
import type { ProductDelivery } from '../../domain/product/delivery';
import { cartLoaded, lineDeleted, setVoucherCode } from './cart';
import { putInto } from '../putInto';
import { slice } from '../store';

/** A line that the shopper can still have back. */
export interface Undoable {
  item_id: number;
  /** It goes to the favourites. */
  isMoved: boolean;
}

interface ChosenQuantity {
  item_id: number;
  qty: number;
}

interface BasketPageState {
  /** The lines that the shopper has taken out, until the shop has done the same. */
  takenOut: number[];
  undoable?: Undoable;
  /** How many units the shopper wants of a line, by its `item_id`, until the shop has answered. */
  quantities: Partial<Record<number, number>>;
  /** Something has changed since the shop told the sums. */
  areSumsOld: boolean;
  /** How the basket can be delivered to the chosen area. */
  delivery: ProductDelivery[];
  recommendations?: Recommendations;
}

export interface Recommendations {
  carousel: ProductCarousel;
  /** From the personalisation service, which wants to hear what becomes of them. */
  isPersonal: boolean;
}

export const lineTakenOut = createAction<number>('BASKET_LINE_TAKEN_OUT');
export const undoOffered = createAction<Undoable | undefined>('BASKET_UNDO_OFFERED');
/** The line is gone, or stays. */
export const removalEnded = createAction<number>('BASKET_REMOVAL_ENDED');
export const quantityChosen = createAction<ChosenQuantity>('BASKET_QUANTITY_CHOSEN');
export const quantityAnswered = createAction<number>('BASKET_QUANTITY_ANSWERED');

/** Asks how all that lies in the basket can be delivered to the chosen area. */
export const getBasketDelivery = createAction('GET_BASKET_DELIVERY');
export const basketDeliveryLoaded = createAction<ProductDelivery[]>('BASKET_DELIVERY_LOADED');
/** Asks what goes with the basket. */
export const GetBagProductCarouselData = createAction('BAGPRODUCTCAROUSEL');
export const BagProductCarouselSuccess = createAction<Recommendations>('BAGPRODUCTCAROUSEL_SUCCESS');

const initial: BasketPageState = { takenOut: [], quantities: {}, areSumsOld: false, delivery: [] };
const put = putInto<BasketPageState>();

/** What the basket's page knows beside the cart itself, for as long as the app runs. */
export const BasketPageReducer = slice('BasketPageReducer', initial, (cases) =>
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
    .addCase(quantityAnswered, (page, { payload }) => void delete page.quantities[payload])
    .addCase(basketDeliveryLoaded, put('delivery'))
    .addCase(BagProductCarouselSuccess, put('recommendations'))
    .addCase(cartLoaded, (page, { payload: isLoaded }) => {
      page.areSumsOld = !isLoaded || Object.keys(page.quantities).length > 0;
    })
    .addMatcher(isAnyOf(quantityChosen, lineDeleted, setVoucherCode), (page) => {
      page.areSumsOld = true;
    }),
);

export const getTakenOut = BasketPageReducer((page) => page.takenOut);
export const getUndoable = BasketPageReducer((page) => page.undoable);
export const getChosenQuantities = BasketPageReducer((page) => page.quantities);
export const getDelivery = BasketPageReducer((page) => page.delivery);
export const getRecommendations = BasketPageReducer((page) => page.recommendations);
/** What can still be had back is in the shop's sums, but no longer on the page. */
export const areSumsOld = BasketPageReducer((page) => page.areSumsOld || page.takenOut.length > 0);
