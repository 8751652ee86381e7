import { StyleSheet, View } from 'react-native';
import { lightTheme as theme } from '../../theme/palettes';
import { atMostLines, ofHeight, ofWidth } from '../../theme/sizes';
import { BodyText_11 } from '../../theme/text';
import { Picture } from '../Picture';

/** The first two labels of a product, over its picture. Only the first one shows its own picture. */
export function ProductLabels({ labels }: { labels: { text?: string; image?: string }[] }) {
  const texts = labels.slice(0, 2).filter(({ text }) => text);
  const image = labels[0]?.image;
  return (
    <>
      {image && (
        <View style={styles.picture}>
          <Picture fit="contain" url={image} width={ofWidth(9)} height={ofHeight(5)} />
        </View>
      )}
      {texts.length > 0 && (
        <View style={styles.texts}>
          {texts.map(({ text }, index) => (
            <BodyText_11
              key={index}
              numberOfLines={atMostLines(1)}
              style={[styles.text, index > 0 && styles.second]}
            >
              {text}
            </BodyText_11>
          ))}
        </View>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  picture: { position: 'absolute', top: 4, start: 4 },
  texts: { position: 'absolute', bottom: 0, start: 0, alignItems: 'flex-start', gap: 2, maxWidth: '80%' },
  text: { paddingHorizontal: 8, paddingVertical: 3, color: theme.btn_text, backgroundColor: theme.alert },
  second: { backgroundColor: theme.offer_two },
});
