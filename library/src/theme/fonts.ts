import { IS_ANDROID, IS_IOS, pixelDensity, windowWidth } from '../platform/device';
import { isRTL } from '../platform/direction';
import { replaceable } from '../replaceable';

/** The font family for the reading direction. Some Arabic families have another name on Android. */
export const family = (ltr: string, rtl: string, rtlAndroid = rtl) =>
  !isRTL ? ltr : IS_ANDROID ? rtlAndroid : rtl;

/** The fonts of each script. An English app needs the Arabic ones, too, for texts with Arabic letters. */
const fontsLatin = {
  MirelSharpBold: 'MirelSharp-Bold',
  MirelSharpLight: 'MirelSharp-Light',
  MirelSharpRegular: 'MirelSharp-Regular',
};
export const fontsArabic = {
  MirelSharpBold: 'GESSTextBold-Bold',
  MirelSharpLight: 'GESSTextLight-Light',
  MirelSharpRegular: 'GESSTextMedium-Medium',
};

/** The fonts that all of the group's brand apps share, for headings and texts that are always bold. */
export const sharedFonts = isRTL ? fontsArabic : fontsLatin;

/** Font families by role. The brand replaces them before any other module reads them. */
export const fonts = replaceable({
  ...sharedFonts,
  OrviPTSansBold: family('PTSans-Bold', 'GESSTextBold-Bold', 'GE_SS_Text_Bold'),
  regular: family('TradeGothicLTStd', 'DroidArabicKufi', 'DroidKufi-Regular'),
  bold: family('TradeGothicLTStd-Bold', 'DroidArabicKufi'),
  light: family('TradeGothicLTStd-Light', 'DroidArabicKufi'),
  extraBold: family('TradeGothicLTStd-Bd2', 'DroidArabicKufi-Bold', 'DroidKufi-Bold'),
  boldItalic: family('TradeGothicLTStd-BdCn20Obl', 'DroidArabicKufi'),
  fancyBold: 'TradeGothicLTStd-Obl',
  extraFancy: family('JustLovelyExtras', 'Dima', 'DimaFont'),
});

const toPixel = (size: number) => Math.round(size * pixelDensity) / pixelDensity;

/** Scales a text size or a length with the width of the screen; the design is 375 wide. */
export const fontResize = (size: number) => Math.round(toPixel((size * windowWidth) / 375));

/** The height of a line for a text of this size. In lines lower than those of the Arabic font, iPhones cut the letters' dots. */
export const lineFor = (size: number, height: number) =>
  isRTL && IS_IOS ? Math.max(height, fontResize(1.5 * size)) : height;
