import { fontsOrvi } from './fontsOrvi';

/** The families of ratings and reviews: the loyalty programme's, by their own names. */
export const fontsBv = {
  BvBold: fontsOrvi.OrviBold,
  BvPTSansBold: fontsOrvi.OrviPTSansBold,
  BvLight: fontsOrvi.OrviLight,
  BvTextInput: fontsOrvi.OrviTextInput,
  BvRegular: fontsOrvi.OrviRegular,
  BvNextRegular: fontsOrvi.OrviNextRegular,
  BvBoldNumber: fontsOrvi.OrviBoldNumber,
  BvLightNumber: fontsOrvi.OrviLightNumber,
  BvRegularNumber: fontsOrvi.OrviRegularNumber,
  BvNextRegularNumber: fontsOrvi.OrviNextRegularNumber,
  BvPTSansBoldNumber: fontsOrvi.OrviPTSansBoldNumber,
};
