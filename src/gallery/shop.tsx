import { DeeplinkRowList } from 'brisalde/components/blocks/DeeplinkRowList';
import { KorBanner } from 'brisalde/components/blocks/KorBanner';
import { KorFlatListGrid } from 'brisalde/components/blocks/KorFlatListGrid';
import { KorHtmlText } from 'brisalde/components/blocks/KorHtmlText';
import { KorIACarousel } from 'brisalde/components/blocks/KorIACarousel';
import { cmsBlock } from 'brisalde/domain/content/blocks';
import { productListPathOf } from 'brisalde/domain/links/links';
import { t } from 'brisalde/i18n';
import { toastCallbackOf, withFullWidth, type Shelf } from './shelf';

const deeplink = productListPathOf('category', '1028');
/** Pictures of the sandbox. */
const images = ['rose-season', 'oud-nights', 'hair-garden'].map((campaign) => ({
  url: `/pictures/files/banners/${campaign}/1080x620.svg`,
}));
const stories = images.map((image) =>
  cmsBlock({
    type: 'image_title_subtitle',
    field_banner: [image],
    field_title: [{ value: t('onboard_text1') }],
    field_sub_title: [{ value: t('new_arrivals') }],
    field_link: [{ deeplink }],
  })!,
);
const slides = images.map((image) => ({ type: 'banner', image, deeplink }));

const article = `<h2>${t('inspriration_advance_header')}</h2>
<p>${t('onboard_text1')} <strong>${t('new_arrivals')}</strong> <a href="/en/shop-hair">${t('view_all')}</a></p>
<ul><li>${t('home_delivery')}</li><li>${t('click_and_collect')}</li></ul>`;

/** What the pages of the Shop tab are composed of. */
export const shop: Shelf = {
  KorFlatListGrid: withFullWidth(() => ({
    usual: <KorFlatListGrid data={stories} onPress={toastCallbackOf('Opens')} />,
    'of the magazine': <KorFlatListGrid isIA data={stories} onPress={toastCallbackOf('Opens')} />,
  })),
  KorBanner: withFullWidth(() => ({
    usual: <KorBanner data={slides} onPress={toastCallbackOf('Opens')} />,
    'whole pictures that stay': (
      <KorBanner isAutoPlay={false} resizeMode="contain" data={slides} onPress={toastCallbackOf('Opens')} />
    ),
  })),
  KorIACarousel: withFullWidth(() => ({
    usual: <KorIACarousel data={stories} onPress={() => toastCallbackOf('Opens')(deeplink)} />,
  })),
  KorHtmlText: withFullWidth(() => ({
    usual: <KorHtmlText itemData={article} onPress={toastCallbackOf('Opens')} />,
  })),
  DeeplinkRowList: withFullWidth(() => ({
    usual: (
      <DeeplinkRowList
        data={[t('new_arrivals'), t('home_delivery_desc')].map((name) => ({
          id: name,
          name,
          deeplink,
          child: [],
        }))}
      />
    ),
  })),
};
