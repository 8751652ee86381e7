import { type ComponentProps, type ReactNode, useEffect, useRef } from 'react';
import { ScrollView, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { KorPrimaryHeader } from '../headers/KorPrimaryHeader';
import { KorLoader } from '../notices/KorLoader';
import { Notice, type NoticeProps } from '../notices/Notice';
import { FormScrollView } from '../../platform/FormScrollView';
import { GUTTER, ofHeight } from '../../theme/sizes';
import { Wrapper } from '../../theme/text';

interface ContentProps {
  /** Shown above the form. */
  notice?: NoticeProps;
  /** Covers the screen with a spinner. */
  isWaiting?: boolean;
  /** Handles the phone's back button while the screen is covered. By default it does nothing. */
  onBack?: () => void;
  /** The style of the view around the fields. */
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
  testID?: string;
}

/** A form that scrolls, and isn't covered by the keyboard. A new notice scrolls it to the top. */
export function FormContent({ notice, isWaiting = false, onBack, style, children, testID }: ContentProps) {
  const page = useRef<ScrollView>(null);
  const news = notice?.message;
  useEffect(() => {
    if (news) page.current?.scrollTo({ y: 0 });
  }, [news]);
  return (
    <>
      <KorLoader loading={isWaiting} isTransparent onBack={onBack} />
      <FormScrollView ref={page} testID={testID}>
        {notice && <Notice {...notice} />}
        <View style={[styles.page, style]}>{children}</View>
      </FormScrollView>
    </>
  );
}

interface Props extends ContentProps, Pick<ComponentProps<typeof KorPrimaryHeader>, 'image' | 'onPress'> {
  title: string;
}

/** The page of a form, with its header. */
export const FormPage = ({ title, image, onPress, ...content }: Props) => (
  <Wrapper>
    <KorPrimaryHeader back label={title} image={image} onPress={onPress} />
    <FormContent {...content} />
  </Wrapper>
);

const styles = StyleSheet.create({
  page: {
    gap: ofHeight(2.5),
    paddingHorizontal: GUTTER,
    paddingTop: ofHeight(2),
    paddingBottom: ofHeight(4),
  },
});
