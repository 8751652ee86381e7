import { useRef, useState } from 'react';
import type { AnimationHandle } from '../../components/products/AddToCartAnimation';
import { choicesOf, type Choice, type FavouriteRow } from '../../domain/favourites/products';
import { addedCard, type ProductVariant } from '../../domain/product/detail';
import { addToBag } from '../../services/basket/add';
import { reportMovedToBag } from '../../services/favourites/reports';

interface Chosen {
  row: FavouriteRow;
  variant: ProductVariant;
}

interface Picker {
  row: FavouriteRow;
  choice: Choice;
  /** The chosen variant is moved to the bag at once. */
  isForMove: boolean;
}

/** Moves favourites to the bag. If a product has several colours or sizes, the shopper chooses one first. */
export function useMoveToBag(discard: (row: FavouriteRow) => Promise<unknown>) {
  const flyingCards = useRef<AnimationHandle>(null);
  const [picker, setPicker] = useState<Picker>();
  const [chosen, setChosen] = useState<Chosen>();
  const [moving, setMoving] = useState<readonly string[]>([]);

  async function move(row: FavouriteRow, variant: ProductVariant) {
    const { sku, product } = row;
    const adding = addToBag(variant.sku);
    if (!adding) return;
    setMoving((others) => [...others, sku]);
    const outcome = await adding;
    setMoving((others) => others.filter((other) => other !== sku));
    if (outcome !== 'added') return;
    flyingCards.current?.fly(addedCard(product, variant));
    reportMovedToBag(product, variant);
    setChosen((held) => (held?.row.sku === sku ? undefined : held));
    await discard(row);
  }

  const chosenFor = ({ sku }: FavouriteRow) => (chosen?.row.sku === sku ? chosen.variant : undefined);
  return {
    flyingCards,
    picker,
    chosenFor,
    isMoving: ({ sku }: FavouriteRow) => moving.includes(sku),
    openPicker: (row: FavouriteRow, choice: Choice) => setPicker({ row, choice, isForMove: false }),
    closePicker: () => setPicker(undefined),
    choose(variant: ProductVariant) {
      if (!picker) return;
      setPicker(undefined);
      if (picker.isForMove) void move(picker.row, variant);
      else setChosen({ row: picker.row, variant });
    },
    moveToBag(row: FavouriteRow) {
      const [choice] = choicesOf(row.product);
      const sold = choice ? chosenFor(row) : row.product;
      if (sold) void move(row, sold);
      else setPicker({ row, choice, isForMove: true });
    },
  };
}
