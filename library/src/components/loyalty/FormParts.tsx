import { StyleSheet } from 'react-native';
import { t } from '../../i18n';
import { fontsOrvi } from '../../theme/fontsOrvi';
import { lightTheme as theme } from '../../theme/palettes';
import { BodyText_14 } from '../../theme/text';
import { AlertText } from '../notices/AlertText';
import { KorOrviGradientButton } from './KorOrviGradientButton';
import { LinkedText } from './LinkedText';
import type { OneTimeCode } from './useOneTimeCode';

export const Hint = ({ text }: { text: string }) => <BodyText_14 style={styles.hint}>{text}</BodyText_14>;

const Failure = ({ text }: { text?: string }) => (
  <AlertText text={text} style={[styles.hint, styles.failure]} />
);

interface SendProps {
  label: string;
  form: { isValid: boolean; isSending: boolean; failure?: string; submit: () => void };
}

/** The button that sends a form. If sending has failed, the reason is shown above it. */
export const SendButton = ({ label, form }: SendProps) => (
  <>
    <Failure text={form.failure} />
    <KorOrviGradientButton
      label={label}
      disable={!form.isValid}
      isBusy={form.isSending}
      onPress={form.submit}
    />
  </>
);

/** Whether the one-time code was sent, and the link that requests another one. */
export function CodeStatus({ code, onResend }: { code: OneTimeCode; onResend: () => void }) {
  return (
    <>
      {code.failure === undefined ? <Hint text={t('we_have_sent_otp')} /> : <Failure text={code.failure} />}
      {code.secondsLeft > 0 ? (
        <Hint text={`${code.secondsLeft} ${t('seconds_left_to_rsend')}`} />
      ) : (
        <LinkedText text={t('did_not_receive_otp')} link={t('resend_otp')} onPress={onResend} />
      )}
    </>
  );
}

const styles = StyleSheet.create({
  hint: { textAlign: 'center', fontFamily: fontsOrvi.OrviLight, color: theme.orviGray },
  failure: { color: theme.alert },
});
