import { createRequire, SourceMap } from 'node:module';
import { expect, test } from 'vitest';

const load = createRequire(import.meta.url);
const { joinScripts } = load('./joinScripts');
const { addCompileHint } = load('./compileHint');
const FOLDER = '_expo/static/js/web';

const listOf = (...names: string[]) => JSON.stringify(names.map((name) => `/${FOLDER}/${name}.js`));
const script = (name: string, source: string, isAsync = true) => ({
  type: 'js',
  filename: `${FOLDER}/${name}.js`,
  source,
  metadata: { isAsync },
});

test('small shared scripts become part of the scripts that need them, and big ones stay separate', () => {
  const output = {
    artifacts: [
      script('index-1', `${listOf('list-2', '__shared-3', '__shared-4')} ${listOf('en-5')}`, false),
      script('list-2', `rows ${listOf('form-6', '__shared-3')}`),
      script('__shared-3', 'price'),
      script('__shared-4', 'x'.repeat(20_000)),
      script('en-5', 'texts'),
      script('form-6', 'fields'),
    ],
  };
  joinScripts(output);
  const found = new Map(output.artifacts.map(({ filename, source }) => [`/${filename}`, source]));
  const follow = (list: string) => JSON.parse(list).map((address: string) => found.get(address));
  const [list, texts] = found.get(`/${FOLDER}/index-1.js`)!.split(' ');
  const [big, own] = follow(list);
  expect(big).toHaveLength(20_000);
  expect(own).toMatch(/^rows .*\nprice$/);
  expect(follow(own.match(/\[.*\]/)[0])).toEqual(['fields\nprice']);
  expect(follow(texts)).toEqual(['texts']);
  expect(found.size).toBe(5);
});

/** A script of two lines, and its source map, as Expo writes them: each line is a module. */
function mapped(name: string, more = '') {
  const file = script(name, `${name} first${more}\n${name} second`);
  const sections = ['first', 'second'].map((module, line) => ({
    offset: { line, column: 0 },
    map: { version: 3, sources: [`${name}/${module}.ts`], names: [], mappings: 'AAAA' },
  }));
  const notes = `\n//# sourceMappingURL=/${file.filename}.map\n//# debugId=${name}`;
  return [
    { ...file, source: file.source + notes },
    {
      ...file,
      type: 'map',
      filename: `${file.filename}.map`,
      source: JSON.stringify({ version: 3, sections }),
    },
  ];
}

test('the source maps still name the module of each line after scripts have been joined', () => {
  const index = mapped('index', listOf('list', '__shared-1'));
  const output = { artifacts: [...index, ...mapped('list'), ...mapped('__shared-1')] };
  joinScripts(output);
  addCompileHint(output);
  const contentOf = new Map(output.artifacts.map(({ filename, source }) => [`/${filename}`, source]));
  const modules = [...contentOf].flatMap(([address, source]) => {
    if (address.endsWith('.map')) return [];
    const [, map] = source.match(/sourceMappingURL=(.*)/)!;
    const sources = new SourceMap(JSON.parse(contentOf.get(map)!));
    const lines = source.split('\n').map((text, line) => [text, sources.findEntry(line, 0)] as const);
    return lines.filter(([text]) => / (first|second)/.test(text));
  });
  expect(modules).toHaveLength(6);
  for (const [text, entry] of modules) {
    const [, name, module] = text.match(/^(\S+) (first|second)/)!;
    expect(entry).toMatchObject({ originalSource: `${name}/${module}.ts` });
  }
});
