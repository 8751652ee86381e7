import { dayAfter } from '../../domain/dates';
import { protectedStorage } from '../../platform/protectedStorage';
import { storage } from '../../platform/storage';
import {
  isBioMetricEnable,
  isFaceIdEnable,
  isFingerPrintEnable,
  SetBiometricLoginStatus,
} from '../../state/login';
import { store } from '../../state/store';

/** In days. */
const LIFETIME_DAYS = 90;

/** Stores the session outside the state, for biometric sign-in and the check whether it has expired. */
export async function keepSession(userToken: string) {
  await protectedStorage.set('userToken', userToken);
  await storage.set('expiryDate', dayAfter(new Date(), LIFETIME_DAYS));
}

/** The last two entries were written by earlier versions. */
const BESIDE_TOKEN = ['expiryDate', 'email', 'bioMetricMail'];

export const forgetSession = () =>
  Promise.all([protectedStorage.remove('userToken'), ...BESIDE_TOKEN.map((key) => storage.remove(key))]);

const OFF = [
  isFaceIdEnable(false),
  isBioMetricEnable(false),
  isFingerPrintEnable(false),
  SetBiometricLoginStatus(false),
];

/** Switches biometric sign-in off, but keeps the stored session: the check whether it has expired still needs it. */
export function switchOffBiometrics() {
  for (const action of OFF) store.dispatch(action);
}
