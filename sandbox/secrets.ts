import { createMiddleware } from 'hono/factory';
import { remember, type SandboxEnv, type RequestContext } from './world';

const secretsOf = remember(() => new Set<string>());

/**
 * Marks a text as secret: a token, the masked id of a guest's cart or a one-time code. Anybody who knows one can act for
 * the shopper.
 */
export function keepSecret(c: RequestContext, text: string) {
  secretsOf(c).add(text);
  return text;
}

/** Records each secret that the app sends to an outside service, and the text before it. */
export const secrets = createMiddleware<SandboxEnv>(async (c, next) => {
  const { method, path, headers, query, body } = c.var.record;
  const sentText = JSON.stringify({ headers, query, body });
  for (const text of secretsOf(c)) {
    const place = sentText.search(RegExp(`\\b${text}\\b`));
    if (place < 0) continue;
    const around = sentText.slice(Math.max(0, place - 100), place + text.length);
    c.var.world.differences.push(`${method} ${path}: a secret reaches the service: ${around}`);
  }
  await next();
});
