import type { Language } from 'brisalde/i18n';
import { fontsArabic, fontsLatin } from 'brisalde/theme/fonts';
import type { TextStyle } from 'react-native';

const faces = (fonts: typeof fontsLatin): Record<'regular' | 'bold', TextStyle> => ({
  regular: { fontFamily: fonts.MirelSharpRegular },
  bold: { fontFamily: fonts.MirelSharpBold },
});

/** The page shows both languages, whichever the app was started in. */
export const FACES: Record<Language, ReturnType<typeof faces>> = {
  en: faces(fontsLatin),
  ar: faces(fontsArabic),
};
