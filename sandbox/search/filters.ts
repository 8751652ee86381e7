/** Evaluates filter expressions of the hosted search. */

export type Fields = Record<string, unknown>;
type Test = (record: Fields) => boolean;
type Value = string | number;

/** Returns a function that lists the values of a record at a path, such as "attr_color_family.label". */
export function valuesAt(path: string) {
  const way = path.split('.');
  return (record: Fields) => {
    let found: unknown = record;
    for (const name of way) found = (found as Fields | undefined)?.[name];
    return [found ?? []].flat() as Value[];
  };
}

const comparisons: Record<string, (a: number, b: number) => boolean> = {
  '<': (a, b) => a < b,
  '<=': (a, b) => a <= b,
  '=': (a, b) => a === b,
  '!=': (a, b) => a !== b,
  '>=': (a, b) => a >= b,
  '>': (a, b) => a > b,
};

const some = (path: string, holds: (value: Value) => boolean): Test => {
  const read = valuesAt(path);
  return (record) => read(record).some(holds);
};

/** Case-insensitive: links write brands in capitals. */
function equals(path: string, text: string) {
  const wanted = text.trim().toLowerCase();
  return some(path.trim(), (value) => `${value}`.toLowerCase() === wanted);
}

const number = String.raw`\s*(-?[\d.]+)`;
const comparison = new RegExp(
  String.raw`([\w.]+)\s*(?:([<>]=?|!?=)${number}|:${number} TO${number}|:\s*(?:"([^"]*)"|([^\s()"]+)))`,
  'y',
);

/**
 * Reads `stock>0 AND (attr_brand:"Mirel" OR final_price:10 TO 15)`. OR binds closer than AND, so that
 * "a AND b OR c" is a AND (b OR c).
 */
function conditionIn(text: string): Test {
  let place = 0;
  const skipped = (pattern: RegExp) => {
    pattern.lastIndex = place;
    const found = pattern.exec(text);
    if (found) place = pattern.lastIndex;
    return found;
  };

  const single = (): Test => {
    if (skipped(/\s*NOT\b\s*/y)) {
      const test = single();
      return (record) => !test(record);
    }
    if (skipped(/\s*\(/y)) {
      const test = all();
      if (!skipped(/\s*\)/y)) throw new SyntaxError(`filters: missing ")" at col ${place}`);
      return test;
    }
    skipped(/\s+/y);
    const [, path, sign, limit, from, to, quoted, word = quoted] = skipped(comparison) ?? [];
    if (!path)
      throw new SyntaxError(`filters: unexpected "${text.slice(place, place + 20)}" at col ${place}`);
    if (sign) return some(path, (value) => comparisons[sign](Number(value), Number(limit)));
    if (from) return some(path, (value) => Number(value) >= Number(from) && Number(value) <= Number(to));
    return equals(path, word);
  };
  const any = (): Test => {
    const tests = [single()];
    while (skipped(/\s+OR\b/y)) tests.push(single());
    return (record) => tests.some((test) => test(record));
  };
  const all = (): Test => {
    const tests = [any()];
    while (skipped(/\s+AND\b/y)) tests.push(any());
    return (record) => tests.every((test) => test(record));
  };

  if (!text.trim()) return () => true;
  const test = all();
  if (text.slice(place).trim()) {
    throw new SyntaxError(`filters: unexpected "${text.slice(place).trim()}" at col ${place}`);
  }
  return test;
}

/** The outer list means AND, an inner one OR. */
export type Conditions = (string | string[])[];

function each(conditions: Conditions, read: (text: string) => Test): Test {
  const groups = conditions.map((group) => [group].flat().map(read));
  return (record) => groups.every((tests) => tests.some((test) => test(record)));
}

/** The filters of a query. */
export interface Narrowing {
  filters?: string;
  /** "attr_brand:Mirel" */
  facetFilters?: Conditions;
  /** "final_price <= 50" */
  numericFilters?: Conditions;
}

export function filterRecords<Hit extends Fields>(
  records: Hit[],
  { filters = '', facetFilters = [], numericFilters = [] }: Narrowing,
) {
  const facet = (text: string) => equals(text.slice(0, text.indexOf(':')), text.slice(text.indexOf(':') + 1));
  const tests = [conditionIn(filters), each(facetFilters, facet), each(numericFilters, conditionIn)];
  return records.filter((record) => tests.every((test) => test(record)));
}

/** The number of records for each value, the most frequent first. */
export function countValues(values: Value[]) {
  const counts = new Map<string, number>();
  for (const value of values) counts.set(`${value}`, (counts.get(`${value}`) ?? 0) + 1);
  return [...counts].sort(([a, many], [b, more]) => more - many || a.localeCompare(b));
}
