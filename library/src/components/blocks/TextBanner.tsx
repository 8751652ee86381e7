import { StyleSheet } from 'react-native';
import { firstValue, type CmsBlock } from '../../domain/content/blocks';
import { Pressable } from '../../platform/Pressable';
import { lightTheme as theme } from '../../theme/palettes';
import { GUTTER, ofWidth } from '../../theme/sizes';
import { BodyText_13B, BodyText_16B, BodyText_18B } from '../../theme/text';
import { KorHtmlText } from './KorHtmlText';

interface Props {
  block: CmsBlock;
  onPress: () => void;
  onPressLink: (link: string) => void;
}

/** A title with a description and a button. */
export function TextBanner({ block, onPress, onPressLink }: Props) {
  const [title, subtitle, description] = [
    block.field_title,
    block.field_sub_title,
    block.field_description,
  ].map(firstValue);
  const button = block.field_button_link[0]?.title;
  return (
    <Pressable role="link" onPress={onPress} style={styles.banner}>
      {!!title && <BodyText_18B style={styles.title}>{title}</BodyText_18B>}
      {!!subtitle && <BodyText_16B style={styles.subtitle}>{subtitle}</BodyText_16B>}
      {!!description && <KorHtmlText itemData={description} onPress={onPressLink} />}
      {!!button && <BodyText_13B style={styles.button}>{button}</BodyText_13B>}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  banner: { gap: 8 },
  title: { marginHorizontal: GUTTER, color: theme.primary },
  subtitle: { marginHorizontal: GUTTER, color: theme.light_gray },
  button: {
    alignSelf: 'center',
    minWidth: ofWidth(40),
    marginTop: 8,
    paddingVertical: 12,
    paddingHorizontal: 16,
    textAlign: 'center',
    textTransform: 'uppercase',
    color: theme.white,
    backgroundColor: theme.primary,
  },
});
