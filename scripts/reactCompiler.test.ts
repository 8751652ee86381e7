import { copyFileSync, mkdirSync, mkdtempSync, rmSync } from 'node:fs';
import { createRequire } from 'node:module';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { expect, onTestFinished, test } from 'vitest';

test.each(['home/layla/mirel', 'screens/search/mirel'])(
  'React Compiler compiles the same files in the folder /%s',
  (folder) => {
    const disk = mkdtempSync(join(tmpdir(), 'checkout-'));
    onTestFinished(() => rmSync(disk, { recursive: true }));
    const root = join(disk, folder);
    mkdirSync(root, { recursive: true });
    copyFileSync('babel.config.js', join(root, 'babel.config.js'));
    const [[, options]] = createRequire(import.meta.url)(join(root, 'babel.config.js')).presets;
    const compiled = [
      'library/src/screens/basket/Basket.tsx',
      'library/src/screens/home/Home.tsx',
      'library/src/components/products/Tile.tsx',
      'src/screens/appointments/TimeStep.tsx',
      'src/shell/start.ts',
      'node_modules/other/src/screens/list/List.tsx',
    ].filter((file) => options['react-compiler'].sources(join(root, file)));
    expect(compiled).toEqual([
      'library/src/screens/basket/Basket.tsx',
      'src/screens/appointments/TimeStep.tsx',
    ]);
  },
);
