import type { UnknownAction } from '@reduxjs/toolkit';
import type { BiometricKind } from '../platform/biometrics';
import { protectedStorage } from '../platform/protectedStorage';
import { storage } from '../platform/storage';
import {
  isBioMetricEnable,
  isBioMetricInitialized,
  isFaceIdEnable,
  isFingerPrintEnable,
  saveUserData,
  SetBiometricLoginStatus,
  LoginReducer,
} from '../state/login';
import { store } from '../state/store';

/** What the store learns when biometric sign-in goes on, by the phone's sensor. */
const ON: Record<BiometricKind, UnknownAction[]> = {
  'Face ID': [isFaceIdEnable(true)],
  'Touch ID': [isBioMetricEnable(true), SetBiometricLoginStatus(true)],
  Biometrics: [isBioMetricEnable(true), isFingerPrintEnable(true), SetBiometricLoginStatus(true)],
};
const OFF = [
  isFaceIdEnable(false),
  isBioMetricEnable(false),
  isFingerPrintEnable(false),
  SetBiometricLoginStatus(false),
];

/** Keeps the session that the sensor will open. A guest's switch goes on with the one kept before. */
export async function switchOnBiometrics(sensor: BiometricKind) {
  const { userToken, email, isSocialSignIn } = LoginReducer();
  if (userToken) {
    await protectedStorage.set('userToken', userToken);
    store.dispatch(saveUserData({ userToken, email, isSocialSignIn }));
  }
  for (const action of [isBioMetricInitialized(true), ...ON[sensor]]) store.dispatch(action);
}

/** The token stays for the check whether the session has expired; without the e-mail the next sign-in asks anew. */
export async function switchOffBiometrics() {
  for (const action of OFF) store.dispatch(action);
  await storage.remove('email');
}
