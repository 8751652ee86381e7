import { report } from 'brisalde/platform/failures';
import { loadFontFiles } from 'brisalde/theme/fontFiles';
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
export const fontsLoaded = loadFontFiles(fontFiles).catch(report);
