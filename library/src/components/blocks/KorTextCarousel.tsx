import { useCallback, useMemo } from 'react';
import { StyleSheet } from 'react-native';
import { messageIn, type Message } from '../../domain/content/messages';
import { Pressable } from '../../platform/Pressable';
import { lightTheme as theme } from '../../theme/palettes';
import { atMostLines, ofWidth, PAGE_WIDTH } from '../../theme/sizes';
import { BodyText_13 } from '../../theme/text';
import { Carousel } from './Carousel';

interface Props {
  /** HTML paragraphs. */
  data: string[];
  /** Called with the link of the tapped line, or an empty string. */
  onPress: (href: string) => void;
}

/** A carousel of short messages. */
export function KorTextCarousel({ data, onPress }: Props) {
  const messages = useMemo(() => data.flatMap((html) => messageIn(html) ?? []), [data]);
  const renderPage = useCallback(
    ({ text, href }: Message) => (
      <Pressable role={href ? 'link' : undefined} onPress={() => onPress(href)} style={styles.box}>
        <BodyText_13 numberOfLines={atMostLines(1)} style={styles.line}>
          {text}
        </BodyText_13>
      </Pressable>
    ),
    [onPress],
  );
  return <Carousel items={messages} renderPage={renderPage} pageWidth={ofWidth(93)} turnsEvery={5000} />;
}

const styles = StyleSheet.create({
  box: {
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
    width: PAGE_WIDTH,
    minHeight: ofWidth(8),
    borderRadius: ofWidth(10),
    backgroundColor: theme.tertiary,
  },
  line: { width: '100%', paddingHorizontal: ofWidth(3), textAlign: 'center', color: theme.primary },
});
