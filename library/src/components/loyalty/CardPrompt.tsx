import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { isCardNumber } from '../../domain/loyalty/fields';
import { groupedNumber } from '../../domain/validation';
import { t, type TextKey } from '../../i18n';
import { fontsOrvi } from '../../theme/fontsOrvi';
import { lightTheme as theme } from '../../theme/palettes';
import { ofWidth } from '../../theme/sizes';
import { BodyText_14 } from '../../theme/text';
import { KorOrviInput } from './KorOrviInput';
import { LinkedText } from './LinkedText';
import { SmallButton } from './SmallButton';
import { useKnownCard } from './useKnownCard';
import { useLoyaltySheets } from './useLoyaltySheets';

/**
 * Asks a customer whether to link the card that is registered under their e-mail address, or another one. `question`
 * precedes the link that opens the sheet for joining.
 */
export function CardPrompt({ question, refusal }: { question: TextKey; refusal?: string }) {
  const { card, isBusy, failure, link, decline } = useKnownCard(refusal);
  const [typed, setTyped] = useState('');
  const sheets = useLoyaltySheets();

  function submit() {
    if (card) void link();
    else if (isCardNumber(typed)) sheets.link(typed);
  }

  return (
    <View style={[styles.prompt, isBusy && styles.busy]}>
      <BodyText_14 style={styles.text}>
        {t('card_associate_with_email')}{' '}
        <BodyText_14 style={styles.bold}>{t('do_you_want_to_link')}</BodyText_14>
      </BodyText_14>
      <View style={styles.row}>
        <View style={styles.field}>
          <KorOrviInput
            type="orvi_card"
            placeholder={t('card_placeholder')}
            value={card ? groupedNumber(card) : typed}
            editable={!card}
            error={typed ? undefined : failure}
            onChangeText={setTyped}
            onSubmitEditing={submit}
          />
        </View>
        <SmallButton text={t('submit_small')} isBusy={isBusy} onPress={submit} />
      </View>
      {card ? (
        <LinkedText text={t('not_you')} link={t('not_you')} onPress={() => void decline()} />
      ) : (
        <LinkedText
          text={`${t(question)}  ${t('sign_up_now')}`}
          link={t('sign_up_now')}
          onPress={sheets.join}
        />
      )}
      {sheets.sheet}
    </View>
  );
}

const styles = StyleSheet.create({
  prompt: { gap: ofWidth(4) },
  busy: { opacity: 0.5, pointerEvents: 'none' },
  text: { fontFamily: fontsOrvi.OrviLight, color: theme.orviTextBlack },
  bold: { fontFamily: fontsOrvi.OrviBold, color: theme.orviPurpleMedium },
  row: { flexDirection: 'row', alignItems: 'flex-start', gap: ofWidth(3) },
  field: { flex: 1 },
});
