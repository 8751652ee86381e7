import { Hono } from 'hono';
import { bilingual } from './reviews/words';
import type { SandboxEnv } from './world';

const known = new Map(bilingual.flatMap(({ en, ar }) => [[en, ar] as const, [ar, en] as const]));

const toHtml = (text: string) =>
  text.replaceAll('&', '&amp;').replaceAll("'", '&#39;').replaceAll('"', '&quot;').replace(/\s+/g, ' ');

/** Translates the reviews of the sandbox. Like the real service it answers in HTML unless plain text is requested. */
export const translator = new Hono<SandboxEnv>().post('/', async (c) => {
  const { q, format } = await c.req.json<{ q: string | string[]; target: string; format?: string }>();
  if (!c.req.query('key'))
    return c.json({ error: { code: 403, message: 'The request is missing a valid API key.' } }, 403);
  const translations = [q].flat().map((text) => {
    const translated = known.get(text) ?? text;
    return {
      translatedText: format === 'text' ? translated : toHtml(translated),
      detectedSourceLanguage: /[\u0600-\u06ff]/.test(text) ? 'ar' : 'en',
    };
  });
  return c.json({ data: { translations } });
});
