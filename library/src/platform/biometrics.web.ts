import type { BiometricAnswer, BiometricKind } from './biometrics';
import { IS_ANDROID } from './device';
import { askOwner, decisions, say } from './phoneSettings';

export { openPhoneSettings as openSecuritySettings } from './phoneSettings';

export async function biometricKind(): Promise<BiometricKind | undefined> {
  const { faceId, touchId, fingerprint } = decisions.get();
  if (IS_ANDROID) return fingerprint ? 'Biometrics' : undefined;
  if (faceId) return 'Face ID';
  return touchId ? 'Touch ID' : undefined;
}

const ATTEMPTS = 5;

/** Simulates the sensor with a dialog. */
export async function confirmBiometrics(text: string): Promise<BiometricAnswer> {
  const title =
    (await biometricKind()) === 'Face ID' ? say('Face ID', 'بصمة الوجه') : say('Fingerprint', 'بصمة الإصبع');
  for (let attempt = 1; attempt <= ATTEMPTS; attempt += 1) {
    const answer = await askOwner(title, attempt === 1 ? text : say('Not recognised', 'لم يتم التعرف'), [
      [say('Cancel', 'إلغاء'), 'cancelled', 'cancel'],
      [say('Not me', 'لست أنا'), undefined],
      [say('It’s me', 'هذا أنا'), 'confirmed'],
    ] as const);
    if (answer) return answer;
  }
  return 'locked';
}

export async function releaseBiometrics() {}
