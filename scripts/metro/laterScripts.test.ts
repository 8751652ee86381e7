import { createRequire } from 'node:module';
import { expect, test } from 'vitest';

const load = createRequire(import.meta.url);
const { share } = load('./laterScripts');
const { Chunk } = load('@expo/metro-config/build/serializer/serializeChunks');

/** A module imports some others statically, and some lazily. */
const module = (path: string, atOnce: string[] = [], later: string[] = [], size = 100) => ({
  path,
  output: [{ data: { code: 'x'.repeat(size) } }],
  dependencies: new Map(
    [...atOnce, ...later].map((use) => [
      use,
      { absolutePath: use, data: { data: { asyncType: later.includes(use) ? 'async' : null } } },
    ]),
  ),
});

test('a later script brings all it uses, and big parts come once for those that share them', () => {
  const modules = [
    module('start', [], ['list', 'search', 'form', 'phones']),
    module('list', ['rows', 'price']),
    module('search', ['rows', 'price']),
    module('rows', ['animation'], [], 15_000),
    module('animation', [], [], 15_000),
    module('price'),
    module('form', ['phones', 'price']),
    module('phones', ['countries']),
    module('countries'),
  ];
  const graph = { dependencies: new Map(modules.map((each) => [each.path, each])) };
  const chunk = (name: string, paths: string[], isAsync: boolean) =>
    new Chunk(name, new Set(paths.map((path) => graph.dependencies.get(path))), graph, {}, isAsync);
  // The chunks as Expo has divided them.
  const common = chunk('/__common.js', ['rows', 'animation', 'price', 'phones', 'countries'], false);
  const chunks = new Set([common, chunk('start', ['start'], false)]);
  for (const name of ['list', 'search', 'form']) chunks.add(chunk(name, [name], true));
  const chunksByPath = new Map([...chunks].flatMap((each) => [...each.deps].map(({ path }) => [path, each])));

  const needs: Map<typeof common, (typeof common)[]> = share({ chunks, chunksByPath });
  const holds = ({ deps }: typeof common) => [...deps].map(({ path }) => path).join(' ');
  expect([...chunks].map((each) => [holds(each), ...(needs.get(each) ?? []).map(holds)])).toEqual([
    ['start'],
    ['list price', 'rows animation'],
    ['search price', 'rows animation'],
    ['form phones price countries'],
    ['phones countries'],
    ['rows animation'],
  ]);
  expect(holds(chunksByPath.get('phones'))).toBe('phones countries');
});
