import { useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { WebPage } from '../../platform/webView';
import { api_environments } from '../../api/environments';
import { lightTheme as theme } from '../../theme/palettes';

interface Props {
  videoId: string;
  videoPlayerWidth: number;
  videoPlayerHeight: number;
}

export function KorVideoPlayer({ videoId, videoPlayerWidth: width, videoPlayerHeight: height }: Props) {
  const [isLoading, setLoading] = useState(true);
  const page = `${api_environments.video_player}embed/${encodeURIComponent(videoId)}`;
  return (
    <View style={[styles.box, { width, height }]}>
      <WebPage
        url={`${page}?controls=0&showinfo=0`}
        onLoad={() => setLoading(false)}
        style={{ width, height }}
      />
      {isLoading && <ActivityIndicator color={theme.white} style={styles.loader} />}
    </View>
  );
}

const styles = StyleSheet.create({
  box: { backgroundColor: theme.black },
  loader: { position: 'absolute', inset: 0 },
});
