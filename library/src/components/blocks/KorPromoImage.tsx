import { StyleSheet } from 'react-native';
import type { CmsBlock } from '../../domain/content/blocks';
import { getDynamicImageHeight } from '../../domain/pictures';
import { Pressable } from '../../platform/Pressable';
import { ofHeight, PAGE_WIDTH } from '../../theme/sizes';
import { BannerTexts } from './BannerTexts';
import { Picture } from '../Picture';

interface Props {
  data: CmsBlock;
  onPress: () => void;
}

/** A promotion with picture and texts. */
export function KorPromoImage({ data: { image, buttons }, onPress }: Props) {
  return (
    <Pressable role="link" onPress={onPress} style={styles.block}>
      {image?.url && (
        <Picture
          fit="contain"
          url={image.url}
          width={PAGE_WIDTH}
          height={getDynamicImageHeight(image.height, image.width, PAGE_WIDTH)}
        />
      )}
      {buttons && <BannerTexts buttons={buttons} />}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  block: { alignSelf: 'center', width: PAGE_WIDTH, marginBottom: ofHeight(3) },
});
