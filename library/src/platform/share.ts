import { Share } from 'react-native';
import { IS_IOS } from './device';

export interface Shared {
  title: string;
  /** Of an e-mail. */
  subject: string;
  message: string;
  /** The address of a picture. */
  picture?: string;
}

/** The picture itself, as an address. */
async function inlined(picture: string) {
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

/** Lets the shopper choose an app to share something with. Android's apps take no picture beside a text. */
export async function share({ title, subject, message, picture }: Shared) {
  const url = IS_IOS && picture ? await inlined(picture).catch(() => undefined) : undefined;
  await Share.share({ title, message, url }, { subject, dialogTitle: title }).catch(() => undefined);
}
