import { useCallback, useState } from 'react';
import { StyleSheet } from 'react-native';
import type { BlockButtons, SliderItem } from '../../domain/content/blocks';
import { getDynamicImageHeight } from '../../domain/pictures';
import { arabicDigits } from '../../domain/texts';
import { isRTL } from '../../platform/direction';
import { Pressable } from '../../platform/Pressable';
import { PAGE_WIDTH } from '../../theme/sizes';
import { BannerTexts } from './BannerTexts';
import { Carousel, startIndexOf } from './Carousel';
import { CarouselDots } from './CarouselDots';
import { Picture } from '../Picture';

interface Props {
  banner: SliderItem[];
  onPress: (link?: string) => void;
}

const localised = (buttons: BlockButtons) =>
  isRTL
    ? { ...buttons, text_1: arabicDigits(buttons.text_1), text_2: arabicDigits(buttons.text_2) }
    : buttons;

/** A carousel of large banners. */
export function KorHeroBanner({ banner, onPress }: Props) {
  const [front, setFront] = useState(startIndexOf(banner));
  const renderPage = useCallback(
    ({ image, buttons, deeplink }: SliderItem) =>
      image &&
      buttons && (
        <Pressable role="link" onPress={() => onPress(deeplink)} style={styles.page}>
          <Picture
            testID="brsd_korherobanner_image"
            url={image.url}
            width={PAGE_WIDTH}
            height={getDynamicImageHeight(image.height, image.width, PAGE_WIDTH)}
          />
          <BannerTexts id="brsd_korherobanner" buttons={localised(buttons)} />
        </Pressable>
      ),
    [onPress],
  );
  return (
    <>
      <Carousel
        testID="brsd_korcarousel"
        items={banner}
        renderPage={renderPage}
        turnsEvery={6000}
        onTurn={setFront}
      />
      {banner.length > 1 && banner.every(({ image, buttons }) => image && buttons) && (
        <CarouselDots count={banner.length} front={front} />
      )}
    </>
  );
}

const styles = StyleSheet.create({ page: { alignSelf: 'center' } });
