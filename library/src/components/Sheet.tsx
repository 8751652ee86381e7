import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import closeIcon from '../../assets/images/close/close.png';
import { t } from '../i18n';
import { windowHeight } from '../platform/device';
import { Keyframes } from '../platform/Keyframes';
import { Pressable } from '../platform/Pressable';
import { lightTheme as theme } from '../theme/palettes';
import { GUTTER, ofHeight, ofWidth } from '../theme/sizes';
import { BodyText_14B } from '../theme/text';
import { Icon } from './Icon';
import { Overlay } from './Overlay';

interface Props {
  title: string;
  /** Nearly as high as the screen, with a close button. */
  isTall?: boolean;
  /** Leaves out the title and the cross, because the content has its own. */
  isBare?: boolean;
  /** A press outside the sheet doesn't close it, because that would lose what was typed. */
  isForm?: boolean;
  onClose: () => void;
  onShow?: () => void;
  children: ReactNode;
}

const APPEARS = [{ at: 0, opacity: 0 }, { at: 1 }];
const RISES = [{ at: 0, y: windowHeight / 2 }, { at: 1 }];

/** A bottom sheet. A press outside it, the back button and Escape close it. */
export function Sheet({ title, isTall, isBare, isForm, onClose, onShow, children }: Props) {
  return (
    <Overlay aria-label={title} onClose={onClose} onShow={onShow}>
      <Keyframes frames={APPEARS} duration={200} style={styles.screen}>
        <Pressable
          role="button"
          aria-label={t('cancel')}
          tabIndex={-1}
          disabled={isForm}
          onPress={onClose}
          style={styles.beside}
        />
        <Keyframes frames={RISES} duration={200} style={[styles.sheet, isTall && styles.tall]}>
          {!isBare && (
            <BodyText_14B role="heading" style={styles.title}>
              {title}
            </BodyText_14B>
          )}
          {isTall && !isBare && (
            <Pressable role="button" aria-label={t('cancel')} onPress={onClose} style={styles.cross}>
              <Icon source={closeIcon} style={styles.crossIcon} />
            </Pressable>
          )}
          {children}
          <SafeAreaView edges={['bottom']} />
        </Keyframes>
      </Keyframes>
    </Overlay>
  );
}

const styles = StyleSheet.create({
  screen: { height: '100%', backgroundColor: 'rgba(0, 0, 0, 0.5)' },
  // Keeps the sheet below the status bar.
  beside: { flexGrow: 1, minHeight: ofWidth(17) },
  sheet: {
    flexShrink: 1,
    maxHeight: ofHeight(70),
    paddingBottom: ofHeight(3),
    borderTopStartRadius: 16,
    borderTopEndRadius: 16,
    backgroundColor: theme.white,
  },
  tall: { height: '100%', maxHeight: '100%' },
  cross: { position: 'absolute', end: 0, padding: GUTTER },
  crossIcon: { width: 20, height: 20 },
  title: { padding: GUTTER, textAlign: 'center', color: theme.primary },
});
