import { useLayoutEffect, useRef } from 'react';
import { StyleSheet, Text, type TextProps, type TextStyle } from 'react-native';

/**
 * Shrinks texts that are too long. The browser calls this observer after the layout and before painting. Reading the
 * sizes in an effect would force a layout for each text.
 */
const fitting = new ResizeObserver((entries) => {
  const texts = entries.map(({ target: { clientWidth, scrollWidth } }) => ({ clientWidth, scrollWidth }));
  texts.forEach(({ clientWidth, scrollWidth }, index) => {
    const element = entries[index].target as HTMLElement;
    fitting.unobserve(element);
    if (scrollWidth <= clientWidth) return;
    element.style.fontSize = `${(parseFloat(element.style.fontSize) * clientWidth) / scrollWidth}px`;
  });
});

export function FittedText({ numberOfLines: _, style, ...rest }: TextProps) {
  const text = useRef<Text>(null);
  const { fontSize = 14 } = StyleSheet.flatten(style) ?? {};
  useLayoutEffect(() => {
    const element = text.current as unknown as HTMLElement;
    element.style.fontSize = `${fontSize}px`;
    fitting.observe(element);
    return () => fitting.unobserve(element);
  });
  return <Text ref={text} {...rest} style={[style, styles.fitted, { fontSize }]} />;
}

const styles = StyleSheet.create({ fitted: { maxWidth: '100%', whiteSpace: 'pre' } as TextStyle });
