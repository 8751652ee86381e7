import { memo, type ComponentType, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { BannerLink } from '../../domain/links/bannerLinks';
import { storyLink, type CarouselProduct } from '../../domain/content/blocks';
import type { BlockView, ShopContent } from '../../domain/content/contentWalk';
import { t } from '../../i18n';
import { GUTTER } from '../../theme/sizes';
import { Boundary } from '../Boundary';
import { LandingBanner } from '../loyalty/loyaltyPart';
import { KorBannerWebView } from './KorBannerWebView';
import { KorFlexGrid } from './KorFlexGrid';
import { KorHeaderText } from './KorHeaderText';
import { KorHeroBanner } from './KorHeroBanner';
import { KorKillerDeal } from '../products/KorKillerDeal';
import { KorMagazine } from './KorMagazine';
import { KorProductCarousel } from '../products/KorProductCarousel';
import { KorPromoImage } from './KorPromoImage';
import { KorTextCarousel } from './KorTextCarousel';
import { KorTopCategory } from './KorTopCategory';
import { KorVideoBlock } from './KorVideoBlock';
import { DiscoverStyle } from './DiscoverStyle';

/** What the page does when a block is tapped. */
export interface BlockActions {
  openLink: (link?: string) => void;
  /** Called with the link of a message in the text carousel, or an empty string. */
  openMessage: (href: string) => void;
  openRecommendation: (product: CarouselProduct) => void;
  /** Opens a product of a carousel that an editor has filled. */
  openProduct: (product: CarouselProduct) => void;
  openDeal: (product: CarouselProduct) => void;
  openBannerLink: (link: BannerLink) => void;
}

export interface BlockProps {
  view: BlockView;
  actions: BlockActions;
  /** The page belongs to the magazine. */
  isIA?: boolean;
  /** Draws the kinds of blocks that the home page doesn't have. */
  Other?: ComponentType<{ view: ShopContent; actions: BlockActions; isIA?: boolean }>;
}

function Content({ view, actions, isIA, Other }: BlockProps): ReactNode {
  const { openLink } = actions;
  switch (view.kind) {
    case 'textCarousel':
      return <KorTextCarousel data={view.texts} onPress={actions.openMessage} />;
    case 'heroBanner':
      return <KorHeroBanner banner={view.slides} onPress={openLink} />;
    case 'promoImage': {
      const { buttons, deeplink } = view.block;
      return (
        <View style={styles.titled}>
          <KorHeaderText lable={t('explore_the_latest')} />
          <KorPromoImage data={view.block} onPress={() => openLink(buttons?.deeplink ?? deeplink)} />
        </View>
      );
    }
    case 'banner':
      return (
        <View style={DiscoverStyle.DynamicContentView}>
          <KorBannerWebView data={view.banner} navigateUrl={actions.openBannerLink} />
        </View>
      );
    case 'recommendations':
    case 'products':
      return (
        <KorProductCarousel
          data={view.carousel}
          isLinkShow
          onPress={view.kind === 'products' ? actions.openProduct : actions.openRecommendation}
          onPressall={() => openLink(view.carousel.view_all?.deeplink)}
          onPressPromo={openLink}
        />
      );
    case 'killerDeal':
      return (
        <KorKillerDeal
          data={view.carousel}
          isLinkShow
          onPress={actions.openDeal}
          onPressall={() => openLink(view.carousel.view_all?.deeplink)}
        />
      );
    case 'video':
      return (
        <View style={styles.film}>
          <KorVideoBlock videoLink={view.link} />
        </View>
      );
    case 'magazine':
      return <KorMagazine data={view.block} onPress={() => openLink(view.link)} />;
    case 'heading':
    case 'sectionHeading':
      return (
        <View style={styles.inset}>
          <KorHeaderText lable={view.text} isIA={isIA} />
        </View>
      );
    case 'topCategory':
      return <KorTopCategory data={view.links} onPress={openLink} />;
    case 'flexGrid':
      return <KorFlexGrid iAData={view.blocks} MagazineDeeplink={(block) => openLink(storyLink(block))} />;
    case 'loyaltyBanner':
      return <LandingBanner host="home" />;
    default:
      return Other && <Other view={view} actions={actions} isIA={isIA} />;
  }
}

const TEST_IDS: Partial<Record<BlockView['kind'], string>> = {
  textCarousel: 'brsd_textcarousel_component',
  heroBanner: 'brsd_herobanner_component',
  promoImage: 'brsd_promoimage_component',
  recommendations: 'brsd_products_component',
  products: 'brsd_products_component',
  magazine: 'brsd_magazine_component',
  heading: 'brsd_heaadertext_component',
  sectionHeading: 'brsd_headertext_component',
  topCategory: 'brsd_topcategory_component',
  flexGrid: 'brsd_korflexgrid_component',
  tiles: 'brsd_korflatlistgrid_component',
  categories: 'brsd_deeplinkrowlist_component',
  promotion: 'brsd_inspriation_promoimage',
  topCategories: 'brsd_inspriation_topcategory',
};

/** Blocks that begin a new section have a larger margin. In a product carousel the heading already has one. */
const SPACE_ABOVE: Partial<Record<BlockView['kind'], number>> = {
  textCarousel: 12,
  heroBanner: 12,
  promoImage: 32,
  heading: 32,
  sectionHeading: 32,
  recommendations: 4,
  products: 4,
  killerDeal: 4,
  loyaltyBanner: 0,
  // Rows and paragraphs that follow each other belong together.
  linkRow: 2,
  article: 12,
};

function Block({ view, ...rest }: BlockProps) {
  return (
    <Boundary>
      <View testID={TEST_IDS[view.kind]} style={{ marginTop: SPACE_ABOVE[view.kind] ?? 20 }}>
        <Content view={view} {...rest} />
      </View>
    </Boundary>
  );
}

/**
 * A block of a content page. A block that fails to render is left out. When the page is loaded again, only changed
 * blocks are rendered.
 */
export const ContentBlock = memo(
  Block,
  (before, now) =>
    before.actions === now.actions &&
    (before.view === now.view || JSON.stringify(before.view) === JSON.stringify(now.view)),
);

const styles = StyleSheet.create({
  inset: { marginHorizontal: GUTTER },
  titled: { gap: 16 },
  film: { alignItems: 'center' },
});
