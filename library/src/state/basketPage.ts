import { createAction } from '@reduxjs/toolkit';
import { slice } from './store';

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
}

export const lineTakenOut = createAction<number>('BASKET_LINE_TAKEN_OUT');
export const undoOffered = createAction<Undoable | undefined>('BASKET_UNDO_OFFERED');
/** The line is gone, or stays. */
export const removalEnded = createAction<number>('BASKET_REMOVAL_ENDED');
export const quantityChosen = createAction<ChosenQuantity>('BASKET_QUANTITY_CHOSEN');
export const quantityAnswered = createAction<number>('BASKET_QUANTITY_ANSWERED');

const initial: BasketPageState = { takenOut: [], quantities: {} };

/** What the shopper changes in the basket and the shop has not answered yet. */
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
    .addCase(quantityAnswered, (page, { payload }) => void delete page.quantities[payload]),
);

export const getTakenOut = BasketPageReducer((page) => page.takenOut);
export const getUndoable = BasketPageReducer((page) => page.undoable);
export const getChosenQuantities = BasketPageReducer((page) => page.quantities);
