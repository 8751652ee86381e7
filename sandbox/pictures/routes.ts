import { Hono } from 'hono';
import type { SandboxEnv } from '../world';
import { pictureAt } from '.';

export const pictures = new Hono<SandboxEnv>().get('*', (c) => {
  const drawing = pictureAt(c.req.path);
  if (!drawing) return c.notFound();
  return c.body(drawing, 200, {
    'Content-Type': 'image/svg+xml',
    'Cache-Control': 'public, max-age=31536000, immutable',
  });
});
