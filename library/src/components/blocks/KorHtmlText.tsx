import { useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { webShop } from '../../api/environments';
import { videoIdOf } from '../../domain/content/videoLink';
import { getDynamicImageHeight } from '../../domain/pictures';
import { articleParts, linkInArticle, type ArticlePart, type Span } from '../../domain/shop/article';
import { t } from '../../i18n';
import { WebPage } from '../../platform/webView';
import { lightTheme as theme } from '../../theme/palettes';
import { GUTTER, ofHeight, PAGE_WIDTH } from '../../theme/sizes';
import { BodyText_14, BodyText_14B, BodyText_17B } from '../../theme/text';
import { Picture } from '../Picture';
import { KorVideoBlock } from './KorVideoBlock';

interface Props {
  itemData: string;
  /** Called with a link inside the app. */
  onPress: (link: string) => void;
}

function Words({
  span: { text, isBold, isItalic, href },
  onPress,
}: {
  span: Span;
  onPress: Props['onPress'];
}) {
  const Text = isBold ? BodyText_14B : BodyText_14;
  const link = href && linkInArticle(href, webShop.addresses);
  return (
    <Text
      role={link ? 'link' : undefined}
      onPress={link ? () => onPress(link) : undefined}
      style={[isItalic && styles.italic, !!link && styles.link]}
    >
      {text}
    </Text>
  );
}

function Part({ part, onPress }: { part: ArticlePart; onPress: Props['onPress'] }) {
  switch (part.kind) {
    case 'picture': {
      const { url, width, height } = part;
      return (
        <Picture
          fit="contain"
          url={url}
          width={PAGE_WIDTH}
          height={getDynamicImageHeight(height, width, PAGE_WIDTH)}
        />
      );
    }
    case 'frame':
      if (videoIdOf(part.url)) return <KorVideoBlock videoLink={part.url} />;
      return <WebPage title={t('video')} url={part.url} onLoad={() => {}} style={styles.frame} />;
    case 'heading':
      return (
        <BodyText_17B role="heading" style={[styles.heading, part.isCentred && styles.centred]}>
          {part.spans.map(({ text }) => text).join('')}
        </BodyText_17B>
      );
    case 'paragraph':
      return (
        <View style={styles.paragraph}>
          {part.mark && <BodyText_14 style={styles.text}>{part.mark}</BodyText_14>}
          <BodyText_14 style={[styles.text, styles.words, part.isCentred && styles.centred]}>
            {part.spans.map((span, index) => (
              <Words key={index} span={span} onPress={onPress} />
            ))}
          </BodyText_14>
        </View>
      );
  }
}

/** The HTML of an editor as native text. */
export function KorHtmlText({ itemData, onPress }: Props) {
  const parts = useMemo(() => articleParts(itemData), [itemData]);
  return (
    <View style={styles.article}>
      {parts.map((part, index) => (
        <Part key={index} part={part} onPress={onPress} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  article: { gap: 10, marginHorizontal: GUTTER },
  heading: { marginTop: 10, color: theme.black },
  paragraph: { flexDirection: 'row', gap: 8 },
  text: { lineHeight: 22, color: theme.black },
  words: { flex: 1 },
  centred: { textAlign: 'center' },
  italic: { fontStyle: 'italic' },
  link: { color: theme.primary, textDecorationLine: 'underline' },
  frame: { width: PAGE_WIDTH, height: ofHeight(45) },
});
