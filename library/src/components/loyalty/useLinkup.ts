import { useState } from 'react';
import { codeFault } from '../../domain/loyalty/fields';
import { t } from '../../i18n';
import { sendLinkCode } from '../../services/loyalty/codes';
import { linkCard } from '../../services/loyalty/membership';
import { useForm } from '../forms/useForm';
import { useWhileMounted } from '../useWhileMounted';
import { useCardSearch, type IdentifierChoice, type IdentifierType } from './useCardSearch';
import { useOneTimeCode } from './useOneTimeCode';

const CHOICES: IdentifierChoice[] = [
  {
    type: 'phone',
    label: 'mobile_radio',
    wrong: 'please_enter_your_valid_mobile_number',
    unknown: 'we_could_not_find_orvi_ac_err',
  },
  {
    type: 'email',
    label: 'email_radio',
    title: 'email_address',
    wrong: 'please_enter_a_valid_email',
    unknown: 'we_could_not_find_orvi_email_err',
  },
  {
    type: 'card',
    label: 'orvi_number_radio',
    wrong: 'incorrect_orvi',
    unknown: 'we_could_not_find_orvi_card_err',
  },
];

/** Links an existing loyalty card to the customer's account. They need the one-time code that the card's member receives. */
export function useLinkup(onLinked: () => void, typedCard?: string) {
  /** The number of the card whose member receives the code. */
  const [card, setCard] = useState('');
  const code = useOneTimeCode();
  const whileMounted = useWhileMounted();
  const search = useCardSearch({
    choices: CHOICES,
    card: typedCard,
    onFound({ tkr_identifier_number: found }) {
      setCard(found);
      code.send(() => sendLinkCode(found));
    },
  });
  const codeForm = useForm({
    keepsFailure: true,
    isSentByButton: true,
    start: { otp: '' },
    check: ({ otp }) => ({ otp: codeFault(otp) && 'orvi_enter_otp' }),
    async send({ otp }) {
      if (!(await whileMounted(linkCard(card, otp)))) return { otp: t('incorrect_otp') };
      onLinked();
    },
  });
  return {
    code,
    codeForm,
    resend() {
      codeForm.clear();
      code.resend();
    },
    search: {
      ...search,
      choose(type: IdentifierType) {
        code.reset();
        codeForm.clear();
        search.choose(type);
      },
    },
  };
}
