import { useState } from 'react';
import { messageOf } from '../../api/call';
import { fullNameOf } from '../../domain/account/customer';
import { codeFault, memberNameFault, typedMemberName } from '../../domain/loyalty/fields';
import type { MarketCode } from '../../domain/markets';
import { isMobileNumber } from '../../domain/mobileNumbers';
import { emailFault } from '../../domain/validation';
import { t } from '../../i18n';
import { orElse } from '../../platform/failures';
import { findCustomer } from '../../services/account';
import { sendJoinCode, isJoinCode } from '../../services/loyalty/codes';
import { joinOrvi } from '../../services/loyalty/membership';
import { findJoined } from '../../services/loyalty/search';
import { isGuestUser } from '../../state/login';
import { useForm } from '../forms/useForm';
import { useWhileMounted } from '../useWhileMounted';
import { useOneTimeCode } from './useOneTimeCode';
import { usePhoneCountry } from './usePhoneCountry';

/** Joining takes three forms: the mobile number, the one-time code that is sent to it, and the shopper's details. */
export function useSignup(onJoined: () => void) {
  const { country, countries, choose } = usePhoneCountry();
  const [phone, setPhone] = useState('');
  const [isVerified, setVerified] = useState(false);
  /** The name and e-mail address of the customer's account. */
  const [known, setKnown] = useState<{ name: string; email: string }>();
  const whileMounted = useWhileMounted();
  const code = useOneTimeCode();

  const phoneForm = useForm({
    keepsFailure: true,
    isSentByButton: true,
    start: { mobile: '' },
    check: ({ mobile }) => ({
      mobile: isMobileNumber(mobile, country) ? undefined : 'please_enter_your_valid_mobile_number',
    }),
    async send({ mobile }) {
      const phone = country.countryCode + mobile;
      if (await whileMounted(findJoined(phone))) return { mobile: t('mobile_already_in_use') };
      setPhone(phone);
      code.send(() => sendJoinCode(phone));
    },
  });

  const codeForm = useForm({
    keepsFailure: true,
    isSentByButton: true,
    start: { otp: '' },
    check: ({ otp }) => ({ otp: codeFault(otp) }),
    async send({ otp }) {
      if (!(await whileMounted(isJoinCode(phone, otp)))) return { otp: t('incorrect_otp') };
      if (!isGuestUser()) {
        // If the record can't be loaded, the shopper types name and e-mail address.
        const customer = await whileMounted(findCustomer().catch(orElse(undefined)));
        if (customer) setKnown({ name: typedMemberName(fullNameOf(customer)), email: customer.email });
      }
      setVerified(true);
    },
  });

  const detailsForm = useForm({
    keepsFailure: true,
    isSentByButton: true,
    start: { name: '', email: '' },
    storedValues: known,
    check: ({ name, email }) => ({ name: memberNameFault(name), email: emailFault(email) }),
    async send({ name, email }) {
      try {
        await whileMounted(joinOrvi({ phone, fullName: name, email }));
      } catch (failure) {
        const message = messageOf(failure) ?? '';
        if (message.includes('email')) return { email: t('email_already_in_use') };
        if (message.includes('Customer is already registered'))
          return { name: t('full_name_already_in_use') };
        throw failure;
      }
      onJoined();
    },
  });

  return {
    country,
    countries,
    /** Undefined once the number is being checked: the code is sent to that number. */
    chooseCountry:
      phoneForm.isSending || code.isSent
        ? undefined
        : (market: MarketCode) => {
            choose(market);
            phoneForm.set({ mobile: '' });
          },
    phoneForm,
    code,
    codeForm,
    resend() {
      codeForm.clear();
      code.resend();
    },
    detailsForm,
    isVerified,
  };
}
