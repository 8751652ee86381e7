import { useState } from 'react';
import { useForm } from '../forms/useForm';
import { passwordFault } from '../../domain/login/password';
import { emailFault, fullNameFault, isEmail } from '../../domain/validation';
import { t } from '../../i18n';
import { useFocusEffect } from '../../navigation';
import { orElse } from '../../platform/failures';
import { hasAccount } from '../../services/login/emailAddresses';
import { createAccount, mayBeRegistered, type Registration } from '../../services/login/registration';
import { useSignInAttempt } from './useSignInAttempt';

const EMPTY: Registration = { email: '', name: '', password: '', wantsOffers: true };

interface Options {
  from?: string;
  /** Called when the confirmation e-mail is on its way. */
  onRegistered: (email: string) => void;
  /** Called when the shopper has signed in with an account of another service, which needs no confirmation e-mail. */
  onSignedIn: () => void;
}

/** The registration form of the account and of the booking of an appointment. */
export function useRegistration({ from, onRegistered, onSignedIn }: Options) {
  const { begin, ...entrance } = useSignInAttempt(from, onSignedIn);

  const [newCustomer, setNewCustomer] = useState<string>();
  // If the shopper has opened the terms meanwhile, this waits until they return.
  useFocusEffect(() => {
    if (!newCustomer) return;
    setNewCustomer(undefined);
    onRegistered(newCustomer);
  }, newCustomer);

  const form = useForm({
    start: EMPTY,
    check: ({ email, name, password }) => ({
      email: emailFault(email),
      name: fullNameFault(name),
      password: passwordFault(password),
    }),
    async send(values) {
      const { signal } = begin();
      await createAccount(values, from);
      if (signal.aborted) return;
      form.clear();
      setNewCustomer(values.email);
    },
  });

  async function checkEmail() {
    const { email } = form.values;
    if (!isEmail(email) || mayBeRegistered(form.values)) return;
    const isTaken = await hasAccount(email).catch(orElse(false));
    if (isTaken) form.refuse({ email: t('the_email_address_email_is_not_valid', { email }) });
  }

  return { form, checkEmail, ...entrance };
}
