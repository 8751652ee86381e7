import { type ReactNode, useEffect, useEffectEvent } from 'react';
import { StyleSheet, View } from 'react-native';
import { onKeyboard } from '../../platform/keyboard';

interface Props {
  keyboardVisible: (isVisible: boolean) => void;
  children: ReactNode;
}

/** Reports when the keyboard opens and closes. */
export function KorKeyboardShift({ keyboardVisible, children }: Props) {
  const report = useEffectEvent(keyboardVisible);
  useEffect(() => onKeyboard(report), []);
  return <View style={styles.page}>{children}</View>;
}

const styles = StyleSheet.create({ page: { flex: 1 } });
