import { Keyboard, StyleSheet, View } from 'react-native';
import { Pressable } from '../../platform/Pressable';
import { lightTheme as theme } from '../../theme/palettes';
import { ofHeight } from '../../theme/sizes';
import { BodyText_13 } from '../../theme/text';

interface Props {
  tab1title: string;
  tab2title: string;
  selectedIndex: 0 | 1;
  onPressTab: (index: 0 | 1) => void;
}

/** A segmented control with two tabs. */
export const KorSegmentView = ({ tab1title, tab2title, selectedIndex, onPressTab }: Props) => (
  <View testID="brsd_segment_view" role="tablist" style={styles.tabs}>
    {([tab1title, tab2title] as const).map((title, place) => {
      const index = place as 0 | 1;
      const isSelected = index === selectedIndex;
      return (
        <Pressable
          key={title}
          role="tab"
          aria-selected={isSelected}
          onPress={() => {
            Keyboard.dismiss();
            onPressTab(index);
          }}
          style={[styles.tab, isSelected && styles.selected]}
        >
          <BodyText_13 style={[styles.title, isSelected && styles.selectedTitle]}>{title}</BodyText_13>
        </Pressable>
      );
    })}
  </View>
);

const styles = StyleSheet.create({
  tabs: {
    flexDirection: 'row',
    borderWidth: 1,
    borderRadius: 4,
    overflow: 'hidden',
    borderColor: theme.btn_border,
    backgroundColor: theme.white,
  },
  tab: { flex: 1, justifyContent: 'center', minHeight: ofHeight(5) },
  selected: { backgroundColor: theme.btn_bg },
  title: { textAlign: 'center', color: theme.btn_bg },
  selectedTitle: { color: theme.btn_text },
});
