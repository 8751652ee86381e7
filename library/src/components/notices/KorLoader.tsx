import { Modal, StyleSheet, View } from 'react-native';
import { t } from '../../i18n';
import { lightTheme as theme } from '../../theme/palettes';
import { Spinner } from '../Spinner';

interface Props {
  loading: boolean;
  /** Over the whole screen, which takes no presses meanwhile. */
  isTransparent?: boolean;
  /** Of a phone: without it the back button does nothing as long as presses are not taken. */
  onBack?: () => void;
  color?: string;
}

export function KorLoader({ loading, isTransparent, onBack, color = theme.primary }: Props) {
  if (!loading) return null;
  const spinner = <Spinner color={color} size={32} />;
  if (!isTransparent) return <View style={[styles.middle, styles.inline]}>{spinner}</View>;
  return (
    <Modal transparent aria-label={t('loading')} onRequestClose={onBack}>
      <View style={styles.middle}>{spinner}</View>
    </Modal>
  );
}

const styles = StyleSheet.create({
  middle: { width: '100%', height: '100%', alignItems: 'center', justifyContent: 'center' },
  inline: { marginBottom: 20 },
});
