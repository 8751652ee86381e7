import { ORVI_SEND_OTP, ORVI_SEND_OTP_WITH_IDENTIFIER, ORVI_VERIFY_OTP } from '../../api/loyalty';
import { request } from '../../api/request';
import { flag, type Reader } from '../../domain/read';
import { inPath } from './search';

const sent: Reader<true> = (input) => flag(input) || undefined;

/** Sent as a change: requests that only read are repeated when a phone wakes, and a second code makes the first one invalid. */
const change = { quiet: true, session: undefined, method: 'GET' } as const;

/** Sends a one-time code to this phone. The shopper needs the code to join the programme. */
export const sendJoinCode = (phone: string) => request(ORVI_SEND_OTP(inPath(phone), 'reg'), sent, change);

/** Whether this is the code that was sent last. */
export const isJoinCode = (phone: string, code: string) =>
  request(ORVI_VERIFY_OTP(inPath(phone), code, 'reg'), flag, { quiet: true });

/** Sends a one-time code to the member who has this card. The shopper needs the code to link the card. */
export const sendLinkCode = (card: string) =>
  request(ORVI_SEND_OTP_WITH_IDENTIFIER(card, 'link'), sent, change);
