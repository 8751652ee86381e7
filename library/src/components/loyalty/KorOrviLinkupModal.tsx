import { t } from '../../i18n';
import { BodyText_14 } from '../../theme/text';
import { IdentifierChoices, IdentifierField } from './CardSearchFields';
import { CodeStatus, Hint, SendButton } from './FormParts';
import { KorOrviGradientButton } from './KorOrviGradientButton';
import { KorOrviInput, orviField } from './KorOrviInput';
import { linkupStyles, OrviSheet } from './OrviSheet';
import { useLinkup } from './useLinkup';

interface Props {
  /** A card number that the shopper has typed already. */
  card?: string;
  onClose: () => void;
  /** Opens the sheet for joining in place of this one. */
  onSignupPress: () => void;
}

/** The sheet in which a customer links an existing loyalty card to their account. */
export default function KorOrviLinkupModal({ card, onClose, onSignupPress }: Props) {
  const { search, code, codeForm, resend } = useLinkup(onClose, card);
  const footer = code.isSent ? (
    <>
      <CodeStatus code={code} onResend={resend} />
      {/* The button is always enabled: a press shows what is wrong with the code. */}
      <SendButton label={t('link_orvi')} form={{ ...codeForm, isValid: true }} />
    </>
  ) : (
    <>
      <SendButton label={t('send_one_time_pin')} form={search.form} />
      <Hint text={t('we_will_send_OTP')} />
      <Hint text={t('not_member_yet')} />
      <KorOrviGradientButton isOutLine label={t('say_hello_to_orvi')} onPress={onSignupPress} />
    </>
  );
  return (
    <OrviSheet styles={linkupStyles} title={t('link_orvi_heading')} onClose={onClose} footer={footer}>
      <BodyText_14 style={orviField.title}>{t('select_id_type')}</BodyText_14>
      <IdentifierChoices search={search} />
      <IdentifierField search={search} isLocked={code.isSent} autoFocus />
      {code.isSent && <KorOrviInput type="otp" title={t('enter_otp')} autoFocus {...codeForm.field('otp')} />}
    </OrviSheet>
  );
}
