import type { ReactNode } from 'react';
import { entries, flag, json } from '../domain/read';
import { changeAppState } from './appState.web';
import { IS_IOS } from './device';
import { openDialog } from './dialogs.web';
import { isRTL } from './direction';
import { report } from './failures';
import { observable } from './observable';
import { standIns } from './standIns';
import { storage, storedNow } from './storage.web';

/** The simulated phone has the language of the app. */
export const phoneText = (english: string, arabic: string) => (isRTL ? arabic : english);

const SETTINGS = {
  notifications: phoneText('Notifications', 'الإشعارات'),
  tracking: phoneText('Allow tracking', 'السماح بالتتبع'),
  faceId: phoneText('Face ID', 'بصمة الوجه'),
  touchId: phoneText('Touch ID', 'بصمة الإصبع'),
  fingerprint: phoneText('Fingerprint', 'بصمة الإصبع'),
  boldText: phoneText('Bold text', 'نص غامق'),
};

export type Setting = keyof typeof SETTINGS;

const SENSORS: Setting[] = IS_IOS ? ['faceId', 'touchId'] : ['fingerprint'];

/** The switches in the settings of the simulated phone. */
export function availableSettings(): Setting[] {
  const sensors = standIns.areAllowed ? SENSORS : [];
  return IS_IOS ? ['notifications', 'tracking', ...sensors, 'boldText'] : ['notifications', ...sensors];
}

export const nameOf = (setting: Setting) => SETTINGS[setting];

const ENTRY = 'phone';

/**
 * Whether each setting is on: the permissions, the sensors and the bold text. A permission is undefined until the
 * shopper has granted or denied it. Phones ask for each only once.
 */
export const switches = observable<Partial<Record<Setting, boolean>>>({
  faceId: true,
  fingerprint: true,
  ...json(entries(flag))(storedNow(ENTRY)),
});

export function changeSetting(setting: Setting, on: boolean) {
  switches.set({ ...switches.get(), [setting]: on });
  storage.set(ENTRY, JSON.stringify(switches.get())).catch(report);
}

/** Shows a system dialog. The app is inactive until it is answered. */
export function showPhoneDialog<Answer>(
  title: string,
  message: string | undefined,
  answers: readonly (readonly [text: string, answer: Answer, style?: 'cancel'])[],
  content?: ReactNode,
) {
  changeAppState('background');
  return new Promise<Answer>((resolve) => {
    const buttons = answers.map(([text, answer, style]) => ({
      text,
      style,
      onPress() {
        changeAppState('active');
        resolve(answer);
      },
    }));
    openDialog({ title, message, content, buttons, cancelable: answers.some(([, , style]) => style) });
  });
}

/** Returns the permission, after asking for it when it is undecided. */
export async function requestPermission(setting: Setting, title: string, message: string, deny: string) {
  const decided = switches.get()[setting];
  if (decided !== undefined) return decided;
  const answer = await showPhoneDialog(title, message, [
    [deny, false],
    [phoneText('Allow', 'السماح'), true],
  ]);
  changeSetting(setting, answer);
  return answer;
}

/** Opens the app's page in the settings of the simulated phone. */
export async function openPhoneSettings() {
  changeAppState('background');
  openDialog({
    title: phoneText('Settings', 'الإعدادات'),
    isSettings: true,
    buttons: [{ text: phoneText('Done', 'تم'), onPress: () => changeAppState('active') }],
  });
}
