import { StyleSheet, View } from 'react-native';
import { gradient } from '../../components/loyalty/gradient';
import { tierColoursOf } from '../../components/loyalty/tierColours';
import { textOf } from '../../i18n';
import { isRTL } from '../../platform/direction';
import { fontsOrvi } from '../../theme/fontsOrvi';
import { lightTheme as theme } from '../../theme/palettes';
import { ofWidth } from '../../theme/sizes';
import { BodyText_16 } from '../../theme/text';

interface Props {
  /** The codes of the member's tier and of the next one. */
  tier: string;
  next: string;
  /** The progress towards the next tier, in per cent. */
  percent: number;
}

const towardsEnd = (colours: readonly string[]) =>
  gradient(`linear-gradient(${isRTL ? 'to left' : 'to right'}, ${colours.join(', ')})`);

/** The member's position between their tier and the next one. */
export function KorOrviTierSlider({ tier, next, percent }: Props) {
  const dot = percent - 3;
  const name = [styles.name, dot < 10 && styles.besideDot];
  return (
    <View
      role="progressbar"
      aria-label={`${textOf(tier)} – ${textOf(next)}`}
      aria-valuemin={0}
      aria-valuemax={100}
      aria-valuenow={Math.round(percent)}
      style={styles.slider}
    >
      <View style={styles.track}>
        <BodyText_16 style={name}>{textOf(tier)}</BodyText_16>
        {/* Covers the dark name with a white one, as far as the progress reaches. */}
        <View
          aria-hidden
          style={[styles.fill, towardsEnd(tierColoursOf(tier).gradient), { width: `${percent}%` }]}
        >
          <BodyText_16 style={[name, styles.white]}>{textOf(tier)}</BodyText_16>
        </View>
        {dot < 99 && (
          <View
            style={[styles.dot, { start: `${Math.max(dot, 0)}%` }, dot >= 10 && dot <= 25 && styles.overName]}
          />
        )}
      </View>
      {/* Always in the colours of the second tier, also when the next tier is the third. */}
      <View style={[styles.next, towardsEnd(tierColoursOf('Tier2').gradient)]}>
        <BodyText_16 isFitted style={[styles.nextName, styles.white]}>
          {textOf(next)}
        </BodyText_16>
      </View>
    </View>
  );
}

const HEIGHT = 50;
const DOT = 18;

const styles = StyleSheet.create({
  slider: {
    flexDirection: 'row',
    height: HEIGHT,
    borderRadius: 10,
    overflow: 'hidden',
    backgroundColor: theme.orviProgressBarGray,
  },
  track: { justifyContent: 'center', width: '70%' },
  fill: { position: 'absolute', start: 0, justifyContent: 'center', height: HEIGHT, overflow: 'hidden' },
  // A fixed width, so that the white name in the fill lies exactly over the dark one on the track.
  name: {
    width: ofWidth(50),
    paddingStart: 12,
    fontFamily: fontsOrvi.OrviPTSansBold,
    color: theme.black,
  },
  besideDot: { paddingStart: 46 },
  white: { color: theme.white },
  dot: {
    position: 'absolute',
    top: (HEIGHT - DOT) / 2,
    width: DOT,
    height: DOT,
    borderWidth: 2,
    borderRadius: DOT / 2,
    borderColor: theme.white,
    backgroundColor: theme.orviPromoBlue,
  },
  overName: { opacity: 0.5 },
  next: { flex: 1, alignItems: 'flex-end', justifyContent: 'center', paddingHorizontal: 12 },
  nextName: { fontFamily: fontsOrvi.OrviPTSansBold },
});
