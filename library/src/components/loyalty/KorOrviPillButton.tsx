import { StyleSheet, View } from 'react-native';
import { Pressable } from '../../platform/Pressable';
import { fontResize } from '../../theme/fonts';
import { fontsOrvi } from '../../theme/fontsOrvi';
import { lightTheme as theme } from '../../theme/palettes';
import { ofWidth } from '../../theme/sizes';
import { BodyText_16 } from '../../theme/text';
import { gradient } from './gradient';

interface Props {
  label: string;
  /** A number immediately before the label. */
  numbers?: string | number;
  onPress: () => void;
  /** True: white with a coloured border. False: filled. By default the pill is translucent. */
  isOutLine?: boolean;
  /** Makes a filled pill translucent. */
  stretch?: boolean;
  testID?: string;
}

/** The small round button of the loyalty banners. */
export function KorOrviPillButton({ label, numbers, onPress, isOutLine, stretch, testID }: Props) {
  const isFilled = isOutLine === false && !stretch;
  return (
    <Pressable
      testID={testID}
      role="button"
      onPress={onPress}
      style={[styles.pill, isOutLine ? styles.ring : isFilled ? styles.filled : styles.translucent]}
    >
      <View style={[styles.body, isOutLine && styles.white]}>
        <BodyText_16 style={[styles.label, isOutLine && styles.pink]}>
          <BodyText_16 style={[styles.figure, isOutLine && styles.purple]}>{numbers}</BodyText_16>
          {label}
        </BodyText_16>
      </View>
    </Pressable>
  );
}

const ROUND = fontResize(28);
const COLOURS = `${theme.orviPurpleLight}, ${theme.orviPurpleMedium}`;

const styles = StyleSheet.create({
  pill: { width: '100%', padding: 2, borderRadius: ROUND },
  filled: gradient(`radial-gradient(circle 120px at 60px 50px, ${COLOURS}, ${theme.orviPurpleDark})`),
  ring: gradient(`linear-gradient(90deg, ${COLOURS})`),
  translucent: gradient(`linear-gradient(${theme.orviBannerBtnGred1}, ${theme.orviBannerBtnGred2})`),
  body: { justifyContent: 'center', height: ofWidth(10.26), borderRadius: ROUND },
  white: { backgroundColor: theme.white },
  label: { textAlign: 'center', fontFamily: fontsOrvi.OrviPTSansBold, color: theme.white },
  pink: { color: theme.orviPinkBtn },
  figure: { fontFamily: fontsOrvi.OrviPTSansBoldNumber, color: theme.white },
  purple: { color: theme.orviPurpleMedium },
});
