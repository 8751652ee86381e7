import { LinearGradient } from 'expo-linear-gradient';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { t } from '../i18n';
import { Pressable } from '../platform/Pressable';
import { lineFor } from '../theme/fonts';
import { lightTheme as theme } from '../theme/palettes';
import { ofLines, ofWidth } from '../theme/sizes';
import { BodyText_14 } from '../theme/text';

const LINE = lineFor(14, ofWidth(5.27));
const MOST = ofLines(5, LINE);

function Clamped({ message }: { message: string }) {
  const [height, setHeight] = useState(MOST);
  const [isExpanded, setExpanded] = useState(false);
  const canExpand = height > MOST + LINE / 2;
  return (
    <View>
      <View style={[styles.text, { height: isExpanded ? height : Math.min(height, MOST) }]}>
        <BodyText_14
          testID="brsd_korexpandtext_title_text"
          onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}
          style={[styles.words, styles.whole]}
        >
          {message}
        </BodyText_14>
        {canExpand && !isExpanded && <LinearGradient colors={FADE} style={styles.fade} />}
      </View>
      {canExpand && (
        <Pressable role="button" onPress={() => setExpanded(!isExpanded)} style={styles.link}>
          <BodyText_14 testID="brsd_korexpandtext_readmore_text" style={[styles.words, styles.underlined]}>
            {t(isExpanded ? 'show_less_caps' : 'show_more_caps')}
          </BodyText_14>
        </Pressable>
      )}
    </View>
  );
}

/** The first five lines of a text, with a button that shows the rest. */
export function KorExpandText({ message }: { message: string }) {
  return <Clamped key={message} message={message} />;
}

/** Fades the last line into the background of the page. */
const FADE = [`${theme.app_background}00`, theme.app_background] as const;

const styles = StyleSheet.create({
  text: { overflow: 'hidden' },
  words: { lineHeight: LINE, color: theme.light_gray },
  // Absolute, because the height of the box would otherwise limit the measured height of the text.
  whole: { position: 'absolute', top: 0, start: 0, end: 0 },
  underlined: { textDecorationLine: 'underline' },
  fade: { position: 'absolute', bottom: 0, width: '100%', height: ofWidth(24.27), pointerEvents: 'none' },
  link: { alignSelf: 'flex-start', justifyContent: 'center', height: ofWidth(13) },
});
