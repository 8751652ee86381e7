import type { ReactNode } from 'react';
import { View } from 'react-native';
import { FormScrollView } from '../../platform/FormScrollView';
import { lightTheme as theme } from '../../theme/palettes';
import { ofWidth } from '../../theme/sizes';
import { styleSet } from '../../theme/styleSets';
import { Sheet } from '../Sheet';

interface Props {
  styles: typeof signupStyles;
  title: string;
  onClose: () => void;
  /** Stays at the bottom of the sheet when there is space. */
  footer: ReactNode;
  children: ReactNode;
}

/** The sheet of a loyalty form. */
export const OrviSheet = ({ styles, title, onClose, footer, children }: Props) => (
  <Sheet isTall isForm title={title} onClose={onClose}>
    <FormScrollView contentContainerStyle={styles.page}>
      <View style={styles.InputContainer}>{children}</View>
      <View style={styles.footer}>{footer}</View>
    </FormScrollView>
  </Sheet>
);

const INSET = ofWidth(6.4);

const sheet = {
  page: { flexGrow: 1, justifyContent: 'space-between', gap: INSET, paddingHorizontal: INSET },
  InputContainer: { gap: INSET, backgroundColor: theme.app_background_orvi },
  footer: { alignItems: 'center', gap: ofWidth(3) },
} as const;

export const signupStyles = styleSet('SignupStyles', sheet);
export const linkupStyles = styleSet('LinkupStyles', sheet);
