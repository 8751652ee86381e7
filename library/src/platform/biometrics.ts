import {
  authenticateAsync,
  AuthenticationType,
  cancelAuthenticate,
  isEnrolledAsync,
  supportedAuthenticationTypesAsync,
} from 'expo-local-authentication';
import { Linking } from 'react-native';
import { IS_ANDROID } from './device';

export type BiometricKind = 'Face ID' | 'Touch ID' | 'Biometrics';
/** "locked": too many attempts failed, and the sensor rests for a while. */
export type BiometricAnswer = 'confirmed' | 'cancelled' | 'locked' | 'failed';

/** What the device recognises its owner by; nothing when it has no sensor or none is set up. */
export async function biometricKind(): Promise<BiometricKind | undefined> {
  if (!(await isEnrolledAsync())) return undefined;
  if (IS_ANDROID) return 'Biometrics';
  const kinds = await supportedAuthenticationTypesAsync();
  return kinds.includes(AuthenticationType.FACIAL_RECOGNITION) ? 'Face ID' : 'Touch ID';
}

/** Lets the device's owner prove themselves, by the sensor or else by the device's code. */
export async function confirmBiometrics(text: string): Promise<BiometricAnswer> {
  const answer = await authenticateAsync({ promptMessage: text });
  if (answer.success) return 'confirmed';
  if (answer.error === 'lockout') return 'locked';
  return answer.error.endsWith('_cancel') ? 'cancelled' : 'failed';
}

/** Takes an open question back, when its screen goes. An iPhone does so by itself. */
export async function releaseBiometrics() {
  if (IS_ANDROID) await cancelAuthenticate();
}

export const openSecuritySettings = () =>
  IS_ANDROID ? Linking.sendIntent('android.settings.SECURITY_SETTINGS') : Linking.openSettings();
