import { type ComponentProps, type ReactNode, useEffect, useRef, useState } from 'react';
import { Modal, StyleSheet, View } from 'react-native';
import { t } from '../i18n';
import { onBackButton } from '../platform/backButton';
import { Pressable } from '../platform/Pressable';
import { lightTheme as theme } from '../theme/palettes';
import { GUTTER } from '../theme/sizes';
import { BodyText_11, BodyText_12B } from '../theme/text';

interface Explained {
  title?: string;
  text: string;
}

interface BubbleProps extends Explained {
  /** The upper and the lower edge of what it explains, in the window. */
  of: { top: number; bottom: number };
  onClose: () => void;
}

function Bubble({ title, text, of, onClose }: BubbleProps) {
  const layer = useRef<View>(null);
  const [room, setRoom] = useState<{ top: number; height: number }>();
  useEffect(
    () =>
      onBackButton(() => {
        onClose();
        return true;
      }),
    [onClose],
  );
  const measure = () => layer.current?.measureInWindow((_x, top, _width, height) => setRoom({ top, height }));
  const isAbove = room && of.top - room.top > room.height / 2;
  const place =
    room && (isAbove ? { bottom: room.top + room.height - of.top } : { top: of.bottom - room.top });
  return (
    <Modal transparent onRequestClose={onClose}>
      <View ref={layer} onLayout={measure} style={styles.layer}>
        <Pressable
          role="button"
          aria-label={t('cancel')}
          onPress={onClose}
          style={[styles.layer, styles.veil]}
        />
        {place && (
          <View role="alert" style={[styles.bubble, place]}>
            {title && <BodyText_12B style={styles.text}>{title}</BodyText_12B>}
            <BodyText_11 style={styles.text}>{text}</BodyText_11>
          </View>
        )}
      </View>
    </Modal>
  );
}

interface Props extends Explained, Omit<ComponentProps<typeof Pressable>, 'children' | 'onPress' | 'ref'> {
  children: ReactNode;
}

/** A press on it shows what it means, beside it, until the next press. */
export function Tooltip({ title, text, children, ...control }: Props) {
  const anchor = useRef<View>(null);
  const [place, setPlace] = useState<BubbleProps['of']>();
  const open = () =>
    anchor.current?.measureInWindow((_x, top, _width, height) => setPlace({ top, bottom: top + height }));
  return (
    <>
      <Pressable role="button" hitSlop={10} {...control} ref={anchor} onPress={open}>
        {children}
      </Pressable>
      {place && <Bubble title={title} text={text} of={place} onClose={() => setPlace(undefined)} />}
    </>
  );
}

const styles = StyleSheet.create({
  layer: { position: 'absolute', inset: 0 },
  veil: { backgroundColor: 'rgba(255, 255, 255, 0.5)' },
  bubble: {
    position: 'absolute',
    start: GUTTER,
    end: GUTTER,
    gap: 4,
    marginVertical: 8,
    padding: 12,
    borderWidth: 1,
    borderRadius: 3,
    borderColor: theme.black,
    backgroundColor: theme.white,
  },
  text: { color: theme.tooltipText },
});
