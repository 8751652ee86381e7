import { useState } from 'react';
import { PixelRatio, View } from 'react-native';
import { videoIdOf } from '../../domain/content/videoLink';
import { useFocusEffect } from '../../navigation';
import { PAGE_WIDTH } from '../../theme/sizes';
import { KorVideoPlayer } from './KorVideoPlayer';

const HEIGHT = PixelRatio.roundToNearestPixel((PAGE_WIDTH * 9) / 16);

interface Props {
  videoLink: string;
  videoPlayerWidth?: number;
  videoPlayerHeight?: number;
}

/** A video that stops when the screen loses the focus. */
export function KorVideoBlock({
  videoLink,
  videoPlayerWidth = PAGE_WIDTH,
  videoPlayerHeight = HEIGHT,
}: Props) {
  const videoId = videoIdOf(videoLink);
  const [isInFront, setInFront] = useState(true);
  useFocusEffect(() => {
    setInFront(true);
    return () => setInFront(false);
  });
  if (videoId === undefined) return null;
  const size = { videoPlayerWidth, videoPlayerHeight };
  return (
    <View style={{ width: videoPlayerWidth, height: videoPlayerHeight }}>
      {isInFront && <KorVideoPlayer videoId={videoId} {...size} />}
    </View>
  );
}
