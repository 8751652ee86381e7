import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { api_environments } from '../../api/environments';
import { t } from '../../i18n';
import { WebPage } from '../WebPage';
import { lightTheme as theme } from '../../theme/palettes';
import { Spinner } from '../Spinner';
import { useIsScrollIdle } from '../useIsScrollIdle';

interface Props {
  videoId: string;
  videoPlayerWidth: number;
  videoPlayerHeight: number;
}

export function KorVideoPlayer({ videoId, videoPlayerWidth: width, videoPlayerHeight: height }: Props) {
  const isScrollIdle = useIsScrollIdle();
  const [isLoading, setLoading] = useState(true);
  const page = `${api_environments.video_player}embed/${encodeURIComponent(videoId)}`;
  return (
    <View style={[styles.box, { width, height }]}>
      {isScrollIdle && (
        <WebPage
          title={t('video')}
          url={`${page}?controls=0&showinfo=0`}
          onLoad={() => setLoading(false)}
          style={{ width, height }}
        />
      )}
      {isLoading && <Spinner color={theme.white} style={styles.loader} />}
    </View>
  );
}

const styles = StyleSheet.create({
  box: { backgroundColor: theme.black },
  loader: { position: 'absolute', inset: 0 },
});
