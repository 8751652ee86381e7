import type { UnknownAction } from '@reduxjs/toolkit';
import { t } from '../../i18n';
import { biometricKind, confirmBiometrics, type BiometricKind } from '../../platform/biometrics';
import { IS_ANDROID } from '../../platform/device';
import { showAlert } from '../../platform/dialogs';
import { protectedStorage } from '../../platform/protectedStorage';
import { vibrate } from '../../platform/vibration';
import {
  isBioMetricEnable,
  isBioMetricInitialized,
  isFaceIdEnable,
  isFingerPrintEnable,
  saveUserData,
  SetBiometricLoginStatus,
  LoginReducer,
} from '../../state/login';
import { store } from '../../state/store';
import { switchOffBiometrics } from './keptSession';

/** The actions that switch biometric sign-in on, by the phone's sensor. */
const ON: Record<BiometricKind, UnknownAction[]> = {
  'Face ID': [isFaceIdEnable(true)],
  'Touch ID': [isBioMetricEnable(true), SetBiometricLoginStatus(true)],
  Biometrics: [isBioMetricEnable(true), isFingerPrintEnable(true), SetBiometricLoginStatus(true)],
};

/** Stores the session for biometric sign-in. A guest has none: the one stored before stays. */
export async function switchOnBiometrics(sensor: BiometricKind) {
  const { userToken, email, isSocialSignIn } = LoginReducer();
  if (userToken) {
    await protectedStorage.set('userToken', userToken);
    store.dispatch(saveUserData({ userToken, email, isSocialSignIn }));
  }
  for (const action of [isBioMetricInitialized(true), ...ON[sensor]]) store.dispatch(action);
}

/** Offers biometric sign-in to a customer who has just signed in. */
export async function offerBiometrics() {
  const sensor = await biometricKind();
  if (!sensor) return;
  const answer = await confirmBiometrics(t(IS_ANDROID ? 'touch_fingerprint' : 'biometricDescription'));
  await (answer === 'confirmed' ? switchOnBiometrics(sensor) : switchOffBiometrics());
}

const PROMPTS = {
  'Face ID': 'sign_in_with_face_id',
  'Touch ID': 'sign_in_with_finger_print',
  Biometrics: 'sign_in_with_finger_print',
} as const;

/** The session stored on the device for biometric sign-in; undefined if the biometric check fails or is cancelled. */
export async function openKeptSession() {
  const [sensor, userToken] = await Promise.all([biometricKind(), protectedStorage.get('userToken')]);
  if (!sensor) return void showAlert(t('biometric_disabled'), undefined, [{ text: t('ok') }]);
  if (!userToken) {
    const ok = [{ text: t('ok') }];
    return void showAlert(t('password_change_message'), t('biometric_change_password_message'), ok);
  }
  const answer = await confirmBiometrics(t(PROMPTS[sensor]));
  if (answer === 'confirmed') return { userToken };
  if (answer !== 'cancelled') vibrate();
  return undefined;
}
