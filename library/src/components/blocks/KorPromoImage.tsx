import { StyleSheet } from 'react-native';
import type { CmsBlock } from '../../domain/content/blocks';
import { getDynamicImageHeight } from '../../domain/pictures';
import { windowWidth } from '../../platform/device';
import { Pressable } from '../../platform/Pressable';
import { ofHeight } from '../../theme/sizes';
import { BannerTexts } from './BannerTexts';
import { Picture } from '../Picture';

const WIDTH = windowWidth - 42;

interface Props {
  data: CmsBlock;
  onPress: () => void;
}

/** A promotion: its picture, and what it says. */
export function KorPromoImage({ data: { image, buttons }, onPress }: Props) {
  return (
    <Pressable role="link" onPress={onPress} style={styles.block}>
      {image?.url && (
        <Picture
          fit="contain"
          url={image.url}
          width={WIDTH}
          height={getDynamicImageHeight(image.height, image.width, windowWidth - 40)}
        />
      )}
      {buttons && <BannerTexts buttons={buttons} />}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  block: { alignSelf: 'center', width: WIDTH, marginBottom: ofHeight(3) },
});
