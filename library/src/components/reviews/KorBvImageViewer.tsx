import { StyleSheet } from 'react-native';
import closeIcon from '../../../assets/images/close/close.png';
import { Icon } from '../Icon';
import { Overlay } from '../Overlay';
import { Picture } from '../Picture';
import { t } from '../../i18n';
import { windowWidth } from '../../platform/device';
import { Pressable } from '../../platform/Pressable';
import { lightTheme as theme } from '../../theme/palettes';
import { GUTTER, ofHeight } from '../../theme/sizes';
import { Wrapper } from '../../theme/text';

/** A photo as large as the window allows. Its button, the back button and Escape close it. */
export function KorBvImageViewer({ url, onClose }: { url: string; onClose: () => void }) {
  return (
    <Overlay onClose={onClose}>
      <Wrapper colour="rgba(0, 0, 0, 0.8)" style={styles.content}>
        <Picture fit="contain" url={url} width={windowWidth} height={ofHeight(75)} />
        <Pressable role="button" aria-label={t('cancel')} onPress={onClose} style={styles.close}>
          <Icon source={closeIcon} style={styles.cross} />
        </Pressable>
      </Wrapper>
    </Overlay>
  );
}

const styles = StyleSheet.create({
  content: { justifyContent: 'center' },
  close: {
    position: 'absolute',
    top: GUTTER,
    end: GUTTER,
    padding: 12,
    borderRadius: 24,
    backgroundColor: theme.white,
  },
  cross: { width: 20, height: 20 },
});
