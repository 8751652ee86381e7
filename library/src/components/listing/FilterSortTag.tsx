import { StyleSheet, View } from 'react-native';
import { t } from '../../i18n';
import { Pressable } from '../../platform/Pressable';
import { lightTheme as theme } from '../../theme/palettes';
import { ofWidth } from '../../theme/sizes';
import { BodyText_14 } from '../../theme/text';
import { variants } from '../../variants';
import { Icon } from '../Icon';
import { filterText } from './filterText';
import { SLPImages } from './SLPImages';

interface Props {
  label: string;
  onPressCloseTag: () => void;
}

/** A chip for a selected filter, with a button that removes it. */
export function FilterSortTag({ label, onPressCloseTag }: Props) {
  const caption = filterText(label);
  return (
    <View style={styles.tag}>
      <BodyText_14 numberOfLines={1} style={styles.caption}>
        {caption}
      </BodyText_14>
      <Pressable
        role="button"
        aria-label={`${t('remove')} ${caption}`}
        onPress={onPressCloseTag}
        style={styles.close}
      >
        <Icon source={SLPImages.closeSmall} style={styles.cross} />
      </Pressable>
      {variants.isTagPressable && (
        <Pressable aria-hidden tabIndex={-1} onPress={onPressCloseTag} style={StyleSheet.absoluteFill} />
      )}
    </View>
  );
}

const HEIGHT = ofWidth(10.67);

const styles = StyleSheet.create({
  tag: { flexDirection: 'row', maxWidth: '100%', height: HEIGHT, backgroundColor: theme.filterTagTextBG },
  caption: {
    flexShrink: 1,
    alignSelf: 'center',
    paddingHorizontal: ofWidth(3.87),
    color: theme.filterTagText,
  },
  close: {
    width: HEIGHT,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: theme.filterTagImageBG,
  },
  cross: { width: ofWidth(4), height: ofWidth(4) },
});
