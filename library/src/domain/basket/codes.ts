/** Characters that no discount code contains. */
const FOREIGN = /[!@#$%^&*()_+\-=[\]{};':"\\|,.<>/?]/;

/**
 * Whether a code is the number of a staff card. A whole number has the programme's prefix, one of three card types, and 16
 * digits in all. Any other number with the prefix counts as unfinished.
 */
export function staffCardStateOf(code: string, prefix: string): 'whole' | 'unfinished' | undefined {
  if (!prefix || !/^\d+$/.test(code) || !code.startsWith(prefix)) return undefined;
  return /^0[123]/.test(code.slice(prefix.length)) && code.length === 16 ? 'whole' : 'unfinished';
}

/** The typed text and the shop's refusal of it. */
export interface Draft {
  text: string;
  /** With the shop's reason, if it gives one. */
  refusal?: { message?: string };
}

export interface CodeField {
  text: string;
  verdict?: 'accepted' | 'refused';
  message?: string;
  isTyped: boolean;
}

/** The state of the field for discount codes: the typed text, otherwise the code in use. */
export function codeFieldOf(draft: Draft | undefined, inUse: string): CodeField {
  if (!draft) return { text: inUse, verdict: inUse ? 'accepted' : undefined, isTyped: false };
  const { text, refusal } = draft;
  const isRefused = refusal || FOREIGN.test(text);
  return { text, verdict: isRefused ? 'refused' : undefined, message: refusal?.message, isTyped: !!text };
}
