import { useState } from 'react';
import { Animated, StyleSheet, View, type ViewStyle } from 'react-native';
import type { ProductPicture } from '../../domain/product/detail';
import { getProductImageURL } from '../../domain/product/productImages';
import { windowHeight, windowWidth } from '../../platform/device';
import { RemoteImage } from '../../platform/RemoteImage';
import { lightTheme as theme } from '../../theme/palettes';
import { ofHeight } from '../../theme/sizes';
import { Picture } from '../../components/Picture';
import { KorDotsPagination } from './KorDotsPagination';
import { createGestures } from './pictureTouches';

interface Props {
  images: ProductPicture[];
  first: number;
}

/** A full-screen picture viewer with pinch and double-tap zoom. */
export function KorImgCarouselWithImg({ images, first }: Props) {
  const [active, setActive] = useState(first);
  const [{ pictures, row, turnTo, panHandlers }] = useState(() =>
    createGestures(images.length, first, setActive),
  );
  return (
    <View style={styles.viewer}>
      <View {...panHandlers} style={styles.touched}>
        <Animated.View style={[styles.row, { transform: [{ translateX: row }] }]}>
          {images.map(({ url }, place) => (
            <View key={place} aria-hidden={place !== active} style={styles.page}>
              {Math.abs(place - active) < 2 && (
                <Animated.View
                  testID="brsd_korimgcarouselwithimg_image"
                  style={{ transform: pictures[place].transform }}
                >
                  {/* The cached picture of the product page is shown until the large one has loaded. */}
                  <Picture
                    fit="contain"
                    url={getProductImageURL(url, 'PDPL')}
                    width={windowWidth}
                    height={windowHeight}
                    onLoad={(size) => (pictures[place].size = size)}
                  />
                  <RemoteImage isLarge fit="contain" url={url} />
                </Animated.View>
              )}
            </View>
          ))}
        </Animated.View>
      </View>
      {images.length > 1 && (
        <View style={styles.dots}>
          <KorDotsPagination
            isFullWidth
            length={images.length}
            active={active}
            onPress={turnTo}
            activeDotWidth={10}
            activeColor={theme.decorate_line}
          />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  viewer: {
    position: 'absolute',
    top: 0,
    width: windowWidth,
    height: windowHeight,
    overflow: 'hidden',
    backgroundColor: theme.white,
  },
  // Keeps the browser from scrolling and zooming the page.
  touched: { flex: 1, touchAction: 'none', userSelect: 'none' } as ViewStyle,
  row: { flexDirection: 'row', pointerEvents: 'none' },
  page: { width: windowWidth, height: windowHeight, overflow: 'hidden' },
  dots: { position: 'absolute', bottom: ofHeight(4), start: 0, end: 0 },
});
