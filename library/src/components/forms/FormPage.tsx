import { type ComponentProps, type ReactNode, useEffect, useRef } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { KorPrimaryHeader } from '../headers/KorPrimaryHeader';
import { KorLoader } from '../notices/KorLoader';
import { Notice, type Toast } from '../notices/Notice';
import { GUTTER, ofHeight } from '../../theme/sizes';
import { Wrapper } from '../../theme/text';

interface Props extends Pick<ComponentProps<typeof KorPrimaryHeader>, 'image' | 'onPress'> {
  title: string;
  /** Shown at the top of the page. */
  notice?: Toast;
  /** Covers the page with a spinner. */
  isWaiting?: boolean;
  children: ReactNode;
  testID?: string;
}

/** The page of a form. It scrolls above the keyboard, and to the top for a new notice. */
export function FormPage({ title, notice, isWaiting = false, children, testID, ...back }: Props) {
  const page = useRef<ScrollView>(null);
  const news = notice?.message;
  useEffect(() => {
    if (news) page.current?.scrollTo({ y: 0 });
  }, [news]);
  return (
    <Wrapper>
      <KorPrimaryHeader back label={title} {...back} />
      <KorLoader loading={isWaiting} isTransparent />
      <ScrollView
        ref={page}
        testID={testID}
        keyboardShouldPersistTaps="handled"
        automaticallyAdjustKeyboardInsets
      >
        {notice && <Notice {...notice} />}
        <View style={styles.page}>{children}</View>
      </ScrollView>
    </Wrapper>
  );
}

const styles = StyleSheet.create({
  page: {
    gap: ofHeight(2.5),
    paddingHorizontal: GUTTER,
    paddingTop: ofHeight(2),
    paddingBottom: ofHeight(4),
  },
});
