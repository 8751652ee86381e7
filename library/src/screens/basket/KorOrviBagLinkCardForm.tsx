import { CardPrompt } from '../../components/loyalty/CardPrompt';
import { PaleCard } from '../../components/loyalty/LoyaltyCard';
import { t } from '../../i18n';

/** Asks a customer to link the loyalty card that is registered under their e-mail address. */
export const KorOrviBagLinkCardForm = () => (
  <PaleCard>
    <CardPrompt question="dont_have_one" refusal={t('loyalty_error_guest_checkout')} />
  </PaleCard>
);
