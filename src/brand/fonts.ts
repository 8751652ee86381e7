import { loadFonts } from 'brisalde/platform/fonts';
import { family, fonts } from 'brisalde/theme/fonts';
import { fontFiles } from './fontFiles';

// The entry file imports this before all else: style tables read the families while they are made.
fonts.replace({
  MirelSharpBold: family('MirelSharp-Bold', 'DroidArabicKufi-Bold', 'DroidKufi-Bold'),
  MirelSharpLight: family('MirelSharp-Light', 'DroidArabicKufi', 'DroidKufi-Regular'),
  MirelSharpRegular: family('MirelSharp-Regular', 'DroidArabicKufi', 'DroidKufi-Regular'),
});

/** Ends when texts can be drawn in the brand's fonts. */
export const fontsLoaded = loadFonts([
  {
    file: fontFiles.latinLight,
    families: [
      'MirelSharp-Light',
      'TradeGothicLTStd-Light',
      'AvenirLTStd-Light',
      'AvenirNextLTPro-Light',
      'AvenirNextLTPro-UltLtCn',
      'BentonSans-Light',
      'SFProDisplay-Light',
      'ChronicleDisplay-LightItalic',
      'ChronicleDLI',
    ],
  },
  {
    file: fontFiles.latinRegular,
    families: [
      'MirelSharp-Regular',
      'TradeGothicLTStd',
      'TradeGothicLTStd-Obl',
      'PTSans-Regular',
      'AvenirNext-Regular',
      'AvenirNextLTPro-Regular',
      'AvenirNextLTPro-Medium',
      'AvenirNextLTPro-MediumIt',
      'AvenirNextLTPro-It',
      'AvenirLTStd-Book',
      'AvenirLTStd-Roman',
      'AvenirLTStd-Medium',
      'BentonSans-Regular',
      'BentonSans-Medium',
      'SF Pro Display',
      'JustLovely',
      'JustLovelyExtras',
      'JustLovelySlanted',
      'JustLovelySlantedWide',
    ],
  },
  {
    file: fontFiles.latinBold,
    families: [
      'MirelSharp-Bold',
      'TradeGothicLTStd-Bold',
      'TradeGothicLTStd-Bd2',
      'TradeGothicLTStd-BdCn20Obl',
      'PTSans-Bold',
      'AvenirNext-DemiBold',
      'AvenirNextLTPro-Bold',
      'AvenirNextLTPro-BoldCn',
      'AvenirNextLTPro-Demi',
      'AvenirNextLTPro-DemiIt',
      'AvenirNextLTPro-Heavy',
      'Avenir-Next-LT-Pro-Heavy-Condensed_5190',
      'BentonSans-Bold',
    ],
  },
  {
    file: fontFiles.arabicRegular,
    families: [
      'DroidArabicKufi',
      'DroidKufi-Regular',
      'GESSTextLight-Light',
      'GESSTextMedium-Medium',
      'GESSTextItalic-LightItalic',
      'GESSTwoLight-Light',
      'GESSTwoMedium-Medium',
      'GE_SS_Text_Light',
      'GE_SS_Text_Medium',
      'GE-SS-Text-Light-Italic',
      'GE SS Two Light',
      'GE SS Two Medium',
      'DubaiW23-Light',
      'DubaiW23-Regular',
      'DubaiW23-Medium',
      'Dima',
      'DimaFont',
    ],
  },
  {
    file: fontFiles.arabicBold,
    families: [
      'DroidArabicKufi-Bold',
      'DroidKufi-Bold',
      'GESSTextBold-Bold',
      'GE_SS_Text_Bold',
      'DubaiW23-Bold',
    ],
  },
]);
