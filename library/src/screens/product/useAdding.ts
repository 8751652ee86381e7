import { useState } from 'react';
import type { ProductVariant } from '../../domain/product/detail';
import { heldOf, purchaseOf } from '../../domain/product/purchase';
import { addToBag } from '../../services/basket/add';
import { getCartItems, isCartLoading } from '../../state/basket/cart';
import { useAppSelector } from '../../state/hooks';

/** The selected quantity, and adding it to the basket. */
export function useAdding(product: ProductVariant, onAdded: (qty: number) => void) {
  const lines = useAppSelector(getCartItems);
  const isReloading = useAppSelector(isCartLoading);
  const [qty, setQty] = useState(1);
  const [step, setStep] = useState<'posts' | 'reloads'>();
  /**
   * The product that the back end has refused because of its purchase limit. The limit can count all shades together, so
   * the refusal applies only until the basket lines change.
   */
  const [refused, setRefused] = useState<{ sku: string; lines: typeof lines }>();

  const { state, most, remaining } = purchaseOf(product, heldOf(product.sku, lines));
  const isRefused = refused?.sku === product.sku && refused.lines === lines;
  const canAdd = state === 'open' && !isRefused;
  const maxSelectable = canAdd ? most : 1;
  if (qty > maxSelectable) setQty(maxSelectable);
  if (step === 'reloads' && !isReloading) setStep(undefined);

  async function add() {
    const adding = addToBag(product.sku, qty);
    if (!adding) return;
    setStep('posts');
    const outcome = await adding;
    setStep(outcome === 'added' ? 'reloads' : undefined);
    if (outcome === 'added') onAdded(qty);
    if (outcome === 'limitReached') setRefused({ sku: product.sku, lines });
  }

  return {
    state,
    canAdd,
    /** All allowed units are in the basket or selected. A single unit is selected by default and doesn't count. */
    isLimitReached: state === 'limitReached' || isRefused || (canAdd && qty > 1 && qty === remaining),
    qty,
    most: maxSelectable,
    setQty,
    add: () => void add(),
    isAdding: step !== undefined,
  };
}
