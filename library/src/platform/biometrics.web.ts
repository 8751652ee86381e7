import type { BiometricAnswer, BiometricKind } from './biometrics';
import { IS_ANDROID } from './device';
import { showPhoneDialog, switches, phoneText } from './phoneSettings.web';
import { standIns } from './standIns';

export { openPhoneSettings as openSecuritySettings } from './phoneSettings.web';

export async function biometricKind(): Promise<BiometricKind | undefined> {
  if (!standIns.areAllowed) return undefined;
  const { faceId, touchId, fingerprint } = switches.get();
  if (IS_ANDROID) return fingerprint ? 'Biometrics' : undefined;
  if (faceId) return 'Face ID';
  return touchId ? 'Touch ID' : undefined;
}

const ATTEMPTS = 5;

/** Simulates the sensor with a dialog. */
export async function confirmBiometrics(text: string): Promise<BiometricAnswer> {
  const title =
    (await biometricKind()) === 'Face ID'
      ? phoneText('Face ID', 'بصمة الوجه')
      : phoneText('Fingerprint', 'بصمة الإصبع');
  for (let attempt = 1; attempt <= ATTEMPTS; attempt += 1) {
    const answer = await showPhoneDialog(
      title,
      attempt === 1 ? text : phoneText('Not recognised', 'لم يتم التعرف'),
      [
        [phoneText('Cancel', 'إلغاء'), 'cancelled', 'cancel'],
        [phoneText('Not me', 'لست أنا'), undefined],
        [phoneText('It’s me', 'هذا أنا'), 'confirmed'],
      ] as const,
    );
    if (answer) return answer;
  }
  return 'locked';
}

export async function releaseBiometrics() {}
