import { api_environments } from '../../api/environments';
import { typedMemberName } from '../../domain/loyalty/fields';
import { i18n, t } from '../../i18n';
import { useNavigation } from '../../navigation';
import { latinKeyboard } from '../../platform/direction';
import { CodeStatus, Hint, SendButton } from './FormParts';
import { KorOrviInput } from './KorOrviInput';
import { LinkedText } from './LinkedText';
import { OrviMobileField } from './OrviMobileField';
import { OrviSheet, signupStyles } from './OrviSheet';
import { useSignup } from './useSignup';

/** The sheet in which a shopper joins the loyalty programme. */
export default function KorOrviSignupModal({ onClose }: { onClose: () => void }) {
  const navigation = useNavigation();
  const { country, countries, chooseCountry, phoneForm, code, codeForm, resend, detailsForm, isVerified } =
    useSignup(onClose);
  const name = detailsForm.field('name');

  const openTerms = () =>
    navigation.navigate('TermsandConditions', {
      url: `${api_environments.orvi}${i18n.locale}/faq`,
      fromPage: 'OrviSignup',
    });

  function footer() {
    if (isVerified) {
      return (
        <>
          <LinkedText
            text={t('by_pressing_submit_agree')}
            link={t('orvi_terms_condition')}
            onPress={openTerms}
          />
          <SendButton label={t('submit_small')} form={detailsForm} />
        </>
      );
    }
    if (code.isSent) {
      return (
        <>
          <CodeStatus code={code} onResend={resend} />
          <SendButton label={t('verify')} form={codeForm} />
        </>
      );
    }
    return (
      <>
        <SendButton label={t('send_one_time_pin')} form={phoneForm} />
        <Hint text={t('we_will_send_OTP')} />
      </>
    );
  }

  return (
    <OrviSheet styles={signupStyles} title={t('signup_orvi_heading')} onClose={onClose} footer={footer()}>
      <OrviMobileField
        country={country}
        countries={countries}
        onChange={chooseCountry}
        field={{
          autoFocus: !code.isSent,
          editable: !code.isSent,
          ...phoneForm.field('mobile', { minErrorLength: country.mobileNumLength }),
        }}
      />
      {code.isSent && !isVerified && (
        <KorOrviInput type="otp" title={t('enter_otp')} autoFocus {...codeForm.field('otp')} />
      )}
      {isVerified && (
        <>
          <KorOrviInput
            type="fullname"
            title={t('full_name_orvi')}
            autoFocus
            autoCapitalize="words"
            keyboardType={latinKeyboard}
            {...name}
            onChangeText={(text) => name.onChangeText(typedMemberName(text))}
          />
          <KorOrviInput type="email" title={t('email_address')} {...detailsForm.field('email')} />
        </>
      )}
    </OrviSheet>
  );
}
