import { StyleSheet } from 'react-native';
import type { BlockImage } from '../../domain/content/blocks';
import { getDynamicImageHeight } from '../../domain/pictures';
import { t } from '../../i18n';
import { Pressable } from '../../platform/Pressable';
import { ofHeight, ofWidth, PAGE_WIDTH } from '../../theme/sizes';
import { Picture } from '../Picture';

interface Props {
  picture: BlockImage;
  onPress?: () => void;
  /** Half as wide as the page. */
  isSmall?: boolean;
}

/** The picture of a promotion. */
export function KorShopPromoImage({ picture: { url, width, height }, onPress, isSmall }: Props) {
  const size = isSmall
    ? { width: ofWidth(45), height: ofHeight(20) }
    : { width: PAGE_WIDTH, height: getDynamicImageHeight(height, width, PAGE_WIDTH) };
  const image = <Picture fit="contain" url={url} {...size} style={styles.picture} />;
  if (!onPress) return image;
  return (
    <Pressable role="link" aria-label={t('Offers')} onPress={onPress}>
      {image}
    </Pressable>
  );
}

const styles = StyleSheet.create({ picture: { alignSelf: 'center' } });
