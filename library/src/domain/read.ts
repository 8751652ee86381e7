import { parseInput } from './money';

/**
 * Data from outside (responses, stored entries, links) is validated once, where it enters, and becomes typed
 * records. A reader returns undefined for a value that can't be used. Reading a record a second time changes
 * nothing, so the same reader also restores stored records.
 */
export type Reader<Value> = (input: unknown) => Value | undefined;
/** The type that a reader returns. */
export type Read<Some> = Some extends Reader<infer Value> ? Value : never;

/** Any value except null, without validation. */
export const raw: Reader<unknown> = (input) => input ?? undefined;

/** Any value, null included, to send back to the back end unchanged. */
export const untouched: Reader<unknown> = (input) => input;

/** An amount or an id: the back end sends numbers and strings, and an empty string for a missing one. */
export const numberOrText: Reader<number | string> = (input) =>
  (typeof input === 'string' && input.trim()) || Number.isFinite(input)
    ? (input as number | string)
    : undefined;

/** An amount that can be parsed, unchanged: 12.5 or "1,012.50". */
export const numeric: Reader<number | string> = (input) => {
  const value = numberOrText(input);
  return value !== undefined && Number.isFinite(parseInput(value)) ? value : undefined;
};

/** A text. An empty or blank one counts as missing. */
export const text: Reader<string> = (input) => numberOrText(input)?.toString();
/** A text that may be empty, for example because it is sent back to the back end unchanged. */
export const anyText: Reader<string> = (input) => (typeof input === 'string' ? input : text(input));

export const number: Reader<number> = (input) => {
  const value = numeric(input);
  return value === undefined ? undefined : parseInput(value);
};

const YES: unknown[] = [true, 1, 'true', '1'];
const NO: unknown[] = [false, 0, 'false', '0'];
/** The back end and the remote configuration write flags in all of these ways. */
export const flag: Reader<boolean> = (input) =>
  YES.includes(input) || (NO.includes(input) ? false : undefined);

export const oneOf =
  <Choice extends string | number>(...choices: Choice[]): Reader<Choice> =>
  (input) =>
    choices.find((choice) => choice === input);

/** Reads an empty record in the other forms in which services write it: null, an empty text or an empty list. */
export const nothingAsRecord =
  <Value>(reader: Reader<Value>): Reader<Value> =>
  (input) =>
    reader(input === null || input === '' || (Array.isArray(input) && !input.length) ? {} : input);

/** The first reader's value, or the second's when the first returns undefined. */
export const either =
  <One, Other>(one: Reader<One>, other: (input: unknown) => Other) =>
  (input: unknown) =>
    one(input) ?? other(input);

/** Parses a JSON string first: a stored entry, a parameter of the remote configuration. */
export const json =
  <Value>(reader: Reader<Value>): Reader<Value> =>
  (input) => {
    try {
      return reader(JSON.parse(text(input) ?? ''));
    } catch {
      return undefined;
    }
  };

/** An array, without the items that can't be read. */
export const list =
  <Item>(item: Reader<Item>): Reader<Item[]> =>
  (input) =>
    Array.isArray(input) ? input.map(item).filter((read) => read !== undefined) : undefined;

const isRecord = (input: unknown): input is Record<string, unknown> =>
  typeof input === 'object' && input !== null && !Array.isArray(input);

/** A record with the back end's own keys, without the values that can't be read. */
export const entries =
  <Item>(item: Reader<Item>): Reader<Partial<Record<string, Item>>> =>
  (input) => {
    if (!isRecord(input)) return undefined;
    const read = Object.entries(input).map(([key, value]) => [key, item(value)] as const);
    return Object.fromEntries(read.filter(([, value]) => value !== undefined));
  };

/** A field with a default value. */
export type Sure<Value> = ((input: unknown) => Value) & { sure: true };
export const or = <Value>(reader: Reader<Value>, otherwise: Value) =>
  Object.assign((input: unknown) => reader(input) ?? otherwise, { sure: true } as const) as Sure<Value>;

/** A field without which the whole record can't be read. */
type Needed<Value> = Reader<Value> & { needed: true };
export const needed = <Value>(reader: Reader<Value>) =>
  Object.assign((input: unknown) => reader(input), { needed: true } as const) as Needed<Value>;

type Fields = Record<string, Reader<unknown>>;
type Always = { sure: true } | { needed: true };
/** The type of a record with these fields. */
export type RecordOf<All> = {
  [Name in keyof All as All[Name] extends Always ? Name : never]: Read<All[Name]>;
} & {
  [Name in keyof All as All[Name] extends Always ? never : Name]?: Read<All[Name]>;
} extends infer Whole
  ? { [Name in keyof Whole]: Whole[Name] }
  : never;

/** A record of the named fields. Others are dropped, so that nothing unknown is stored. */
export const record =
  <All extends Fields>(fields: All): Reader<RecordOf<All>> =>
  (input) => {
    if (!isRecord(input)) return undefined;
    const read: Record<string, unknown> = {};
    for (const [name, reader] of Object.entries(fields)) {
      const value = reader(input[name]);
      if (value !== undefined) read[name] = value;
      else if ('needed' in reader) return undefined;
    }
    return read as RecordOf<All>;
  };

/** A record that is sent back to the back end: unknown fields are kept unchanged. */
export const whole =
  <All extends Fields>(fields: All): Reader<RecordOf<All>> =>
  (input) => {
    const known = record(fields)(input);
    if (!known) return undefined;
    const others = Object.entries(input as object).filter(([name]) => !(name in fields));
    return { ...Object.fromEntries(others), ...known };
  };

/** A record that always exists: fields that can't be read get their default value or stay undefined. */
export function always<All extends Record<string, Reader<unknown> & { needed?: never }>>(fields: All) {
  const reader = record(fields);
  return or(reader, reader({})!);
}
