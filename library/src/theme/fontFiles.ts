import { loadFonts, type FontFace } from '../platform/fonts';

/** The five font files of a brand, with the font families that each one provides. */
const FAMILIES = {
  latinLight: ['MirelSharp-Light', 'TradeGothicLTStd-Light', 'BentonSans-Light'],
  latinRegular: [
    'MirelSharp-Regular',
    'TradeGothicLTStd',
    'TradeGothicLTStd-Obl',
    'PTSans-Regular',
    'AvenirNext-Regular',
    'BentonSans-Regular',
    'BentonSans-Medium',
    'JustLovelyExtras',
  ],
  latinBold: [
    'MirelSharp-Bold',
    'TradeGothicLTStd-Bold',
    'TradeGothicLTStd-Bd2',
    'TradeGothicLTStd-BdCn20Obl',
    'PTSans-Bold',
    'AvenirNext-DemiBold',
    'BentonSans-Bold',
  ],
  arabicRegular: [
    'DroidArabicKufi',
    'DroidKufi-Regular',
    'GESSTextLight-Light',
    'GESSTextMedium-Medium',
    'GE_SS_Text_Light',
    'GE_SS_Text_Medium',
    'DubaiW23-Light',
    'DubaiW23-Regular',
    'DubaiW23-Medium',
    'Dima',
    'DimaFont',
  ],
  arabicBold: [
    'DroidArabicKufi-Bold',
    'DroidKufi-Bold',
    'GESSTextBold-Bold',
    'GE_SS_Text_Bold',
    'DubaiW23-Bold',
  ],
};
type FontFiles = Record<keyof typeof FAMILIES, FontFace['file']>;

/** Loads a brand's five font files, and uses them for all families that the font tables name. */
export const loadFontFiles = (files: FontFiles) =>
  loadFonts(
    Object.entries(FAMILIES).map(([name, families]) => ({ file: files[name as keyof FontFiles], families })),
  );
