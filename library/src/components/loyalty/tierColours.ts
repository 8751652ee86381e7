import { lightTheme as theme } from '../../theme/palettes';

const FIRST = {
  gradient: [
    theme.orviProgressBarTier1Color1,
    theme.orviProgressBarTier1Color2,
    theme.orviProgressBarTier1Color3,
  ],
  bar: theme.orviProgressBarTier1Color2Plain,
} as const;

const LOOKS = {
  Tier1: FIRST,
  Tier2: {
    gradient: [
      theme.orviProgressBarTier2Color1,
      theme.orviProgressBarTier2Color2,
      theme.orviProgressBarTier2Color3,
    ],
    bar: theme.orviProgressBarTier2Color2Plain,
  },
  Tier3: {
    gradient: [
      theme.orviProgressBarTier3Color1,
      theme.orviProgressBarTier3Color2,
      theme.orviProgressBarTier3Color3,
    ],
    bar: theme.orviProgressBarTier2Color2Plain,
  },
} as const;

/** The colours of a tier, and of the bar that shows the progress towards the next tier. */
export const tierColoursOf = (code: string) => LOOKS[code as keyof typeof LOOKS] ?? FIRST;

/** The colours of a tier's card. The card of the second tier begins with the darkest colour, so the order is reversed. */
export function cardColours(code: string) {
  const { gradient } = tierColoursOf(code);
  return code === 'Tier2' ? [...gradient].reverse() : gradient;
}
