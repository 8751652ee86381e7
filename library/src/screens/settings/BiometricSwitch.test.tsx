import type { ComponentProps } from 'react';
import { Provider } from 'react-redux';
import { expect, test, vi } from 'vitest';
import { mount } from '../../../../scripts/mount';
import type { KorRowToggle } from '../../components/rows/KorRowToggle';
import { confirmBiometrics } from '../../platform/biometrics';
import { standIns } from '../../platform/standIns';
import { isBioMetricInitialized } from '../../state/login';
import { store } from '../../state/store';
import { BiometricSwitch } from './BiometricSwitch';

const row = vi.hoisted((): { press?: (isOn: boolean) => void } => ({}));
vi.mock('react-native-safe-area-context', () => ({}));
vi.mock('../../components/rows/KorRowToggle', () => ({
  KorRowToggle: ({ togglePress }: ComponentProps<typeof KorRowToggle>) => void (row.press = togglePress),
}));
vi.mock('../../platform/biometrics', () => ({
  biometricKind: async () => 'Biometrics',
  confirmBiometrics: vi.fn(() => new Promise(() => {})),
  releaseBiometrics: async () => {},
}));

test('a double tap on the switch for the fingerprint asks once: Android would close the question and show no other', async () => {
  standIns.areAllowed = true;
  store.dispatch(isBioMetricInitialized(true));
  mount(
    <Provider store={store}>
      <BiometricSwitch />
    </Provider>,
  );
  await vi.waitFor(() => expect(row.press).toBeDefined());
  for (const isOn of [true, false]) row.press!(isOn);
  expect(confirmBiometrics).toHaveBeenCalledOnce();
});
