import { isPastDay } from '../domain/dates';
import { appNavigation } from '../navigation';
import { protectedStorage } from '../platform/protectedStorage';
import { storage } from '../platform/storage';
import { isGuestUser } from '../state/login';
import { signOut } from './signOut';

/** The shop has ended the session: the shopper may sign in anew. */
export function endSession() {
  signOut();
  appNavigation.navigate('Myaccount', { token: '', guest: true, isSocialLogin: false });
}

/** A session that is kept on the phone lasts until the day that was set when it began. */
export async function endExpiredSession() {
  const [token, lastDay] = await Promise.all([protectedStorage.get('userToken'), storage.get('expiryDate')]);
  if (!token || !lastDay || !isPastDay(lastDay, new Date())) return;
  if (isGuestUser()) await protectedStorage.remove('userToken');
  else endSession();
}
