import { replaceable } from '../replaceable';
import { family } from './fonts';

/** The loyalty programme's fonts. Numbers have a Latin font in both languages. */
export const fontsOrvi = replaceable({
  OrviBold: family('TradeGothicLTStd-Bd2', 'GESSTextBold-Bold', 'GE_SS_Text_Bold'),
  OrviPTSansBold: family('PTSans-Bold', 'GESSTextBold-Bold', 'GE_SS_Text_Bold'),
  OrviLight: family('TradeGothicLTStd', 'GESSTextLight-Light', 'GE_SS_Text_Light'),
  OrviTextInput: 'TradeGothicLTStd',
  OrviRegular: family('PTSans-Regular', 'GESSTextMedium-Medium', 'GE_SS_Text_Medium'),
  OrviNextRegular: family('AvenirNext-Regular', 'GESSTextLight-Light', 'GE_SS_Text_Light'),
  OrviBoldNumber: 'TradeGothicLTStd-Bd2',
  OrviLightNumber: 'TradeGothicLTStd',
  OrviRegularNumber: 'PTSans-Regular',
  OrviNextRegularNumber: 'AvenirNext-Regular',
  OrviPTSansBoldNumber: 'PTSans-Bold',
  OrviAvenirNextDemiBold: 'AvenirNext-DemiBold',
  OrviAvenirNextRegular: 'AvenirNext-Regular',
});
