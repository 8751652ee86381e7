import type { ReactNode } from 'react';
import { KorTextWithLink } from '../buttons/KorTextWithLink';
import { PrimaryButton } from '../buttons/PrimaryButton';
import { FormContent } from '../forms/FormPage';
import { KorCheckBox } from '../forms/KorCheckBox';
import { KorPassword } from '../forms/KorPassword';
import { KorValidatedTextInput } from '../forms/KorValidatedTextInput';
import { KorTitleText } from '../headers/KorTitleText';
import { AlertText } from '../notices/AlertText';
import { t } from '../../i18n';
import { SpokenPart } from '../../platform/spoken';
import { styleSet } from '../../theme/styleSets';
import { OtherAccounts } from './OtherAccounts';
import type { useRegistration } from './useRegistration';

interface Props extends ReturnType<typeof useRegistration> {
  /** Shown above the form. */
  introduction?: ReactNode;
  /** The link to the sign-in, shown below the form. */
  children: ReactNode;
}

export function RegistrationForm({ form, checkEmail, isSigningIn, signInBy, introduction, children }: Props) {
  const { wantsOffers } = form.values;
  const password = form.field('password', { isPassword: true });
  return (
    <FormContent testID="brsd_register_scrollview" isWaiting={isSigningIn} style={styles.MainContainer}>
      {introduction}
      <OtherAccounts isNew signInBy={signInBy} />
      <KorTitleText testID="sign-in_emai_text" label={t('sign_up_with_email_address')} />
      <KorValidatedTextInput
        testID="register_email"
        type="email"
        title={t('email')}
        mandatory
        {...form.field('email', { onLeave: checkEmail })}
      />
      <KorValidatedTextInput
        testID="register_fullname"
        type="fullname"
        title={t('first_name')}
        mandatory
        {...form.field('name')}
      />
      <KorPassword
        testID="register_Password"
        title={t('password')}
        mandatory
        {...password}
        error={password.value ? password.error && '' : password.error}
      />
      {/* With a value, the list of rules explains the error, but only to those who see which rules are marked. */}
      <AlertText Size={SpokenPart} text={password.value ? password.error : undefined} />
      <KorCheckBox
        testID="brsd_register_korcheckbox_component"
        label={t('yes_email_me_offers')}
        isFromRegister
        checked={wantsOffers}
        onPress={() => form.set({ wantsOffers: !wantsOffers })}
      />
      <KorTextWithLink />
      <PrimaryButton
        testID="brsd_register_create_account_button"
        text={t('create_account')}
        {...form.button}
      />
      {children}
    </FormContent>
  );
}

const styles = styleSet('RegisterPageStyle', { MainContainer: {} });
