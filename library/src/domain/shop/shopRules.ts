import type { CmsBlock } from '../content/blocks';
import { campaign, sectionHeading, slider, type Rule, type ShopContent } from '../content/contentWalk';

type Picture = Extract<ShopContent, { kind: 'picture' }>;

/** An editor's promotion. Only a picture with a link of its own leads on. */
export function promotionPicture({ image, deeplink, field_banner }: CmsBlock): Picture | undefined {
  if (image?.url && deeplink) return { kind: 'picture', picture: image, link: deeplink };
  const [picture] = field_banner;
  return picture?.url ? { kind: 'picture', picture } : undefined;
}

function smallPicture(block: CmsBlock): Picture | undefined {
  const view = promotionPicture(block);
  return view && { ...view, link: undefined, isSmall: true };
}

/** The page of the Shop tab. Its departments stand together at the end. */
export const shopRules: Rule[] = [
  { type: 'slider', show: slider },
  {
    type: 'image_title_subtitle',
    when: ({ field_link }) => field_link.length > 0,
    gathers: 'atEnd',
    show: (_, blocks) => ({ kind: 'tiles', blocks }),
  },
  { type: 'promo_block', show: (block) => smallPicture(block) ?? campaign(block) },
  { type: 'section_divider', show: sectionHeading },
];
