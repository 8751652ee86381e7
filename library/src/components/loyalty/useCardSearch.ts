import { useState } from 'react';
import { isCardNumber } from '../../domain/loyalty/fields';
import type { FoundMember } from '../../domain/loyalty/member';
import type { PhoneCountry } from '../../domain/loyalty/phoneCountries';
import { isMobileNumber } from '../../domain/mobileNumbers';
import { digitsOf, isEmail } from '../../domain/validation';
import { t, type TextKey } from '../../i18n';
import { findCard, type CardClue } from '../../services/loyalty/search';
import { useForm } from '../forms/useForm';
import { useWhileMounted } from '../useWhileMounted';
import { usePhoneCountry } from './usePhoneCountry';

interface Identifier {
  isValid: (value: string, country: PhoneCountry) => boolean;
  clueOf: (value: string, country: PhoneCountry) => CardClue;
}

const IDENTIFIERS = {
  phone: { isValid: isMobileNumber, clueOf: (value, { countryCode }) => ({ phone: countryCode + value }) },
  email: { isValid: isEmail, clueOf: (email) => ({ email }) },
  card: { isValid: isCardNumber, clueOf: (value) => ({ card: digitsOf(value) }) },
} satisfies Record<string, Identifier>;
export type IdentifierType = keyof typeof IDENTIFIERS;

/** A kind of identifier by which a loyalty card can be found, with the texts of its form. */
export interface IdentifierChoice {
  type: IdentifierType;
  label: TextKey;
  /** The title of the field, if it isn't the label. */
  title?: TextKey;
  /** The error if the field is empty. By default, it is the same as for a wrong format. */
  missing?: TextKey;
  /** The error if the format is wrong. */
  wrong: TextKey;
  /** The error if no member has this identifier. */
  unknown: TextKey;
}

interface Options {
  choices: readonly IdentifierChoice[];
  /** An error that prevents the search, whatever the shopper types. */
  obstacle?: TextKey;
  /** The order doesn't need the card, so errors are shown only after an attempt to search. */
  isOptional?: boolean;
  /** A card number to start with. */
  card?: string;
  onFound: (member: FoundMember, identifier: { type: IdentifierType; value: string }) => Promise<void> | void;
}

/** The search for a loyalty card by mobile number, e-mail address or card number. */
export function useCardSearch({ choices, obstacle, isOptional, card = '', onFound }: Options) {
  const { country } = usePhoneCountry();
  const [type, setType] = useState<IdentifierType>(card ? 'card' : 'phone');
  const choice = choices.find((each) => each.type === type)!;
  const whileMounted = useWhileMounted();

  function faultOf(value: string) {
    if (obstacle) return obstacle;
    if (!value) return choice.missing ?? choice.wrong;
    return IDENTIFIERS[type].isValid(value, country) ? undefined : choice.wrong;
  }

  const form = useForm({
    isOptional,
    keepsFailure: true,
    isSentByButton: true,
    start: { identifier: card },
    check: ({ identifier }) => ({ identifier: faultOf(identifier) }),
    async send({ identifier }) {
      const member = await whileMounted(findCard(IDENTIFIERS[type].clueOf(identifier, country)));
      if (!member) return { identifier: t(choice.unknown) };
      await onFound(member, { type, value: identifier });
    },
  });

  return {
    choices,
    choice,
    country,
    form,
    choose(chosen: IdentifierType) {
      setType(chosen);
      form.set({ identifier: '' });
    },
  };
}

export type CardSearch = ReturnType<typeof useCardSearch>;
