import { Picture } from '../../components/Picture';
import { ScrollRow } from '../../components/ScrollRow';
import type { PantyGuideData } from '../../domain/markets';
import { Pressable } from '../../platform/Pressable';
import { lightTheme as theme } from '../../theme/palettes';
import { GUTTER, ofWidth } from '../../theme/sizes';
import { BodyText_13, BodyText_16B } from '../../theme/text';
import { StyleSheet, View } from 'react-native';

interface Props {
  guide: PantyGuideData;
  /** The code of the chosen category. */
  chosen?: string;
  onChoose: (code: string) => void;
}

/** The categories of a list. */
export const PantyStrip = ({ guide, chosen, onChoose }: Props) => (
  <ScrollRow role="radiogroup" contentContainerStyle={styles.strip}>
    {guide.data.map(({ code, label, image }) => (
      <Pressable
        key={code}
        role="radio"
        aria-checked={code === chosen}
        onPress={() => onChoose(code)}
        style={styles.item}
      >
        <Picture url={image} width={ITEM} height={ITEM} />
        <BodyText_13 style={[styles.label, code === chosen && styles.chosen]}>{label}</BodyText_13>
      </Pressable>
    ))}
  </ScrollRow>
);

/** A picture, the categories of a list below it, and then the description of the chosen category. */
export function PantyGuide(props: Props) {
  const { headerImage, data } = props.guide;
  const current = data.find(({ code }) => code === props.chosen);
  return (
    <View>
      <Picture url={headerImage} width={ofWidth(100)} height={ofWidth(40)} />
      <PantyStrip {...props} />
      {current && (
        <View style={styles.about}>
          <Picture url={current.image} width={ITEM} height={ITEM} />
          <View style={styles.texts}>
            <BodyText_16B>{current.label.toUpperCase()}</BodyText_16B>
            <BodyText_13>{current.description}</BodyText_13>
          </View>
        </View>
      )}
    </View>
  );
}

const ITEM = ofWidth(25);

const styles = StyleSheet.create({
  strip: { gap: 8, paddingStart: GUTTER, paddingVertical: 12 },
  item: { width: ITEM, gap: 6 },
  label: { textAlign: 'center', color: theme.subheader },
  chosen: { color: theme.primarypink },
  about: { flexDirection: 'row', gap: 12, paddingHorizontal: GUTTER, paddingBottom: 12 },
  texts: { flex: 1, gap: 4 },
});
