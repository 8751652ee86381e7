import { useState } from 'react';
import { Keyboard } from 'react-native';
import { messageOf } from '../../api/call';
import { staffCard } from '../../api/environments';
import { codeFieldOf, staffCardStateOf, type Draft } from '../../domain/basket/codes';
import { toWesternDigits } from '../../domain/validation';
import { t } from '../../i18n';
import { useFocusEffect } from '../../navigation';
import { announce } from '../../platform/accessibility';
import { showAlert } from '../../platform/dialogs';
import { orElse } from '../../platform/failures';
import { personalisation } from '../../platform/sdk/personalisation';
import { AnalyticsTracker } from '../../services/analytics/tracker';
import { applyCode, isCodeRefused, removeCode } from '../../services/basket/codes';
import { reloadCart } from '../../services/basket/load';
import { codeForReports } from '../../services/basket/staffCard';
import { showFailure } from '../../services/showFailure';
import { getCartItems, getVoucherCode } from '../../state/basket/cart';
import { useAppSelector } from '../../state/hooks';
import { getOwner, isGuestUser } from '../../state/login';

const tellPersonalisation = (code: string) =>
  personalisation.trackEvent('Promo Code Entered', {
    dyType: 'enter-promo-code-v1',
    code: codeForReports(code),
  });

const reportOutcome = (outcome: 'Pass' | 'Fail', code: string) =>
  AnalyticsTracker.trackCouponAdded(outcome, codeForReports(code), 'Basket');

export type Code = ReturnType<typeof useDiscountCode>;

/** The field for discount codes. `onJudged` is called when the shop has accepted or refused a code. */
export function useDiscountCode(onJudged: () => void) {
  const codeInUse = useAppSelector(getVoucherCode);
  const lines = useAppSelector(getCartItems);
  const isGuest = useAppSelector(isGuestUser);
  const [draft, setDraft] = useState<Draft>();
  const [changes, setChanges] = useState(0);
  const [refusedCard, setRefusedCard] = useState<string>();
  const owner = useAppSelector(getOwner);
  const [judged, setJudged] = useState({ lines, owner });
  if (judged.lines !== lines || judged.owner !== owner) {
    setJudged({ lines, owner });
    setRefusedCard(undefined);
    // A refused code may be valid for the new lines, so it stays without its error. Another shopper must not see the
    // code: it may be the number of a staff card.
    if (judged.owner !== owner) setDraft(undefined);
    else if (draft?.refusal) setDraft({ text: draft.text });
  }

  // Removes a refused code and its error when the shopper returns to the page.
  useFocusEffect(() => {
    if (!draft?.refusal && !refusedCard) return;
    setDraft(undefined);
    setRefusedCard(undefined);
  });

  /** Replaces the draft that was sent, unless the shopper has typed another code since. */
  const replaceDraft = (sent: string, next?: Draft) =>
    setDraft((draft) => (draft?.text === sent ? next : draft));

  function refuse(text: string, message?: string) {
    replaceDraft(text, { text, refusal: { message } });
    setRefusedCard(undefined);
    reportOutcome('Fail', text);
    onJudged();
  }

  /** Reloads the cart after a change of the code. The page is busy until all changes have ended. */
  async function reloadAfter(change: Promise<void>) {
    setChanges((changes) => changes + 1);
    try {
      await change;
      await reloadCart();
    } finally {
      setChanges((changes) => changes - 1);
    }
  }

  /** Whether the shopper has signed in or out since the request was sent. If so, the response is ignored. */
  const hasOwnerChanged = () => getOwner() !== owner;

  /** Shows why a request has failed. An expired bag is empty by then, and the shopper has already been told. */
  function showCodeFailure(failure: unknown) {
    if (getCartItems().length) showFailure(failure, () => showAlert(t('something_went_wrong')));
  }

  async function apply(text: string) {
    const code = toWesternDigits(text).trim();
    setDraft({ text: code });
    if (!code) return refuse('');
    Keyboard.dismiss();
    tellPersonalisation(code);
    const applied = applyCode(code);
    reloadAfter(applied).catch(orElse(undefined));
    try {
      await applied;
      if (hasOwnerChanged()) return;
      reportOutcome('Pass', code);
      tellPersonalisation(code);
      setRefusedCard(undefined);
      replaceDraft(code);
      announce(t('coupon_code_successfully_applied'));
      onJudged();
    } catch (failure) {
      if (hasOwnerChanged()) return;
      if (!isCodeRefused(failure)) return showCodeFailure(failure);
      const isStaffCard = !isGuest && staffCardStateOf(code, staffCard.prefix) === 'whole';
      if (isStaffCard) setRefusedCard(messageOf(failure) ?? t('something_went_wrong'));
      else refuse(code, messageOf(failure));
    }
  }

  /** Removes the code in use from the cart. */
  const removeCodeInUse = () =>
    void reloadAfter(removeCode()).catch((failure) => {
      if (hasOwnerChanged()) return;
      setDraft((draft) => (draft?.text ? draft : undefined));
      showCodeFailure(failure);
    });

  const field = codeFieldOf(draft, codeInUse);
  return {
    field,
    isBusy: changes > 0,
    refusedCard,
    type(text: string) {
      // Typing over the code in use removes it.
      if (codeInUse && !draft) removeCodeInUse();
      setRefusedCard(undefined);
      setDraft({ text });
    },
    /** Uses the code in the field, or one that the shop offers. */
    apply: (code = field.text) => void apply(code),
    remove() {
      setDraft(undefined);
      setRefusedCard(undefined);
      if (field.verdict === 'accepted') removeCodeInUse();
    },
  };
}
