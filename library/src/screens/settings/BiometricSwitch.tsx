import { useCallback, useEffect, useState } from 'react';
import { KorRowToggle } from '../../components/rows/KorRowToggle';
import { useAction } from '../../components/useAction';
import { t, type TextKey } from '../../i18n';
import {
  biometricKind,
  confirmBiometrics,
  openSecuritySettings,
  releaseBiometrics,
  type BiometricKind,
} from '../../platform/biometrics';
import { showAlert } from '../../platform/dialogs';
import { hasPhoneFunctions } from '../../platform/standIns';
import { vibrate } from '../../platform/vibration';
import { switchOnBiometrics } from '../../services/login/biometricSignIn';
import { switchOffBiometrics } from '../../services/login/keptSession';
import { useAppSelector } from '../../state/hooks';
import { Section } from './Section';
import { useOnAppForeground } from './useOnAppForeground';
import { hasBiometricSignIn, mayUseBiometrics } from '../../state/login';

const LABELS = {
  'Face ID': 'enable_face_id',
  'Touch ID': 'enable_touch_id',
  Biometrics: 'enable_finger_print',
  none: 'enable_face_id',
} as const;

const FAILURES = { failed: 'fingerprint_notRecognised', locked: 'attempts_exceeded' } as const;

function useSensor() {
  const [sensor, setSensor] = useState<BiometricKind | 'none'>();
  useOnAppForeground(useCallback(() => void biometricKind().then((kind) => setSensor(kind ?? 'none')), []));
  useEffect(() => () => void releaseBiometrics(), []);
  return sensor;
}

const tell = (message: TextKey) => showAlert(t('authentication'), t(message), [{ text: t('ok') }]);

/** Requires a biometric check before the setting changes. */
async function change(isOn: boolean, sensor: BiometricKind) {
  const answer = await confirmBiometrics(t('biometricDescription'));
  if (answer === 'cancelled') return;
  if (answer !== 'confirmed') {
    vibrate();
    return tell(FAILURES[answer]);
  }
  await (isOn ? switchOffBiometrics() : switchOnBiometrics(sensor));
  tell(isOn ? 'disable_authenticate' : 'authenticate_success');
}

const askForSensor = () =>
  showAlert(
    t('enable_face_id'),
    t('enable_face_id_permission'),
    [
      { text: t('cancel'), style: 'cancel' },
      { text: t('ok'), onPress: () => void openSecuritySettings() },
    ],
    { cancelable: false },
  );

export function BiometricSwitch() {
  const sensor = useSensor();
  const { run } = useAction();
  const isOn = useAppSelector(hasBiometricSignIn);
  const isOffered = useAppSelector(mayUseBiometrics);
  if (!isOffered || !sensor || !hasPhoneFunctions()) return null;
  return (
    <Section testID="brsd_biometric_options" title={t('biometric_options')}>
      <KorRowToggle
        testID="brsd_setting_face_id_text"
        fromSettings
        label={t(LABELS[sensor])}
        bioEnable={isOn}
        togglePress={() => (sensor === 'none' ? askForSensor() : void run(() => change(isOn, sensor)))}
      />
    </Section>
  );
}
