import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import closeIcon from '../../../assets/images/close/close.png';
import { getBaseURL } from '../../api/environments';
import { t } from '../../i18n';
import { Pressable } from '../../platform/Pressable';
import { HtmlPage } from '../../platform/webView';
import { lightTheme as theme } from '../../theme/palettes';
import { Icon } from '../../components/Icon';
import { KorLoader } from '../../components/notices/KorLoader';

/** Plays once, muted. A film that can't be played counts as ended. */
const filmPage = (url: string, height: number) => `<!doctype html>
<meta name="viewport" content="width=device-width">
<style>
body { margin: 0; background: #000 }
video { display: block; width: 100%; height: ${height}px; object-fit: cover }
</style>
<video muted playsinline></video>
<script>
var film = document.querySelector('video');
['playing', 'ended', 'error'].forEach(function (event) {
  film.addEventListener(event, function () { ReactNativeWebView.postMessage(event) });
});
film.src = ${JSON.stringify(url).replace(/</g, '\\u003c')};
// An iPhone in low power mode refuses.
film.play().catch(function () { ReactNativeWebView.postMessage('error') });
</script>`;

interface Props {
  url: string;
  onPlay: () => void;
  /** The film has ended or was closed. */
  onEnd: () => void;
}

const ignore = () => {};

/** How long to wait for the film to start, in milliseconds. */
const TIME_OUT = 5000;

/** A film shown in place of the page until it ends. */
export function KorBagVideo({ url, onPlay, onEnd }: Props) {
  const [height, setHeight] = useState(0);
  const [isPlaying, setPlaying] = useState(false);
  const giveUp = useEffectEvent(onEnd);
  useEffect(() => {
    if (isPlaying) return;
    const timer = setTimeout(() => giveUp(), TIME_OUT);
    return () => clearTimeout(timer);
  }, [isPlaying]);
  function receive(event: string) {
    if (event !== 'playing') return onEnd();
    setPlaying(true);
    onPlay();
  }
  return (
    <View onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)} style={styles.place}>
      {height > 0 && (
        <HtmlPage
          title={t('video')}
          html={filmPage(url, height)}
          baseUrl={getBaseURL()}
          onLink={ignore}
          onMessage={receive}
          onLoad={ignore}
        />
      )}
      {!isPlaying && (
        <View style={styles.loader}>
          <KorLoader loading color={theme.white} />
        </View>
      )}
      <Pressable role="button" aria-label={t('cancel')} hitSlop={8} onPress={onEnd} style={styles.close}>
        <Icon source={closeIcon} color={theme.white} style={styles.cross} />
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  place: { flex: 1, overflow: 'hidden', backgroundColor: theme.black },
  loader: { position: 'absolute', inset: 0 },
  close: {
    position: 'absolute',
    top: 20,
    start: 20,
    padding: 10,
    borderRadius: 18,
    backgroundColor: theme.light_gray,
  },
  cross: { width: 16, height: 16 },
});
