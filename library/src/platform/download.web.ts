import { IS_IOS } from './device';
import type { Download, Downloaded } from './download';

export async function download({ url, headers, name }: Download): Promise<Downloaded> {
  const answer = await fetch(url, { headers, signal: AbortSignal.timeout(60_000) });
  if (answer.status !== 200) throw new Error(`Status ${answer.status}`);
  const href = URL.createObjectURL(await answer.blob());
  const link = document.createElement('a');
  link.href = href;
  if (IS_IOS) link.target = '_blank';
  else link.download = name;
  link.click();
  setTimeout(() => URL.revokeObjectURL(href), 60_000);
  return IS_IOS ? 'opened' : 'saved';
}
