import { beforeEach, expect, test, vi } from 'vitest';
import { setEnv } from '../../state/session';
import { store, restored } from '../../state/store';
import { switchOnBiometrics } from './biometricSignIn';
import { switchOffBiometrics } from './keptSession';
import { signOut } from './signOut';
import { LoginReducer } from '../../state/login';

const kept = vi.hoisted(() => new Map<string, string>());
vi.mock('../../platform/protectedStorage', () => ({
  protectedStorage: {
    set: async (key: string, value: string) => void kept.set(key, value),
    remove: async (key: string) => void kept.delete(key),
  },
}));

const login = () => LoginReducer();
const session = { userToken: 'token', email: 'noura@example.com', isSocialSignIn: false };

beforeEach(() => {
  vi.stubGlobal('localStorage', { removeItem() {} });
  kept.clear();
  signOut();
  store.dispatch(restored({ LoginReducer: { ...login(), ...session } }));
});

test.each([
  ['Face ID', { isFaceIdEnable: true, isBioMetricEnable: false, isFingerPrintEnable: false }],
  ['Touch ID', { isFaceIdEnable: false, isBioMetricEnable: true, isFingerPrintEnable: false }],
  ['Biometrics', { isFaceIdEnable: false, isBioMetricEnable: true, isFingerPrintEnable: true }],
] as const)(
  '%s keeps the session stored after a sign-out; once it is switched off, a sign-out deletes the session',
  async (sensor, flags) => {
    await switchOnBiometrics(sensor);
    expect(login()).toMatchObject({ ...flags, userData: session });
    signOut({ byShopper: true });
    expect(login()).toMatchObject({ ...flags, userToken: '' });
    expect(kept.get('userToken')).toBe('token');

    await switchOffBiometrics();
    expect(kept.has('userToken')).toBe(true); // The check whether the session has expired still needs it.
    signOut({ byShopper: true });
    expect(kept.has('userToken')).toBe(false);
  },
);

test('when the shop has ended the session, biometric sign-in is switched off and the stored session deleted', async () => {
  await switchOnBiometrics('Touch ID');
  signOut();
  expect(login()).toMatchObject({ isBioMetricEnable: false, userToken: '' });
  expect(kept.size).toBe(0);
});

test('switching on biometric sign-in as a guest keeps the session that was stored before', async () => {
  await switchOnBiometrics('Face ID');
  store.dispatch(setEnv('uat'));
  await switchOnBiometrics('Face ID');
  expect(kept.get('userToken')).toBe('token');
  expect(login().userData).toEqual(session);
});
