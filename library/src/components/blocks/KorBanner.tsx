import { useCallback, useState, type ComponentProps } from 'react';
import { StyleSheet } from 'react-native';
import type { SliderItem } from '../../domain/content/blocks';
import { t } from '../../i18n';
import { Pressable } from '../../platform/Pressable';
import { ofHeight, PAGE_WIDTH } from '../../theme/sizes';
import { Picture } from '../Picture';
import { Carousel, startIndexOf } from './Carousel';
import { CarouselDots } from './CarouselDots';

interface Props {
  data: SliderItem[];
  onPress: (link?: string) => void;
  isAutoPlay?: boolean;
  resizeMode?: ComponentProps<typeof Picture>['fit'];
}

/** A carousel of pictures without texts. */
export function KorBanner({ data, onPress, isAutoPlay = true, resizeMode }: Props) {
  const [front, setFront] = useState(startIndexOf(data));
  const renderPage = useCallback(
    ({ image, deeplink }: SliderItem) => (
      <Pressable
        role="link"
        aria-label={t('Offers')}
        disabled={!deeplink}
        onPress={() => onPress(deeplink)}
        style={styles.page}
      >
        <Picture
          testID="brsd_korbanner_image"
          url={image?.url}
          fit={resizeMode}
          width={PAGE_WIDTH}
          height={ofHeight(22)}
        />
      </Pressable>
    ),
    [onPress, resizeMode],
  );
  return (
    <>
      <Carousel
        items={data}
        renderPage={renderPage}
        turnsEvery={isAutoPlay ? 6000 : undefined}
        onTurn={setFront}
      />
      {data.length > 1 && <CarouselDots count={data.length} front={front} />}
    </>
  );
}

const styles = StyleSheet.create({ page: { alignSelf: 'center' } });
