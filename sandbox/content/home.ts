import { departments, stories } from '../catalogue';
import {
  campaign,
  carousel,
  categoryLink,
  divider,
  flexGrid,
  loyaltyBanner,
  promo,
  slider,
  tile,
  youtube,
  type Block,
} from './blocks';
import type { PageTools } from './desk';
import { shelf } from './shelves';

/** The home page. */
export const home = ({
  say,
  advert,
  teaser,
  brandTile,
  picture,
  freeDelivery,
  front,
  linkTo,
  listOf,
  nameOf,
}: PageTools): Block[] => [
  slider(
    [
      say(
        `<p><a href="/delivery-information"><strong>Free delivery</strong></a> on orders over ${freeDelivery}</p>`,
        `<p><a href="/delivery-information"><strong>توصيل مجاني</strong></a> للطلبات فوق ${freeDelivery}</p>`,
      ),
      say(
        '<p><a href="/en/stores">Click &amp; collect</a>&nbsp;in 2 hours</p>',
        '<p><a href="/ar/stores">اطلب واستلم من المتجر</a>&nbsp;خلال ساعتين</p>',
      ),
      say(
        '<p><a href="/returns-refunds">Free returns</a> within 14 days</p>',
        '<p><a href="/returns-refunds">إرجاع مجاني</a> خلال 14 يوماً</p>',
      ),
    ],
    [
      advert('oud-nights', 'hero'),
      advert('rose-season', 'hero'),
      { ...advert('colour-story', 'hero'), deeplink: linkTo('promotion/lip-wardrobe') },
    ],
  ),
  loyaltyBanner(),
  ...flexGrid(
    'col_3_3_6',
    tile({
      picture: picture('big-sale', 'square'),
      title: say('Book a beauty session', 'احجز جلسة جمال'),
      deeplink: '/appointment',
    }),
    tile({
      picture: picture('hammam-days', 'square'),
      title: say('Find your store', 'ابحث عن متجرك'),
      deeplink: '/stores',
    }),
    tile({
      picture: picture('scent-of-evening', 'wide'),
      title: say('Gifts for everyone you love', 'هدايا لكل من تحب'),
      deeplink: '/rest/v1/page/advanced?url=gift-guide',
    }),
  ),
  campaign('HOME_KDL_RECOMMENDATIONS', say('Deals of the week', 'عروض الأسبوع')),
  divider(say('Shop by department', 'تسوق حسب القسم')),
  ...departments.map(({ path }) => categoryLink(nameOf(path), listOf(path))),
  categoryLink(say('Offers', 'العروض'), linkTo('offers')),
  categoryLink(say('Everything', 'كل المنتجات'), linkTo('shop-all')),
  campaign('HOME_NEW_IN_RECOMMENDATIONS', say('Just arrived', 'وصل حديثاً')),
  campaign('HOME_SUN_BANNER'),
  promo(advert('hair-garden', 'wide')),
  campaign('HOME_PICKED_RECOMMENDATIONS', say('Picked for you', 'اخترناها لك')),
  // The app shows this carousel only if the personalisation service has returned no recommendations.
  carousel(say('Bestsellers', 'الأكثر مبيعاً'), shelf('bestsellers'), front, {
    text: say('View all', 'عرض الكل'),
    deeplink: linkTo('most-loved'),
  }),
  divider(say('From our magazine', 'من مجلتنا')),
  ...stories.slice(0, 3).map(teaser),
  youtube('https://www.youtube.com/embed/mirelOud002'),
  divider(say('Brands we love', 'علامات نحبها')),
  ...flexGrid(
    'col_3_3_6',
    brandTile('zahrelle'),
    brandTile('velunara'),
    tile({
      picture: picture('gentlemen', 'wide'),
      title: say('Discover all our brands', 'اكتشف كل علاماتنا'),
      deeplink: '/rest/v1/shop-by-brand',
    }),
  ),
];
