import { copyFileSync, mkdirSync, mkdtempSync, rmSync } from 'node:fs';
import { createRequire } from 'node:module';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { expect, onTestFinished, test } from 'vitest';

const later = ['library/src/screens/basket/Basket.tsx', 'src/screens/appointments/TimeStep.tsx'];
const ofHomePage = ['library/src/components/products/Tile.tsx', 'library/src/screens/home/Home.tsx'];

test.each([
  ['web', 'home/layla/mirel', later],
  ['web', 'screens/search/mirel', later],
  ['android', 'home/layla/mirel', [...later, ...ofHomePage]],
])('React Compiler compiles the right files for %s if the code is in /%s', (platform, folder, expected) => {
  const disk = mkdtempSync(join(tmpdir(), 'checkout-'));
  onTestFinished(() => rmSync(disk, { recursive: true }));
  const root = join(disk, folder);
  mkdirSync(root, { recursive: true });
  copyFileSync('babel.config.js', join(root, 'babel.config.js'));
  const configure = createRequire(import.meta.url)(join(root, 'babel.config.js'));
  const caller = (read: (caller: object) => unknown) => read({ platform });
  const [[, options]] = configure({ caller }).presets;
  const others = ['src/shell/start.ts', 'node_modules/other/src/screens/list/List.tsx'];
  const compiled = [...later, ...ofHomePage, ...others].filter((file) =>
    options['react-compiler'].sources(join(root, file)),
  );
  expect(compiled).toEqual(expected);
});
