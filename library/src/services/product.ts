import type { ProductDetail } from '../domain/product/detail';
import { t } from '../i18n';
import type { Moves } from '../navigation';
import { share } from '../platform/share';

/**
 * Opens the page of a product above the present one. It shows at once what is known of the product here: its
 * picture, its name and its price. `linkedFrom` is the number of product pages that led to it one after the other.
 */
export const openProduct = (product: { sku?: string }, navigation: Pick<Moves, 'push'>, linkedFrom = 0) =>
  navigation.push('ProductDetailsPage', { sku: product.sku, item: product, linkedFrom });

type Shown = Pick<ProductDetail, 'link' | 'teaserImages'>;

export const shareProduct = ({ link, teaserImages }: Shown) =>
  share({
    title: 'App',
    subject: 'Awesome Contents',
    message: `${t('product_share_title')}\n${link}`,
    picture: teaserImages[0]?.url,
  });

export const shareGift = ({ link, teaserImages }: Shown) =>
  share({ title: 'APP', subject: 'Free gift', message: link, picture: teaserImages[0]?.url });
