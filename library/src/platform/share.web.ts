import { openDialog } from './dialogs.web';
import { say } from './phoneSettings';
import type { Shared } from './share';

/** Simulates the share sheet with one option, which copies the text. */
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
