// Draws the app's icons and pictures: `npm run icons` draws all, `npm run icons -- checkbox` those whose path contains the
// word. For each file icons.json names an icon of the lucide set, or a drawing of our own.
import { mkdirSync, mkdtempSync, readFileSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { basename, dirname, extname, join } from 'node:path';
import { chromium } from '@playwright/test';
import { findChromium, run } from './setUp.mjs';

const read = (path) => readFileSync(new URL(path, import.meta.url), 'utf8');
const lucide = JSON.parse(read('../node_modules/@iconify-json/lucide/icons.json')).icons;
const pictures = Object.entries(JSON.parse(read('icons.json')));
const [wanted = ''] = process.argv.slice(2);

/** Sixteen colours are enough for flat drawings and their smooth edges, and make the files much smaller. */
function compress(files, folder) {
  const options = ['--palette', '--colours', '16', '--dither', '0', '--effort', '10'];
  run('npx', ['--yes', 'sharp-cli@6.1.0', ...options, '--input', ...files, '--output', folder]);
}

/** The stroke width is the same in icons of every size. */
const LINE = 1.6;

function svgOf({ icon, colour = '#004990', width = 24, filled }) {
  if (icon.endsWith('.svg')) return read(`../drawings/${icon}`).replaceAll('currentColor', colour);
  const body = lucide[icon].body.replaceAll('stroke-width="2"', `stroke-width="${(LINE * 24) / width}"`);
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 24 24">${body}</svg>`
    .replaceAll('fill="none"', filled ? 'fill="currentColor"' : 'fill="none"')
    .replaceAll('currentColor', colour);
}

const browser = await chromium.launch({ executablePath: await findChromium(), args: ['--no-sandbox'] });
const page = await browser.newPage();
const drawn = mkdtempSync(join(tmpdir(), 'icons-'));
for (const [path, value] of pictures.filter(([path]) => path.includes(wanted))) {
  const picture = typeof value === 'string' ? { icon: value } : value;
  const svg = svgOf(picture);
  const [, , across, down] = svg
    .match(/viewBox="([^"]+)"/)[1]
    .split(' ')
    .map(Number);
  const { width = 24, densities = [1, 2, 3] } = picture;
  const jpeg = extname(path) === '.jpg' && { type: 'jpeg', quality: 82 };

  // A drawing can contain parts that only some pictures show.
  const shown = (picture.only ?? '').split(' ').map((part) => `[data-only="${part}"]`);
  await page.setContent(`<style>
    body { margin: 0 }
    svg { display: block; width: 100vw; ${picture.mirrored ? 'transform: scaleX(-1)' : ''} }
    [data-only]:not(${shown}) { display: none }
  </style>${svg}`);
  mkdirSync(dirname(path), { recursive: true });
  const isCompressed = densities.length > 1;
  const folder = isCompressed ? drawn : dirname(path);
  const files = densities.map((density) =>
    join(folder, density === 1 ? basename(path) : basename(path).replace(/\.\w+$/, `@${density}x$&`)),
  );
  for (const [index, density] of densities.entries()) {
    await page.setViewportSize({
      width: width * density,
      height: Math.round((width * density * down) / across),
    });
    await page.screenshot({ path: files[index], omitBackground: true, ...jpeg });
  }
  if (isCompressed) compress(files, dirname(path));
}
await browser.close();
rmSync(drawn, { recursive: true });
