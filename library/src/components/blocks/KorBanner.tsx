import { useCallback, useState } from 'react';
import { StyleSheet } from 'react-native';
import type { SliderItem } from '../../domain/content/blocks';
import { t } from '../../i18n';
import { Pressable } from '../../platform/Pressable';
import { ofHeight, PAGE_WIDTH } from '../../theme/sizes';
import { Picture } from '../Picture';
import { Carousel, firstOf } from './Carousel';
import { CarouselDots } from './CarouselDots';

interface Props {
  data: SliderItem[];
  onPress: (link?: string) => void;
}

/** Pictures without texts that take turns. */
export function KorBanner({ data, onPress }: Props) {
  const [front, setFront] = useState(firstOf(data));
  const renderPage = useCallback(
    ({ image, deeplink }: SliderItem) => (
      <Pressable
        role="link"
        aria-label={t('Offers')}
        disabled={!deeplink}
        onPress={() => onPress(deeplink)}
        style={styles.page}
      >
        <Picture testID="brsd_korbanner_image" url={image?.url} width={PAGE_WIDTH} height={ofHeight(22)} />
      </Pressable>
    ),
    [onPress],
  );
  return (
    <>
      <Carousel items={data} renderPage={renderPage} turnsEvery={6000} onTurn={setFront} />
      {data.length > 1 && <CarouselDots count={data.length} front={front} />}
    </>
  );
}

const styles = StyleSheet.create({ page: { alignSelf: 'center' } });
