import { StyleSheet } from 'react-native';
import { gradient } from '../../components/loyalty/gradient';
import { Pressable } from '../../platform/Pressable';
import { fontResize } from '../../theme/fonts';
import { fontsOrvi } from '../../theme/fontsOrvi';
import { lightTheme as theme } from '../../theme/palettes';
import { ofWidth } from '../../theme/sizes';
import { BodyText_16 } from '../../theme/text';

interface Props {
  label: string;
  isSelected: boolean;
  onPress: () => void;
}

export const KorOrviTabButton = ({ label, isSelected, onPress }: Props) => (
  <Pressable
    role="tab"
    aria-selected={isSelected}
    onPress={onPress}
    style={[styles.tab, isSelected && styles.selected]}
  >
    <BodyText_16 isFitted style={[styles.label, isSelected && styles.selectedLabel]}>
      {label}
    </BodyText_16>
  </Pressable>
);

const FILL = [theme.orviPurpleLight, theme.orviPurpleMedium, theme.orviPurpleDark];

const styles = StyleSheet.create({
  tab: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: ofWidth(12),
    paddingHorizontal: 12,
    borderWidth: 1,
    borderRadius: fontResize(28),
    borderColor: theme.orviMyAccountTabPink,
    backgroundColor: theme.white,
  },
  selected: gradient(`radial-gradient(circle 180px at 60px 50px, ${FILL.join(', ')})`),
  label: { fontFamily: fontsOrvi.OrviLight, color: theme.orviPurpleMedium },
  selectedLabel: { fontFamily: fontsOrvi.OrviBold, color: theme.white },
});
