import { report } from 'brisalde/platform/failures';
import { loadFonts } from 'brisalde/platform/fonts';
import { family, fonts } from 'brisalde/theme/fonts';
import { fontFiles } from './fontFiles';
import { hasBrand } from './hasBrand';

// The entry file imports this module first, because modules with styles read the font families while they
// load.
if (hasBrand) {
  fonts.replace({
    MirelSharpBold: family('MirelSharp-Bold', 'DroidArabicKufi-Bold', 'DroidKufi-Bold'),
    MirelSharpLight: family('MirelSharp-Light', 'DroidArabicKufi', 'DroidKufi-Regular'),
    MirelSharpRegular: family('MirelSharp-Regular', 'DroidArabicKufi', 'DroidKufi-Regular'),
  });
}

/** Resolves when the brand's fonts have loaded or failed to load. */
export const fontsLoaded = loadFonts([
  {
    file: fontFiles.latinLight,
    families: ['MirelSharp-Light', 'TradeGothicLTStd-Light', 'BentonSans-Light'],
  },
  {
    file: fontFiles.latinRegular,
    families: [
      'MirelSharp-Regular',
      'TradeGothicLTStd',
      'TradeGothicLTStd-Obl',
      'PTSans-Regular',
      'AvenirNext-Regular',
      'BentonSans-Regular',
      'BentonSans-Medium',
      'JustLovelyExtras',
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
      'GE_SS_Text_Light',
      'GE_SS_Text_Medium',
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
]).catch(report);
