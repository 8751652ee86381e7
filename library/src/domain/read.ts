import { parseInput } from './money';

/**
 * What comes from outside (answers, stored entries, links) is read once, at the edge, into records that the app
 * can trust. A reader answers nothing for a value that is of no use. What it has read once it reads again without
 * a change, so that stored records come back through the reader that made them.
 */
export type Reader<Value> = (input: unknown) => Value | undefined;
/** What a reader makes of its input. */
export type Read<Some> = Some extends Reader<infer Value> ? Value : never;

/** As it came. Whoever uses it reads it then. */
export const raw: Reader<unknown> = (input) => input ?? undefined;

/** As it came, nothing included: it goes back to the back end, which may mean something by it. */
export const untouched: Reader<unknown> = (input) => input;

/** An amount or an id, as a number or as a text: the back end sends both. */
export const amount: Reader<number | string> = (input) =>
  typeof input === 'string' || (typeof input === 'number' && Number.isFinite(input)) ? input : undefined;

/** What can be counted with, as it came: 12.5 or "1,012.50". */
export const numeric: Reader<number | string> = (input) => {
  const value = amount(input) ?? '';
  return `${value}`.trim() && Number.isFinite(parseInput(value)) ? value : undefined;
};

export const text: Reader<string> = (input) => amount(input)?.toString();
/** A text that says something. */
export const filled: Reader<string> = (input) => text(input) || undefined;

export const number: Reader<number> = (input) => {
  const value = numeric(input);
  return value === undefined ? undefined : parseInput(value);
};

export const flag: Reader<boolean> = (input) =>
  input === true || input === 1 ? true : input === false || input === 0 ? false : undefined;

export const oneOf =
  <Choice extends string | number>(...choices: Choice[]): Reader<Choice> =>
  (input) =>
    choices.find((choice) => choice === input);

/** What the first reader that finds it of use makes of it. */
export const either =
  <One, Other>(one: Reader<One>, other: (input: unknown) => Other) =>
  (input: unknown) =>
    one(input) ?? other(input);

/** What a text of JSON holds: a stored entry, a parameter of the remote configuration. */
export const json =
  <Value>(reader: Reader<Value>): Reader<Value> =>
  (input) => {
    try {
      return reader(JSON.parse(text(input) ?? ''));
    } catch {
      return undefined;
    }
  };

/** The items that are of use. */
export const list =
  <Item>(item: Reader<Item>): Reader<Item[]> =>
  (input) =>
    Array.isArray(input) ? input.map(item).filter((read) => read !== undefined) : undefined;

const isRecord = (input: unknown): input is Record<string, unknown> =>
  typeof input === 'object' && input !== null && !Array.isArray(input);

/** The entries that are of use, under the keys that the back end gave them. */
export const entries =
  <Item>(item: Reader<Item>): Reader<Partial<Record<string, Item>>> =>
  (input) => {
    if (!isRecord(input)) return undefined;
    const read = Object.entries(input).map(([key, value]) => [key, item(value)] as const);
    return Object.fromEntries(read.filter(([, value]) => value !== undefined));
  };

/** A field with a first value of its own, for when the back end has none. */
export type Sure<Value> = ((input: unknown) => Value) & { sure: true };
export const or = <Value>(reader: Reader<Value>, otherwise: Value) =>
  Object.assign((input: unknown) => reader(input) ?? otherwise, { sure: true } as const) as Sure<Value>;

/** A field without which the whole record is of no use. */
export type Needed<Value> = Reader<Value> & { needed: true };
export const needed = <Value>(reader: Reader<Value>) =>
  Object.assign((input: unknown) => reader(input), { needed: true } as const) as Needed<Value>;

type Fields = Record<string, Reader<unknown>>;
type Always = { sure: true } | { needed: true };
/** The record that these fields make. */
export type RecordOf<All> = {
  [Name in keyof All as All[Name] extends Always ? Name : never]: Read<All[Name]>;
} & {
  [Name in keyof All as All[Name] extends Always ? never : Name]?: Read<All[Name]>;
} extends infer Whole
  ? { [Name in keyof Whole]: Whole[Name] }
  : never;

/** The named fields. Others are left out, so that nothing unknown is stored. */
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

/** A record that goes back to the back end: it keeps the fields that the app knows nothing of, as they came. */
export const whole =
  <All extends Fields>(fields: All): Reader<RecordOf<All>> =>
  (input) => {
    const known = record(fields)(input);
    if (!known) return undefined;
    const others = Object.entries(input as object).filter(([name]) => !(name in fields));
    return { ...Object.fromEntries(others), ...known };
  };

/** A record that is always there: whatever came, each field has its first value or none. */
export function always<All extends Record<string, Reader<unknown> & { needed?: never }>>(fields: All) {
  const reader = record(fields);
  return or(reader, reader({})!);
}
