import { useLayoutEffect, useRef } from 'react';
import { StyleSheet, Text, type TextProps, type TextStyle } from 'react-native';

export function FittedText({ numberOfLines: _, style, ...rest }: TextProps) {
  const text = useRef<Text>(null);
  const { fontSize = 14 } = StyleSheet.flatten(style) ?? {};
  useLayoutEffect(() => {
    const element = text.current as unknown as HTMLElement;
    element.style.fontSize = `${fontSize}px`;
    const { clientWidth: room, scrollWidth: needed } = element;
    if (needed > room) element.style.fontSize = `${(fontSize * room) / needed}px`;
  });
  return <Text ref={text} {...rest} style={[style, styles.fitted, { fontSize }]} />;
}

const styles = StyleSheet.create({ fitted: { maxWidth: '100%', whiteSpace: 'pre' } as TextStyle });
