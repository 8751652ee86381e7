import { existsSync, readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { expect, test } from 'vitest';

const WIDTH_IN_PNG = 16;

/** The PNG files that the code of a folder imports. */
function importedBy(folder: string) {
  const modules = readdirSync(folder, { recursive: true, encoding: 'utf8' }).filter((name) =>
    /\.tsx?$/.test(name),
  );
  return modules.flatMap((name) =>
    [...readFileSync(join(folder, name), 'utf8').matchAll(/'(\.[^']+\.png)'/g)].map(([, path]) =>
      join(folder, name, '..', path),
    ),
  );
}

test('images no wider than a phone also have @2x and @3x files, which browsers load on dense screens', () => {
  const images = ['src', 'library/src'].flatMap(importedBy);
  const small = images.filter((path) => readFileSync(path).readUInt32BE(WIDTH_IN_PNG) <= 390);
  expect(small.length).toBeGreaterThan(80);
  const dense = small.flatMap((path) => ['@2x', '@3x'].map((size) => path.replace(/\.png$/, `${size}$&`)));
  expect(dense.filter((path) => !existsSync(path))).toEqual([]);
});
