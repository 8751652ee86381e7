import { openDialog } from './dialogs.web';
import { say } from './phoneSettings';
import type { Shared } from './share';

/** Plays the phone's list of apps: the only one copies the text. */
export async function share({ title, message }: Shared) {
  openDialog({
    title,
    message,
    cancelable: true,
    buttons: [
      { text: say('Copy', 'نسخ'), onPress: () => void navigator.clipboard?.writeText(message) },
      { text: say('Cancel', 'إلغاء'), style: 'cancel' },
    ],
  });
}
