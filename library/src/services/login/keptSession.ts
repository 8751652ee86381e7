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

/** A session lasts so many days. */
const LIFETIME = 90;

/** What the phone knows of a session outside the store: the check of its age and sign-in by touch or face read it. */
export async function keepSession(userToken: string) {
  await protectedStorage.set('userToken', userToken);
  await storage.set('expiryDate', dayAfter(new Date(), LIFETIME));
}

/** The last entry is one of earlier versions. */
const BESIDE_TOKEN = ['expiryDate', 'email', 'bioMetricMail'];

export const forgetSession = () =>
  Promise.all([protectedStorage.remove('userToken'), ...BESIDE_TOKEN.map((key) => storage.remove(key))]);

const OFF = [
  isFaceIdEnable(false),
  isBioMetricEnable(false),
  isFingerPrintEnable(false),
  SetBiometricLoginStatus(false),
];

/** The token stays for the check whether the session has expired. */
export function switchOffBiometrics() {
  for (const action of OFF) store.dispatch(action);
}
