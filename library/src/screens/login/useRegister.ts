import { useForm } from '../../components/forms/useForm';
import { passwordFault } from '../../domain/login/password';
import { emailFault, fullNameFault, isEmail } from '../../domain/validation';
import { t } from '../../i18n';
import { useNavigation, useParams } from '../../navigation';
import { hasAccount } from '../../services/login/emailAddresses';
import { createAccount, type Registration } from '../../services/login/registration';
import { useEntrance } from './useEntrance';

const EMPTY: Registration = { email: '', name: '', password: '', wantsOffers: true };

export function useRegister() {
  const navigation = useNavigation();
  const origin = useParams<'Register'>();

  const form = useForm({
    start: EMPTY,
    check: ({ email, name, password }) => ({
      email: emailFault(email),
      name: fullNameFault(name),
      password: passwordFault(password),
    }),
    async send(values) {
      await createAccount(values);
      form.set(EMPTY);
      navigation.navigate('EmailVerificationPage', { ...origin, email: values.email });
    },
  });

  async function checkEmail() {
    const { email } = form.values;
    if (!isEmail(email)) return;
    const isTaken = await hasAccount(email).catch(() => false);
    if (isTaken) form.refuse({ email: t('the_email_address_email_is_not_valid', { email }) });
  }

  return { form, checkEmail, ...useEntrance(origin) };
}
