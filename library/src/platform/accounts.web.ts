import { list, needed, or, record, text } from '../domain/read';
import type { AppleAccount } from './accounts';
import { showPhoneDialog, phoneText } from './phoneSettings.web';

const offered = record({
  title: or(text, ''),
  accounts: needed(list(record({ name: needed(text), back: needed(text) }))),
});

/** Simulates the page: requests its accounts and shows them in a dialog. */
export async function authorise(page: string, _back?: string): Promise<string | undefined> {
  const answer = await fetch(page, { headers: { accept: 'application/json' } });
  const { title, accounts } = offered(await answer.json()) ?? { title: '', accounts: [] };
  return showPhoneDialog<string | undefined>(title, undefined, [
    ...accounts.map(({ name, back }) => [name, back] as const),
    [phoneText('Cancel', 'إلغاء'), undefined, 'cancel'],
  ]);
}

export const untilPageIsGone = async () => {};

const account = record({
  user: needed(text),
  token: needed(text),
  email: text,
  firstName: text,
  lastName: text,
});

export async function signInWithApple(page: string): Promise<AppleAccount | undefined> {
  const back = await authorise(page);
  return back ? account(Object.fromEntries(new URL(back).searchParams)) : undefined;
}
