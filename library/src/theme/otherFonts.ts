import type { TextStyle } from 'react-native';
import { IS_ANDROID, pixelDensity, windowHeight } from '../platform/device';
import { isRTL } from '../platform/direction';
import { family } from './fonts';

// For the group's other brands. Mirel's app doesn't load this module.

const onAndroid = (ios: string, android: string) => (IS_ANDROID ? android : ios);

const gessMedium = onAndroid('GESSTwoMedium-Medium', 'GE SS Two Medium');
const gessLight = onAndroid('GESSTwoLight-Light', 'GE SS Two Light');

/** A brand that uses these families needs font files for them, which it declares with `loadFonts`. */
export const brsdfonts = {
  MirelSharpBold: family('AvenirNextLTPro-Bold', 'DroidArabicKufi'),
  MirelSharpLight: family('AvenirLTStd-Light', 'DroidArabicKufi'),
  MirelSharpRegular: family('AvenirNextLTPro-Regular', 'DroidArabicKufi'),
  regular: family('AvenirNextLTPro-Regular', 'DroidArabicKufi'),
  bold: family('AvenirNextLTPro-Bold', 'DroidArabicKufi'),
  light: family('AvenirLTStd-Light', 'DroidArabicKufi'),
  boldItalic: family('TradeGothicLTStd-BdCn20Obl', 'DroidArabicKufi'),
  italic: family('AvenirNextLTPro-It', 'DroidArabicKufi'),
  extraBold: family('AvenirNextLTPro-Demi', 'DroidArabicKufi-Bold', 'DroidKufi-Bold'),
  appleFont: family('SF Pro Display', 'DroidArabicKufi'),
  trendSansOne: family('AvenirNextLTPro-Regular', 'DroidArabicKufi'),
  trendSansOneDroidBold: family('AvenirNextLTPro-Regular', 'DroidKufi-Bold'),
  chronicleDisplayItalic: family(
    onAndroid('ChronicleDisplay-LightItalic', 'ChronicleDLI'),
    'DroidArabicKufi',
  ),
  next: family('AvenirNext-Regular', gessLight),
  next_bold: family('AvenirNext-DemiBold', gessMedium),
  next_demi: 'AvenirNext-DemiBold',
  next_regular: 'AvenirNext-Regular',
  next_light_pro_heavy: 'Avenir-Next-LT-Pro-Heavy-Condensed_5190',
  pro_bold: 'AvenirNextLTPro-Bold',
  pro_boldcn: 'AvenirNextLTPro-BoldCn',
  pro_demi: 'AvenirNextLTPro-Demi',
  pro_demiItalic: 'AvenirNextLTPro-DemiIt',
  pro_heavy: 'AvenirNextLTPro-Heavy',
  pro_italic: 'AvenirNextLTPro-It',
  pro_light: 'AvenirNextLTPro-Light',
  pro_medium: 'AvenirNextLTPro-Medium',
  pro_medium_italic: 'AvenirNextLTPro-MediumIt',
  pro_regular: 'AvenirNextLTPro-Regular',
  pro_ultra_light_cn: 'AvenirNextLTPro-UltLtCn',
  std_book: 'AvenirLTStd-Book',
  std_light: 'AvenirLTStd-Light',
  std_medium: 'AvenirLTStd-Medium',
  std_roman: 'AvenirLTStd-Roman',
  sf_pro_display_light: 'SFProDisplay-Light',
  fancy: 'JustLovely',
  extraFancy: 'JustLovelyExtras',
  slantedFancy: 'JustLovelySlanted',
  slantedWidefancy: 'JustLovelySlantedWide',
  GE_SS_Text_Medium: gessMedium,
  GE_SS_Text_Light: gessLight,
  GE_SS_Text_Bold: onAndroid('GESSTextBold-Bold', 'GE_SS_Text_Bold'),
  GE_SS_Text_Light_Italic: onAndroid('GESSTextItalic-LightItalic', 'GE-SS-Text-Light-Italic'),
};

/** The fonts of ratings and reviews. Numbers have a Latin font in both languages. */
export const fontsBv = {
  BvBold: family('TradeGothicLTStd-Bd2', 'GESSTextBold-Bold', 'GE_SS_Text_Bold'),
  BvPTSansBold: family('PTSans-Bold', 'GESSTextBold-Bold', 'GE_SS_Text_Bold'),
  BvLight: family('TradeGothicLTStd', 'GESSTextLight-Light', 'GE_SS_Text_Light'),
  BvTextInput: 'TradeGothicLTStd',
  BvRegular: family('PTSans-Regular', 'GESSTextMedium-Medium', 'GE_SS_Text_Medium'),
  BvNextRegular: family('AvenirNext-Regular', 'GESSTextLight-Light', 'GE_SS_Text_Light'),
  BvBoldNumber: 'TradeGothicLTStd-Bd2',
  BvLightNumber: 'TradeGothicLTStd',
  BvRegularNumber: 'PTSans-Regular',
  BvNextRegularNumber: 'AvenirNext-Regular',
  BvPTSansBoldNumber: 'PTSans-Bold',
};

type Weight = NonNullable<TextStyle['fontWeight']>;
/** Android knows only two weights of these fonts. */
const weight = (ios: Weight): Weight => (!IS_ANDROID ? ios : isRTL ? 'normal' : 'bold');

export const fontsWeight = {
  weight100: weight('100'),
  weight200: weight('200'),
  weight300: weight('300'),
  weight400: weight('400'),
  weight500: weight('500'),
  weight600: weight('600'),
  weight700: weight('700'),
  weight800: weight('800'),
  weight900: weight('900'),
  weightBold: weight('bold'),
};

/** Scales a length with the height of the screen. iPhones scale it only on screens taller than the design's. */
export function RA(size: number) {
  const factor = IS_ANDROID ? windowHeight / 667 : Math.max(windowHeight / 812, 1);
  const length = Math.round(Math.round(size * factor * pixelDensity) / pixelDensity);
  return IS_ANDROID ? length - 0.5 : length;
}
