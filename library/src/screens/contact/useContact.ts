import { useState } from 'react';
import { messageOf } from '../../api/call';
import { HttpFailure } from '../../api/http';
import { useForm } from '../../components/forms/useForm';
import type { NoticeProps } from '../../components/notices/Notice';
import { contactFaults, neededFor, reasonsFor, type ContactRequest } from '../../domain/contact';
import { isMobileNumber } from '../../domain/mobileNumbers';
import { t } from '../../i18n';
import { sendContactRequest } from '../../services/contact';
import { useAppSelector } from '../../state/hooks';
import { getMarketConfig } from '../../state/market';

const EMPTY: ContactRequest = {
  channel: 'Email',
  firstName: '',
  lastName: '',
  mobile: '',
  email: '',
  feedback: '',
  type: '',
  reason: '',
  orderNumber: '',
  missingItems: '',
  message: '',
};

/** Shown in English in both languages. */
const MISSING = {
  orderNumber: 'Please enter your order number.',
  missingItems: 'Please enter your missing items.',
};

function missingFields(values: ContactRequest) {
  const needed = neededFor(values.reason);
  const names = (['orderNumber', 'missingItems'] as const).filter((name) => needed[name] && !values[name]);
  return names.length ? Object.fromEntries(names.map((name) => [name, MISSING[name]])) : undefined;
}

/** The form for customer service, and a notice with the result of the last attempt to send it. */
export function useContact() {
  const market = useAppSelector(getMarketConfig);
  const [notice, setNotice] = useState<NoticeProps>();
  const isMobile = (number: string) =>
    number.length === market?.mobileNumLength && isMobileNumber(number, market);
  const form = useForm({
    start: EMPTY,
    check: (values) => contactFaults(values, isMobile),
    // For an answer by e-mail, a wrong number is marked but doesn't stop the form.
    advise: ({ mobile }) =>
      mobile && !isMobile(mobile) ? { mobile: 'please_enter_your_mobile_number' } : {},
    async send(values) {
      setNotice(undefined);
      const missing = missingFields(values);
      if (missing) return missing;
      try {
        const { refusals } = await sendContactRequest(values);
        if (refusals) return refusals;
        const message = `${t('contact_successMsg_first')}\n${t('contact_successMsg_second')}`;
        setNotice({ isvalid: true, message });
      } catch (failure) {
        if (!(failure instanceof HttpFailure)) throw failure;
        setNotice({ message: messageOf(failure) ?? t('something_went_wrong') });
      }
    },
  });

  /**
   * Sets a choice. Another feedback or type has other reasons, so the chosen reason is cleared. Without a feedback, the
   * type is cleared, too.
   */
  function choose(name: 'feedback' | 'type' | 'reason', value: string) {
    const { orderNumber, missingItems } = form.values;
    const reason = name === 'reason' ? value : '';
    const type = name === 'feedback' && !value ? '' : form.values.type;
    // Setting `orderNumber` and `missingItems` again removes the errors that the former reason has caused in them.
    form.set({ type, [name]: value, reason, orderNumber, missingItems });
    form.field(name).onBlur();
  }

  const { feedback, type, reason } = form.values;
  return {
    form,
    notice,
    choose,
    reasons: reasonsFor({ feedback, type })?.reasons,
    needed: neededFor(reason),
  };
}
