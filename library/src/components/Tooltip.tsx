import { type ComponentProps, type ReactNode, type RefObject, useRef, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { t } from '../i18n';
import { IS_IOS } from '../platform/device';
import { Pressable } from '../platform/Pressable';
import { lightTheme as theme } from '../theme/palettes';
import { GUTTER } from '../theme/sizes';
import { BodyText_11, BodyText_12B } from '../theme/text';
import { Overlay } from './Overlay';

interface Explained {
  title?: string;
  text: string;
}

interface BubbleProps extends Explained {
  /** The view that the tooltip belongs to. */
  anchor: RefObject<View | null>;
  onClose: () => void;
}

function Bubble({ title, text, anchor, onClose }: BubbleProps) {
  const layer = useRef<View>(null);
  const [place, setPlace] = useState<{ top: number } | { bottom: number }>();
  const findPlace = () =>
    layer.current?.measureInWindow((_x, layerTop, _width, height) =>
      anchor.current?.measureInWindow((_x, y, _width, anchorHeight) => {
        const top = y - layerTop;
        setPlace(top > height / 2 ? { bottom: height - top } : { top: top + anchorHeight });
      }),
    );
  return (
    <Overlay aria-label={title ?? text} onClose={onClose}>
      <View ref={layer} onLayout={findPlace} style={styles.layer}>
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
    </Overlay>
  );
}

interface Props
  extends Explained, Omit<ComponentProps<typeof Pressable>, 'children' | 'onPress' | 'ref' | 'style'> {
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** A pressable element with a tooltip. A press beside the tooltip closes it. */
export function Tooltip({ title, text, style, children, ...control }: Props) {
  const anchor = useRef<View>(null);
  const [isOpen, setOpen] = useState(false);
  return (
    <>
      <Pressable
        role="button"
        hitSlop={10}
        {...control}
        ref={anchor}
        onPress={() => setOpen(true)}
        style={[styles.control, style]}
      >
        {children}
      </Pressable>
      {isOpen && <Bubble title={title} text={text} anchor={anchor} onClose={() => setOpen(false)} />}
    </>
  );
}

const styles = StyleSheet.create({
  control: { minWidth: 24, minHeight: 24, alignItems: 'center', justifyContent: 'center' },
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
    // VoiceOver presses the middle of the veil, which the bubble may cover.
    pointerEvents: IS_IOS ? 'none' : 'auto',
  },
  text: { color: theme.tooltipText },
});
