import { StyleSheet, Text, type TextProps, type TextStyle } from 'react-native';

export const spokenAs = (_words: string): { 'aria-label'?: string } => ({});

export const SpokenPart = ({ role, children }: Pick<TextProps, 'role' | 'children'>) => (
  <Text role={role} style={styles.unseen}>
    {children}
  </Text>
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
