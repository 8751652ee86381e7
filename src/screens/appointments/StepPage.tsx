import { FootButton } from 'brisalde/components/buttons/FootButton';
import { FormScrollView } from 'brisalde/platform/FormScrollView';
import { lightTheme as theme } from 'brisalde/theme/palettes';
import { GUTTER, ofHeight } from 'brisalde/theme/sizes';
import { BodyText_14B } from 'brisalde/theme/text';
import { type ComponentProps, type ReactNode, useRef } from 'react';
import { ScrollView, StyleSheet } from 'react-native';

export const Heading = ({ text }: { text: string }) => (
  <BodyText_14B role="heading" style={styles.heading}>
    {text}
  </BodyText_14B>
);

interface Props {
  /** The button that completes the step. */
  button: ComponentProps<typeof FootButton>;
  /** Scrolls to what is added at the end. */
  isGrowing?: boolean;
  children: ReactNode;
}

/** A step that scrolls above its button. */
export function StepPage({ button, isGrowing, children }: Props) {
  const page = useRef<ScrollView>(null);
  return (
    <>
      <FormScrollView
        ref={page}
        onContentSizeChange={() => {
          // An animated scroll would stop when a drop-down list closes and returns the focus.
          if (isGrowing) page.current?.scrollToEnd({ animated: false });
        }}
        contentContainerStyle={styles.page}
      >
        {children}
      </FormScrollView>
      <FootButton {...button} />
    </>
  );
}

const styles = StyleSheet.create({
  page: { gap: ofHeight(2), paddingHorizontal: GUTTER, paddingTop: ofHeight(1), paddingBottom: ofHeight(3) },
  heading: { color: theme.primary },
});
