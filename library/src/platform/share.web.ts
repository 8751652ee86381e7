import { openDialog } from './dialogs.web';
import { phoneText } from './phoneSettings.web';
import type { Shared } from './share';

/** Simulates the share sheet with one option, which copies the text. */
export async function share({ title, message }: Shared) {
  openDialog({
    title,
    message,
    cancelable: true,
    buttons: [
      { text: phoneText('Copy', 'نسخ'), onPress: () => void navigator.clipboard?.writeText(message) },
      { text: phoneText('Cancel', 'إلغاء'), style: 'cancel' },
    ],
  });
}
