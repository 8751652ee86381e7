/** Many times faster than `Uint8Array.from(text, …)`: the app decodes all stored state before its first screen. */
export function fromBase64(text: string) {
  const letters = atob(text);
  const bytes = new Uint8Array(letters.length);
  for (let at = 0; at < letters.length; at++) bytes[at] = letters.charCodeAt(at);
  return bytes;
}
