import { Share } from 'react-native';
import { IS_IOS } from './device';

export interface Shared {
  title: string;
  /** The subject when shared by e-mail. */
  subject: string;
  message: string;
  /** The URL of an image. */
  picture?: string;
}

/** Converts an image to a data URL. */
async function toDataUrl(picture: string) {
  const response = await fetch(picture);
  if (!response.ok) return undefined;
  const blob = await response.blob();
  return new Promise<string>((resolve, reject) => {
    const reader = new FileReader();
    reader.onload = () => resolve(String(reader.result));
    reader.onerror = reject;
    reader.readAsDataURL(blob);
  });
}

/** Opens the phone's share sheet. Android apps accept no image together with a text. */
export async function share({ title, subject, message, picture }: Shared) {
  const url = IS_IOS && picture ? await toDataUrl(picture).catch(() => undefined) : undefined;
  // Android uses the `title` of the first argument as the subject.
  await Share.share({ title: subject, message, url }, { subject, dialogTitle: title }).catch(() => undefined);
}
