import { readFile } from 'node:fs/promises';
import { extname, join, normalize } from 'node:path';
import { promisify } from 'node:util';
import { brotliCompress, constants, gzip } from 'node:zlib';
import { Hono } from 'hono';
import type { SandboxEnv } from './world';

const types: Record<string, string> = {
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript; charset=utf-8',
  '.css': 'text/css; charset=utf-8',
  '.json': 'application/json',
  '.map': 'application/json',
  '.svg': 'image/svg+xml',
  '.png': 'image/png',
  '.jpg': 'image/jpeg',
  '.webp': 'image/webp',
  '.gif': 'image/gif',
  '.ico': 'image/x-icon',
  '.ttf': 'font/ttf',
  '.otf': 'font/otf',
  '.woff2': 'font/woff2',
  '.mp4': 'video/mp4',
  '.wasm': 'application/wasm',
};
/**
 * How long browsers may keep these files, whose names don't change with their content. Other such files are revalidated
 * each time.
 */
const lifetimes: Record<string, string> = {
  '.woff2': 'public, max-age=604800',
  '.ico': 'public, max-age=86400',
};
const compressible = /\.(html|js|css|json|map|svg|ttf|otf|wasm)$/;

const pack = {
  br: (bytes: Buffer) =>
    promisify(brotliCompress)(bytes, { params: { [constants.BROTLI_PARAM_QUALITY]: 9 } }),
  gzip: promisify(gzip),
};

/** Serves a built app. Paths without a file return the app's page. */
export function builtApp(folder: string) {
  /**
   * The compressed files, which are kept because it takes a second to compress a script of some megabytes. Only files
   * with a content hash in their name are kept: the others can change.
   */
  const packed = new Map<string, Promise<Buffer>>();
  return new Hono<SandboxEnv>().get('*', async (c) => {
    const asked = normalize(decodeURIComponent(c.req.path));
    const path = extname(asked) ? asked : '/index.html';
    const bytes = await readFile(join(folder, path)).catch(() => undefined);
    if (!bytes) {
      return c.text(path === '/index.html' ? 'The app is not built yet: npm start' : 'Not found', 404);
    }
    const hasContentHash = /[.-][0-9a-f]{32}\./.test(path);
    c.header('Content-Type', types[extname(path)] ?? 'application/octet-stream');
    c.header(
      'Cache-Control',
      hasContentHash ? 'public, max-age=31536000, immutable' : (lifetimes[extname(path)] ?? 'no-cache'),
    );
    if (!compressible.test(path)) return c.body(new Uint8Array(bytes));

    c.header('Vary', 'Accept-Encoding');
    const accepted = c.req.header('accept-encoding') ?? '';
    const encoding = accepted.includes('br') ? 'br' : accepted.includes('gzip') ? 'gzip' : undefined;
    if (!encoding) return c.body(new Uint8Array(bytes));
    c.header('Content-Encoding', encoding);
    const key = `${encoding} ${path}`;
    const ready = (hasContentHash && packed.get(key)) || pack[encoding](bytes);
    if (hasContentHash) packed.set(key, ready);
    return c.body(new Uint8Array(await ready));
  });
}
