import { useState } from 'react';
import { KorFreeGiftLineItem } from './KorFreeGiftLineItem';
import { KorFreeGiftModal } from './KorFreeGiftModal';
import type { FreeGiftPromotion } from '../../domain/product/detail';
import { shareGift } from '../../services/product';
import { useProduct } from './useProduct';

/** The free gift of the product, with its details in a sheet. */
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
