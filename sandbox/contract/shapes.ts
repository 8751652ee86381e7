/** Returns how a value differs from what is expected; an empty list if it does not. */
type Test = (value: unknown, place: string) => string[];

/**
 * What a value has to be: exactly this text or number, a list of such values, a record with exactly these fields, or what a
 * test says. Types are not converted: "5" is no number.
 */
export type Shape = Test | string | number | boolean | null | readonly [] | readonly [Shape] | Fields;
interface Fields {
  [field: string]: Shape;
}

const written = (value: unknown) => JSON.stringify(value) ?? 'missing';

export function differences(value: unknown, shape: Shape, place = ''): string[] {
  if (typeof shape === 'function') return shape(value, place);
  if (shape === null || typeof shape !== 'object') {
    return value === shape ? [] : [`${place} is ${written(value)}, not ${written(shape)}`];
  }
  if (!(shape instanceof Array)) return fieldsOf(value, shape, place, true);
  if (!Array.isArray(value)) return [`${place} is ${written(value)}, not a list`];
  const [item = () => [`${place} is not empty`]] = shape;
  return value.flatMap((one, index) => differences(one, item, `${place}[${index}]`));
}

function fieldsOf(value: unknown, fields: Fields, place: string, refusesOthers: boolean) {
  if (typeof value !== 'object' || !value || Array.isArray(value)) {
    return [`${place} is ${written(value)}, not a record`];
  }
  const known: Fields = refusesOthers
    ? { ...Object.fromEntries(Object.keys(value).map((field) => [field, missing])), ...fields }
    : fields;
  return Object.entries(known).flatMap(([field, shape]) =>
    differences((value as Record<string, unknown>)[field], shape, place ? `${place}.${field}` : field),
  );
}

const is =
  (kind: string, isIt: (value: unknown) => boolean): Test =>
  (value, place) =>
    isIt(value) ? [] : [`${place} is ${written(value)}, not ${kind}`];

export const text = is('a text', (value) => typeof value === 'string');
export const number = is('a number', (value) => typeof value === 'number');
export const flag = is('true or false', (value) => typeof value === 'boolean');
export const missing = is('missing', (value) => value === undefined);
export const matching = (pattern: RegExp, kind: string) =>
  is(kind, (value) => typeof value === 'string' && pattern.test(value));

/** A record with these fields, which may also have others. */
export const recordWith =
  (fields: Fields): Test =>
  (value, place) =>
    fieldsOf(value, fields, place, false);

/** One of these shapes. If none fits, the differences are those from the most similar one. */
export const either =
  (...shapes: Shape[]): Test =>
  (value, place) =>
    shapes
      .map((shape) => differences(value, shape, place))
      .reduce((nearest, other) => (other.length < nearest.length ? other : nearest));

export const optional = (shape: Shape) => either(shape, missing);
