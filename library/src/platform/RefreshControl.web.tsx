import { useRef, useState } from 'react';
import {
  ActivityIndicator,
  type GestureResponderEvent,
  Pressable,
  type RefreshControlProps,
  StyleSheet,
  Text,
  View,
} from 'react-native';
import { phoneText } from './phoneSettings.web';
import { retryFailed } from './retry';

/** How far the indicator moves down, in pixels, before a refresh starts. The finger has to move twice as far. */
const DEPTH = 56;

/** Pull-to-refresh for touch screens. For keyboards it is a button at the start of the page. */
export function RefreshControl({
  refreshing,
  onRefresh,
  tintColor,
  style,
  children,
}: RefreshControlProps & { children?: React.ReactNode }) {
  const [pulled, setPulled] = useState(0);
  const [isFocused, setFocused] = useState(false);
  /** Where the touch started, and the distance pulled since. */
  const finger = useRef<{ x: number; y: number; pulled: number }>(undefined);

  function refresh() {
    retryFailed();
    onRefresh?.();
  }

  function hold({ nativeEvent, currentTarget }: GestureResponderEvent) {
    const page = (currentTarget as unknown as Element).lastElementChild!;
    const [{ pageX: x, pageY: y }] = nativeEvent.touches;
    finger.current = page.scrollTop > 0 ? undefined : { x, y, pulled: 0 };
  }

  function pull({ nativeEvent }: GestureResponderEvent) {
    const from = finger.current;
    if (!from) return;
    const [{ pageX, pageY }] = nativeEvent.touches;
    const down = pageY - from.y;
    if (!from.pulled && Math.abs(pageX - from.x) > down) {
      finger.current = undefined; // The touch scrolls the page or a row in it.
      return;
    }
    from.pulled = Math.min(Math.max(down / 2, 0), DEPTH);
    setPulled(from.pulled);
  }

  function release() {
    if (finger.current?.pulled === DEPTH && !refreshing) refresh();
    finger.current = undefined;
    setPulled(0);
  }

  const depth = refreshing ? DEPTH : pulled;
  return (
    <View style={style} onTouchStart={hold} onTouchMove={pull} onTouchEnd={release} onTouchCancel={release}>
      {depth > 0 && (
        <View style={[styles.sign, { transform: [{ translateY: depth }], opacity: depth / DEPTH }]}>
          <ActivityIndicator
            aria-hidden={!refreshing}
            aria-label={phoneText('Refreshing', 'جارٍ التحديث')}
            animating={refreshing}
            hidesWhenStopped={false}
            color={tintColor}
          />
        </View>
      )}
      <Pressable
        role="button"
        onFocus={() => setFocused(true)}
        onBlur={() => setFocused(false)}
        onPress={refresh}
        style={[styles.button, !isFocused && styles.unseen]}
      >
        <Text>{phoneText('Refresh', 'تحديث')}</Text>
      </Pressable>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  sign: {
    position: 'absolute',
    top: -44,
    zIndex: 1,
    alignSelf: 'center',
    padding: 8,
    borderRadius: 20,
    backgroundColor: 'white',
    boxShadow: '0 2px 8px rgb(0 33 66 / 20%)',
    pointerEvents: 'none',
  },
  button: {
    position: 'absolute',
    top: 8,
    zIndex: 1,
    alignSelf: 'center',
    paddingHorizontal: 16,
    paddingVertical: 8,
    borderRadius: 20,
    backgroundColor: 'white',
  },
  unseen: { opacity: 0, pointerEvents: 'none' },
});
