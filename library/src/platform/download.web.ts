import { IS_IOS } from './device';
import type { Download, Downloaded } from './download';

/** Hands a file to the browser, which saves it, or opens it in a new tab. */
export function offerFile(content: Blob, name: string, isOpened = false) {
  const href = URL.createObjectURL(content);
  const link = document.createElement('a');
  link.href = href;
  if (isOpened) link.target = '_blank';
  else link.download = name;
  link.click();
  setTimeout(() => URL.revokeObjectURL(href), 60_000);
}

export async function download({ url, headers, name }: Download): Promise<Downloaded> {
  const request = new AbortController();
  setTimeout(() => request.abort(), 60_000);
  const answer = await fetch(url, { headers, signal: request.signal });
  if (answer.status !== 200) throw new Error(`Status ${answer.status}`);
  offerFile(await answer.blob(), name, IS_IOS);
  return IS_IOS ? 'opened' : 'saved';
}
