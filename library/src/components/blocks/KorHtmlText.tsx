import { useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { getWebShopUrls } from '../../api/environments';
import { videoIdOf } from '../../domain/content/videoLink';
import { articleParts, linkInArticle, type ArticlePart, type Span } from '../../domain/shop/article';
import { t } from '../../i18n';
import { isRTL } from '../../platform/direction';
import { lineFor } from '../../theme/fonts';
import { lightTheme as theme } from '../../theme/palettes';
import { GUTTER, ofWidth, PAGE_WIDTH } from '../../theme/sizes';
import { BodyText_14, BodyText_14B, BodyText_17B, BodyText_18B } from '../../theme/text';
import { WebPage } from '../WebPage';
import { KorShopPromoImage } from './KorShopPromoImage';
import { KorVideoBlock } from './KorVideoBlock';

interface Props {
  itemData: string;
  /** Called with a link inside the app. */
  onPress: (link: string) => void;
}

/** Returns the function that opens a link; undefined if the app has no page for the link. */
function openerOf(href: string | undefined, onPress: Props['onPress']) {
  const link = href && linkInArticle(href, getWebShopUrls());
  return link ? () => onPress(link) : undefined;
}

/** Bold Arabic letters are hard to read when they are small. */
const BoldText = isRTL ? BodyText_18B : BodyText_14B;

interface WordsProps {
  span: Span;
  onPress: Props['onPress'];
  /** The text component of the heading, if the text is in one. */
  Heading?: typeof BodyText_17B;
}

function Words({ span: { text, isBold, isItalic, href }, onPress, Heading }: WordsProps) {
  const Text = Heading ?? (isBold ? BoldText : BodyText_14);
  const open = openerOf(href, onPress);
  return (
    <Text role={open && 'link'} onPress={open} style={[isItalic && styles.italic, open && styles.link]}>
      {text}
    </Text>
  );
}

function Part({ part, onPress }: { part: ArticlePart; onPress: Props['onPress'] }) {
  switch (part.kind) {
    case 'picture':
      return <KorShopPromoImage picture={part} onPress={openerOf(part.href, onPress)} />;
    case 'frame':
      if (videoIdOf(part.url)) return <KorVideoBlock videoLink={part.url} />;
      return <WebPage title={t('video')} url={part.url} onLoad={() => {}} style={styles.frame} />;
    case 'heading': {
      const Heading = part.isSmall ? BodyText_14B : BodyText_17B;
      return (
        <Heading role="heading" style={[styles.heading, part.isCentred && styles.centred]}>
          {part.spans.map((span, index) => (
            <Words key={index} Heading={Heading} span={span} onPress={onPress} />
          ))}
        </Heading>
      );
    }
    case 'paragraph':
      return (
        <View style={styles.paragraph}>
          {part.mark && <BodyText_14 style={styles.text}>{part.mark}</BodyText_14>}
          <BodyText_14
            style={[
              styles.text,
              part.spans.some(({ isBold }) => isBold) && styles.partlyBold,
              styles.words,
              part.isCentred && styles.centred,
            ]}
          >
            {part.spans.map((span, index) => (
              <Words key={index} span={span} onPress={onPress} />
            ))}
          </BodyText_14>
        </View>
      );
  }
}

/** Shows HTML that the shop's editors have written, as native text. */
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

const LINE = 22;

const styles = StyleSheet.create({
  article: { gap: 10, marginHorizontal: GUTTER },
  heading: { marginTop: 10, color: theme.black },
  paragraph: { flexDirection: 'row', gap: 8 },
  text: { lineHeight: lineFor(14, LINE), color: theme.black },
  partlyBold: { lineHeight: lineFor(18, LINE) },
  words: { flex: 1 },
  centred: { textAlign: 'center' },
  italic: { fontStyle: 'italic' },
  link: { color: theme.primary, textDecorationLine: 'underline' },
  frame: { width: PAGE_WIDTH, height: ofWidth(45) },
});
