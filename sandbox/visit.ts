import { createHash } from 'node:crypto';
import { HTTPException } from 'hono/http-exception';
import { MARKET_CODES, type MarketCode } from 'brisalde/domain/markets';
import type { Language } from './catalogue';
import type { RequestContext } from './world';

/** The market and language of a request, which decide names and prices. */
export interface Shopfront {
  market: MarketCode;
  language: Language;
  /** The origin of the request, for the URLs of pictures. */
  origin: string;
}

/**
 * Reads the market and the language from the headers and the path, which may contain the language ("/en/") or the store
 * view ("/kwt_en/"). If they differ, the header decides on the market, and the path on the language.
 */
export function shopfrontOf(c: RequestContext): Shopfront {
  const { pathname, origin } = new URL(c.req.url);
  const view = pathname.split('/').flatMap((part) => /^(?:([a-z]{3})_)?(en|ar)$/.exec(part) ?? []);
  const [, inPath, language = c.req.header('language')] = view;
  const market = MARKET_CODES.find((code) => code === (c.req.header('market') || inPath));
  return { market: market ?? 'are', language: language === 'ar' ? 'ar' : 'en', origin };
}

/**
 * Ends a request with the commerce back end's error format. `about` names the invalid value, or lists the values for "%1",
 * "%2" and so on in the message: the back end leaves it to its clients to fill them in.
 */
export function refuse(status: 400 | 401 | 403 | 404, message: string, about?: string | unknown[]): never {
  const parameters = typeof about === 'string' ? { fieldName: about } : about;
  const body = { message, ...(parameters && { parameters }) };
  throw new HTTPException(status, { res: Response.json(body, { status }) });
}

/** The body of a request, which must have these fields. */
export async function bodyOf<Field extends string>(c: RequestContext, ...fields: Field[]) {
  const body = (await c.req.json().catch(() => undefined)) as Record<Field, unknown> | null | undefined;
  for (const field of fields) {
    if (body?.[field] === undefined) refuse(400, `"${field}" is required. Enter and try again.`, field);
  }
  return (body ?? {}) as Record<Field, unknown>;
}

/** An id that can't be guessed from its number, but is the same at each start. */
export const secretId = (kind: string, number: number) =>
  createHash('md5').update(`${kind} ${number}`).digest('hex');
