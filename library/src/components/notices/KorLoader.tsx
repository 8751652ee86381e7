import { Modal, StyleSheet, View } from 'react-native';
import { t } from '../../i18n';
import { lightTheme as theme } from '../../theme/palettes';
import { BodyText_13 } from '../../theme/text';
import { Spinner } from '../Spinner';

interface Props {
  loading: boolean;
  /** Covers the whole screen and blocks presses. */
  isTransparent?: boolean;
  /** Handles the phone's back button, which does nothing by default while presses are blocked. */
  onBack?: () => void;
  color?: string;
  size?: number;
  /** The background colour, which is transparent by default. */
  bgColor?: string;
  /** A message for long waits, shown only when the loader covers the whole screen. */
  text?: string;
}

export function KorLoader({
  loading,
  isTransparent,
  onBack,
  color = theme.primary,
  size = 32,
  bgColor,
  text,
}: Props) {
  if (!loading) return null;
  const spinner = <Spinner color={color} size={size} />;
  if (!isTransparent)
    return <View style={[styles.middle, styles.inline, { backgroundColor: bgColor }]}>{spinner}</View>;
  return (
    <Modal transparent aria-label={text ?? t('loading')} onRequestClose={onBack}>
      <View style={[styles.middle, { backgroundColor: bgColor }]}>
        <View style={text && styles.box}>
          {spinner}
          {text && (
            <BodyText_13 role="status" style={styles.text}>
              {text}
            </BodyText_13>
          )}
        </View>
      </View>
    </Modal>
  );
}

const styles = StyleSheet.create({
  middle: { width: '100%', height: '100%', alignItems: 'center', justifyContent: 'center' },
  inline: { marginBottom: 20 },
  box: {
    maxWidth: '80%',
    padding: 20,
    gap: 12,
    borderRadius: 8,
    backgroundColor: theme.white,
    boxShadow: '0 2px 12px rgba(0, 0, 0, 0.2)',
  },
  text: { textAlign: 'center', color: theme.primary },
});
