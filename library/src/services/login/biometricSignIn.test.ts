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
  '%s opens the session again after a sign-out, until it is switched off',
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

test('a session that the shop has ended takes biometric sign-in with it', async () => {
  await switchOnBiometrics('Touch ID');
  signOut();
  expect(login()).toMatchObject({ isBioMetricEnable: false, userToken: '' });
  expect(kept.size).toBe(0);
});

test('a guest has no token to keep, and goes on with what was remembered', async () => {
  await switchOnBiometrics('Face ID');
  store.dispatch(setEnv('uat'));
  await switchOnBiometrics('Face ID');
  expect(kept.get('userToken')).toBe('token');
  expect(login().userData).toEqual(session);
});
