import { StyleSheet, View } from 'react-native';
import micIcon from '../../../assets/images/mic/mic.png';
import tickIcon from '../../../assets/images/tick/tick.png';
import { t } from '../../i18n';
import { useAnnouncement } from '../../platform/accessibility';
import { Pressable } from '../../platform/Pressable';
import { Pulse } from '../../platform/Pulse';
import { lightTheme as theme } from '../../theme/palettes';
import { BodyText_13 } from '../../theme/text';
import { Icon } from '../Icon';
import { Sheet } from '../Sheet';
import { useVoice } from './useVoice';

interface Props {
  /** Opens the search results for what the shopper has said. */
  slpNavigate: (phrase: string) => void;
  onClose: () => void;
}

/** Searches for what the shopper says. */
export function VoiceModal({ slpNavigate, onClose }: Props) {
  const { text, hasFailed, isAccepted, listen } = useVoice((phrase) => {
    onClose();
    slpNavigate(phrase);
  });
  useAnnouncement(hasFailed ? t('did_not_catch') : undefined);
  const isQuiet = hasFailed || isAccepted;
  const colour = hasFailed ? theme.alert : isAccepted ? theme.green : theme.light_blue;
  const ring = [styles.ring, isQuiet && styles.small, { borderColor: colour }];
  return (
    <Sheet title={t(hasFailed ? 'did_not_catch' : 'what_are_you')} onClose={onClose}>
      <View style={styles.content}>
        <Pressable role="button" aria-label={t('tap_to_speak')} onPress={listen} style={styles.button}>
          {isQuiet ? <View style={ring} /> : <Pulse style={ring} />}
          <Icon source={isAccepted ? tickIcon : micIcon} style={styles.icon} />
        </Pressable>
        <BodyText_13 aria-live="polite" style={styles.text}>
          {text}
        </BodyText_13>
      </View>
    </Sheet>
  );
}

const SIZE = 80;

const styles = StyleSheet.create({
  content: { alignItems: 'center', gap: 16, paddingBottom: 24 },
  button: { width: SIZE, height: SIZE, alignItems: 'center', justifyContent: 'center' },
  ring: { position: 'absolute', width: SIZE, height: SIZE, borderWidth: 10, borderRadius: SIZE / 2 },
  small: { width: 56, height: 56, borderWidth: 1 },
  icon: { width: 24, height: 24 },
  text: { textAlign: 'center', color: theme.subheader },
});
