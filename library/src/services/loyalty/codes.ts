import { ORVI_SEND_OTP, ORVI_SEND_OTP_WITH_IDENTIFIER, ORVI_VERIFY_OTP } from '../../api/loyalty';
import { request } from '../../api/request';
import { flag, type Reader } from '../../domain/read';
import { inPath } from './search';

const sent: Reader<true> = (input) => flag(input) || undefined;

/** Sends the one-time code with which a shopper joins to their phone. */
export const sendJoinCode = (phone: string) =>
  request(ORVI_SEND_OTP(inPath(phone), 'reg'), sent, { quiet: true });

/** Whether this is the code that was sent last. */
export const isJoinCode = (phone: string, code: string) =>
  request(ORVI_VERIFY_OTP(inPath(phone), code, 'reg'), flag, { quiet: true });

/** Sends the one-time code with which a card is linked to the member whose card it is. */
export const sendLinkCode = (card: string) =>
  request(ORVI_SEND_OTP_WITH_IDENTIFIER(card, 'link'), sent, { quiet: true });
