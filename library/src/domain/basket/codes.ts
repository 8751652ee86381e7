/** The shop's codes have none of these. */
const FOREIGN = /[!@#$%^&*()_+\-=[\]{};':"\\|,.<>/?]/;

/**
 * Whether a code is the number of a staff discount card: it begins like all of its programme, then tells one of three
 * kinds, and has 16 digits.
 */
export function staffCardOf(code: string, prefix: string): 'whole' | 'unfinished' | undefined {
  if (!prefix || !/^\d+$/.test(code) || !code.startsWith(prefix)) return undefined;
  return /^0[123]/.test(code.slice(prefix.length)) && code.length === 16 ? 'whole' : 'unfinished';
}

/** What the shopper has typed, and what came of it. */
export interface Draft {
  text: string;
  /** The shop does not take it, and mostly says why. */
  refusal?: { message?: string };
}

export interface CodeField {
  text: string;
  verdict?: 'accepted' | 'refused';
  message?: string;
  isTyped: boolean;
}

/** What the field for discount codes shows: the shopper's draft, else the code that the basket uses. */
export function codeFieldOf(draft: Draft | undefined, inUse: string): CodeField {
  if (!draft) return { text: inUse, verdict: inUse ? 'accepted' : undefined, isTyped: false };
  const { text, refusal } = draft;
  const isRefused = refusal || FOREIGN.test(text);
  return { text, verdict: isRefused ? 'refused' : undefined, message: refusal?.message, isTyped: !!text };
}
