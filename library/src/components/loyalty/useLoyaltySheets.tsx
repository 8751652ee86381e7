import { useState } from 'react';
import { Boundary } from '../Boundary';
import { lazyComponent } from '../lazyComponent';

const KorOrviSignupModal = lazyComponent(() => import('./KorOrviSignupModal'));
const KorOrviLinkupModal = lazyComponent(() => import('./KorOrviLinkupModal'));

/**
 * The sheets for joining the loyalty programme and for linking a card. `join` and `link` open them. The page renders `sheet`
 * at its end.
 */
export function useLoyaltySheets() {
  const [open, setOpen] = useState<{ isLink: boolean; card?: string }>();
  const close = () => setOpen(undefined);
  const join = () => setOpen({ isLink: false });
  return {
    join,
    /** A card number that the shopper has typed already is filled in. */
    link: (card?: string) => setOpen({ isLink: true, card }),
    sheet: open && (
      <Boundary>
        {open.isLink ? (
          <KorOrviLinkupModal card={open.card} onClose={close} onSignupPress={join} />
        ) : (
          <KorOrviSignupModal onClose={close} />
        )}
      </Boundary>
    ),
  };
}
