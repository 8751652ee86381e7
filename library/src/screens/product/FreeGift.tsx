import { useState } from 'react';
import { KorFreeGiftLineItem } from '../../components/products/detail/KorFreeGiftLineItem';
import { KorFreeGiftModal } from '../../components/products/detail/KorFreeGiftModal';
import type { FreeGiftPromotion } from '../../domain/product/detail';
import { shareGift } from '../../services/products';
import { useProduct } from './useProduct';

/** The gift that comes with the product. A press tells all about it. */
export function FreeGift({ gift }: { gift: FreeGiftPromotion }) {
  const [isOpen, setOpen] = useState(false);
  const load = useProduct(gift.free_sku_code);
  return (
    <>
      <KorFreeGiftLineItem gift={gift} onPress={() => setOpen(true)} />
      {isOpen && <KorFreeGiftModal gift={load} onShare={shareGift} onClose={() => setOpen(false)} />}
    </>
  );
}
