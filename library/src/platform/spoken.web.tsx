import type { ReactNode } from 'react';
import { StyleSheet, Text, type TextStyle } from 'react-native';

export const spokenAs = (_words: string): { 'aria-label'?: string } => ({});

export const SpokenPart = ({ children }: { children: ReactNode }) => (
  <Text style={styles.unseen}>{children}</Text>
);

const styles = StyleSheet.create({
  unseen: {
    position: 'absolute',
    width: 1,
    height: 1,
    overflow: 'hidden',
    clipPath: 'inset(50%)',
  } as TextStyle,
});
