import { Share } from 'react-native';
import { IS_IOS } from './device';
import { withTimeOut } from './timeOut';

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

/** Milliseconds for which the share sheet waits for the image. */
const PICTURE_TIME_OUT = 1000;

/** Opens the phone's share sheet. Android apps accept no image together with a text. */
export async function share({ title, subject, message, picture }: Shared) {
  const converted = IS_IOS && picture ? toDataUrl(picture).catch(() => undefined) : undefined;
  const url = converted && (await withTimeOut(converted, PICTURE_TIME_OUT));
  // Android uses the `title` of the first argument as the subject.
  await Share.share({ title: subject, message, url }, { subject, dialogTitle: title }).catch(() => undefined);
}
