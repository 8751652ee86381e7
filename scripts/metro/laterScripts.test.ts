import { createRequire } from 'node:module';
import { expect, test } from 'vitest';

const { joinScripts } = createRequire(import.meta.url)('./laterScripts');
const FOLDER = '_expo/static/js/web';

const listOf = (...names: string[]) => JSON.stringify(names.map((name) => `/${FOLDER}/${name}.js`));
const script = (name: string, source: string, isAsync = true) => ({
  type: 'js',
  filename: `${FOLDER}/${name}.js`,
  source,
  metadata: { isAsync },
});

test('a page’s own script brings the small ones that it shares, and big ones stay alone', () => {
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
