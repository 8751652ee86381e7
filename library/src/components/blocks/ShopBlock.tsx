import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import arrowRightIcon from '../../../assets/images/arrow-right/arrow-right-blue.png';
import { storyLink } from '../../domain/content/blocks';
import type { ShopContent } from '../../domain/content/contentWalk';
import { t } from '../../i18n';
import { Pressable } from '../../platform/Pressable';
import { lightTheme as theme } from '../../theme/palettes';
import { PAGE_WIDTH } from '../../theme/sizes';
import { BodyText_13B } from '../../theme/text';
import { KorRowWithImage } from '../rows/KorRowWithImage';
import type { BlockActions } from './ContentBlock';
import { DeeplinkRowList } from './DeeplinkRowList';
import { DepartmentHeading } from './DepartmentHeading';
import { KorBanner } from './KorBanner';
import { KorFlatListGrid } from './KorFlatListGrid';
import { KorHtmlText } from './KorHtmlText';
import { KorIACarousel } from './KorIACarousel';
import { KorPromoImage } from './KorPromoImage';
import { KorShopPromoImage } from './KorShopPromoImage';
import { KorVideoBlock } from './KorVideoBlock';
import { TextBanner } from './TextBanner';
import { TopCategories } from './TopCategories';

interface Props {
  view: ShopContent;
  actions: BlockActions;
  /** The page belongs to the magazine. */
  isIA?: boolean;
}

interface RowProps {
  label?: string;
  /** In the magazine the row is a link from a text, so it is underlined and has no arrow. */
  isIA?: boolean;
  onPress: () => void;
}

const LinkRow = ({ label = '', isIA, onPress }: RowProps) => (
  <KorRowWithImage
    testID={isIA ? 'brsd_inspriation_korrowwithimage' : 'brsd_l2l3_korrowwithimage_component'}
    label={label}
    isIA={isIA}
    rightSource={isIA ? undefined : arrowRightIcon}
    onPress={onPress}
  />
);

/**
 * Renders the kinds of blocks that the home page doesn't have. The return type leaves out undefined, so that the compiler
 * names a kind without a case.
 */
export function ShopBlock({ view, actions: { openLink }, isIA }: Props): ReactElement | ReactElement[] {
  switch (view.kind) {
    case 'picture': {
      const { picture, isSmall, link } = view;
      const open = link ? () => openLink(link) : undefined;
      return <KorShopPromoImage picture={picture} isSmall={isSmall} onPress={open} />;
    }
    case 'pictureSlider':
      return <KorBanner data={view.slides} onPress={openLink} />;
    case 'tiles':
      return <KorFlatListGrid data={view.blocks} onPress={openLink} isIA={isIA} />;
    case 'categories':
      return <DeeplinkRowList data={view.categories} />;
    case 'linkedHeading':
      return (
        <Pressable role="link" onPress={() => openLink(view.link)}>
          <DepartmentHeading text={view.text} />
        </Pressable>
      );
    case 'linkRow':
      return <LinkRow isIA={isIA} label={view.link.title} onPress={() => openLink(view.link.deeplink)} />;
    case 'article':
      return <KorHtmlText itemData={view.html} onPress={openLink} />;
    case 'textBanner':
      return (
        <TextBanner
          block={view.block}
          onPress={() => openLink(storyLink(view.block))}
          onPressLink={openLink}
        />
      );
    case 'promotion': {
      const { buttons, deeplink } = view.block;
      return <KorPromoImage data={view.block} onPress={() => openLink(buttons?.deeplink ?? deeplink)} />;
    }
    case 'film':
      return (
        <View style={styles.film}>
          <KorVideoBlock videoLink={view.link} />
          {!!view.title && <BodyText_13B style={styles.filmTitle}>{view.title}</BodyText_13B>}
        </View>
      );
    case 'topCategories':
      return <TopCategories data={view.links} onPress={openLink} />;
    case 'stories':
      return <KorIACarousel data={view.blocks} onPress={(block) => openLink(storyLink(block))} />;
    case 'menu':
      return view.entries
        .filter(({ label }) => label !== t('bransd_a_z'))
        .map(({ label, deeplink, deep_link }, index) => (
          <LinkRow key={index} label={label} onPress={() => openLink(deeplink ?? deep_link)} />
        ));
  }
}

const styles = StyleSheet.create({
  film: { alignItems: 'center' },
  filmTitle: {
    width: PAGE_WIDTH,
    padding: 12,
    textAlign: 'center',
    color: theme.black,
    backgroundColor: theme.light_blue,
  },
});
