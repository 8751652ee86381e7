import {
  authenticateAsync,
  AuthenticationType,
  cancelAuthenticate,
  isEnrolledAsync,
  supportedAuthenticationTypesAsync,
} from 'expo-local-authentication';
import { Linking } from 'react-native';
import { whenInFront } from './appState';
import { IS_ANDROID } from './device';
import { isRTL } from './direction';

export type BiometricKind = 'Face ID' | 'Touch ID' | 'Biometrics';
/** "locked": the sensor is disabled for a while after too many failed attempts. */
export type BiometricAnswer = 'confirmed' | 'cancelled' | 'locked' | 'failed';

/** The kind of sensor; undefined when the device has none or it isn't set up. */
export async function biometricKind(): Promise<BiometricKind | undefined> {
  if (!(await isEnrolledAsync())) return undefined;
  if (IS_ANDROID) return 'Biometrics';
  const kinds = await supportedAuthenticationTypesAsync();
  return kinds.includes(AuthenticationType.FACIAL_RECOGNITION) ? 'Face ID' : 'Touch ID';
}

/** Verifies the owner by the sensor, or by the device's passcode. */
export async function confirmBiometrics(text: string): Promise<BiometricAnswer> {
  if (IS_ANDROID) {
    // Android doesn't show the question of an app in the background, and never answers it. After that it would refuse all
    // other questions.
    await whenInFront();
    await cancelAuthenticate();
  }
  // Without a label, the button of an iPhone is called "Cancel" in every language.
  const answer = await authenticateAsync({ promptMessage: text, cancelLabel: isRTL ? 'إلغاء' : undefined });
  if (answer.success) return 'confirmed';
  if (answer.error === 'lockout') return 'locked';
  return answer.error.endsWith('_cancel') ? 'cancelled' : 'failed';
}

/** Closes the sensor's dialog. Called when the screen is unmounted; iPhones close the dialog themselves. */
export async function releaseBiometrics() {
  if (IS_ANDROID) await cancelAuthenticate();
}

export const openSecuritySettings = () =>
  IS_ANDROID ? Linking.sendIntent('android.settings.SECURITY_SETTINGS') : Linking.openSettings();
