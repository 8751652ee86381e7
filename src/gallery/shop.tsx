import { DeeplinkRowList } from 'brisalde/components/blocks/DeeplinkRowList';
import { KorBanner } from 'brisalde/components/blocks/KorBanner';
import { KorFlatListGrid } from 'brisalde/components/blocks/KorFlatListGrid';
import { KorHtmlText } from 'brisalde/components/blocks/KorHtmlText';
import { KorIACarousel } from 'brisalde/components/blocks/KorIACarousel';
import { cmsBlock } from 'brisalde/domain/content/blocks';
import { productListOf } from 'brisalde/domain/links/links';
import { t } from 'brisalde/i18n';
import { say, wide, type Shelf } from './shelf';

const deeplink = productListOf('category', '1028');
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
  KorFlatListGrid: wide(() => ({
    usual: <KorFlatListGrid data={stories} onPress={say('Opens')} />,
    'of the magazine': <KorFlatListGrid isIA data={stories} onPress={say('Opens')} />,
  })),
  KorBanner: wide(() => ({
    usual: <KorBanner data={slides} onPress={say('Opens')} />,
    'whole pictures that stay': (
      <KorBanner isAutoPlay={false} resizeMode="contain" data={slides} onPress={say('Opens')} />
    ),
  })),
  KorIACarousel: wide(() => ({
    usual: <KorIACarousel data={stories} onPress={() => say('Opens')(deeplink)} />,
  })),
  KorHtmlText: wide(() => ({ usual: <KorHtmlText itemData={article} onPress={say('Opens')} /> })),
  DeeplinkRowList: wide(() => ({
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
