import { StyleSheet, View } from 'react-native';
import type { BlockButtons } from '../../domain/content/blocks';
import { lightTheme as theme } from '../../theme/palettes';
import { ofWidth } from '../../theme/sizes';
import { BodyText_12, BodyText_13B, BodyText_16B } from '../../theme/text';

/** The two lines and the link text below a banner's picture. */
export function BannerTexts({ buttons, id }: { buttons: BlockButtons; id?: string }) {
  const { text_1, text_2, title } = buttons;
  return (
    <View style={styles.box}>
      {text_1 && (
        <BodyText_16B testID={id && `${id}_text`} style={styles.title}>
          {text_1}
        </BodyText_16B>
      )}
      {text_2 && <BodyText_12 style={styles.text}>{text_2}</BodyText_12>}
      {title && (
        <BodyText_13B testID={id && `${id}_link`} style={styles.link}>
          {title}
        </BodyText_13B>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  box: { alignItems: 'center', gap: 6, padding: 16, backgroundColor: theme.white },
  title: { textAlign: 'center', color: theme.primary },
  text: { textAlign: 'center', color: theme.light_gray },
  link: {
    minWidth: ofWidth(40),
    marginTop: 6,
    paddingVertical: 10,
    paddingHorizontal: 16,
    textAlign: 'center',
    textTransform: 'uppercase',
    color: theme.primary,
    backgroundColor: theme.selectionBox,
  },
});
