import type { ReactNode } from 'react';
import { entries, flag, json } from '../domain/read';
import { changeAppState } from './appState.web';
import { IS_IOS } from './device';
import { openDialog } from './dialogs.web';
import { isRTL } from './direction';
import { report } from './failures';
import { observable } from './observable';
import { storage, storedNow } from './storage.web';

/** The simulated phone has the language of the app. */
export const say = (english: string, arabic: string) => (isRTL ? arabic : english);

const SETTINGS = {
  notifications: say('Notifications', 'الإشعارات'),
  tracking: say('Allow tracking', 'السماح بالتتبع'),
  faceId: say('Face ID', 'بصمة الوجه'),
  touchId: say('Touch ID', 'بصمة الإصبع'),
  fingerprint: say('Fingerprint', 'بصمة الإصبع'),
  boldText: say('Bold text', 'نص غامق'),
};

export type Setting = keyof typeof SETTINGS;

export const settings: Setting[] = IS_IOS
  ? ['notifications', 'tracking', 'faceId', 'touchId', 'boldText']
  : ['notifications', 'fingerprint'];

export const nameOf = (setting: Setting) => SETTINGS[setting];

const ENTRY = 'phone';

/**
 * The permissions that were granted or denied, in a dialog or in the settings. Phones ask for each permission
 * once.
 */
export const decisions = observable<Partial<Record<Setting, boolean>>>({
  faceId: true,
  fingerprint: true,
  ...json(entries(flag))(storedNow(ENTRY)),
});

export function decide(setting: Setting, on: boolean) {
  decisions.set({ ...decisions.get(), [setting]: on });
  storage.set(ENTRY, JSON.stringify(decisions.get())).catch(report);
}

/** Shows a system dialog. The app is inactive until it is answered. */
export function askOwner<Answer>(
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
export async function decisionOn(setting: Setting, title: string, message: string, deny: string) {
  const decided = decisions.get()[setting];
  if (decided !== undefined) return decided;
  const answer = await askOwner(title, message, [
    [deny, false],
    [say('Allow', 'السماح'), true],
  ]);
  decide(setting, answer);
  return answer;
}

/** Opens the app's page in the settings of the simulated phone. */
export async function openPhoneSettings() {
  changeAppState('background');
  openDialog({
    title: say('Settings', 'الإعدادات'),
    isSettings: true,
    buttons: [{ text: say('Done', 'تم'), onPress: () => changeAppState('active') }],
  });
}
