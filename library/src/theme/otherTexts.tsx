import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { Pressable } from '../platform/Pressable';
import { lightTheme } from './palettes';
import { GUTTER, ofWidth } from './sizes';
import { BodyText_13B, boldText, text } from './text';

// For the group's other brands. Mirel's app loads only what its introduction uses.

/** The headings have the phone's default font size, unless their style sets another. */
export const HeadingLarge = boldText();
export const HeadingMedium = text();
export const BodyText_33 = text(33);
export const BodyText_33B = boldText(33);
export const BodyText_8B = boldText(8);

interface TouchProps extends Omit<ComponentProps<typeof Pressable>, 'children'> {
  children: string;
}

export const Touch_13B = ({ children, ...rest }: TouchProps) => (
  <Pressable {...rest}>
    <BodyText_13B>{children}</BodyText_13B>
  </Pressable>
);

export { Wrapper as AppWrapper } from './text';

const styles = StyleSheet.create({
  introduction: { flex: 1, backgroundColor: lightTheme.onboardWapper },
  whole: { width: '100%' },
  half: { width: '50%' },
  row: { flexDirection: 'row' },
  inset: { paddingHorizontal: GUTTER },
  start: { paddingStart: ofWidth(4.47), alignItems: 'flex-start' },
  end: { paddingEnd: ofWidth(4.47), alignItems: 'flex-end' },
});

const view = (...look: object[]) =>
  function Column({ style, ...rest }: ComponentProps<typeof View>) {
    return <View {...rest} style={[look, style]} />;
  };

export const OnBoardingWrapper = view(styles.introduction);
export const Container = view(styles.whole);
export const Row = view(styles.row);
export const Col_100 = view(styles.whole, styles.inset);
export const Col_50 = view(styles.half, styles.inset);
export const Col_50_Left = view(styles.half, styles.start);
export const Col_50_Right = view(styles.half, styles.end);
