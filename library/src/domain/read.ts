/**
 * What comes from outside (answers, stored entries, links) is read once, at the edge, into records that the app
 * can trust. A reader answers nothing for a value that is of no use.
 */
export type Reader<Value> = (input: unknown) => Value | undefined;
/** What a reader makes of its input. */
export type Read<Some> = Some extends Reader<infer Value> ? Value : never;

export const text: Reader<string> = (input) => (typeof input === 'string' ? input : undefined);
export const number: Reader<number> = (input) =>
  typeof input === 'number' && Number.isFinite(input) ? input : undefined;
export const flag: Reader<boolean> = (input) => (typeof input === 'boolean' ? input : undefined);
/** An amount or an id, as a number or as a text: the back end sends both. */
export const amount: Reader<number | string> = (input) => number(input) ?? text(input);

export const oneOf =
  <Choice extends string | number>(...choices: Choice[]): Reader<Choice> =>
  (input) =>
    choices.find((choice) => choice === input);

/** The items that are of use. */
export const list =
  <Item>(item: Reader<Item>): Reader<Item[]> =>
  (input) =>
    Array.isArray(input) ? input.map(item).filter((read) => read !== undefined) : undefined;

/** The entries that are of use, under the keys that the back end gave them. */
export const entries =
  <Item>(item: Reader<Item>): Reader<Partial<Record<string, Item>>> =>
  (input) => {
    if (!isRecord(input)) return undefined;
    const read = Object.entries(input).map(([key, value]) => [key, item(value)] as const);
    return Object.fromEntries(read.filter(([, value]) => value !== undefined));
  };

const isRecord = (input: unknown): input is Record<string, unknown> =>
  typeof input === 'object' && input !== null && !Array.isArray(input);

/** A field with a first value of its own, for when the back end has none. */
export type Sure<Value> = ((input: unknown) => Value) & { sure: true };
export const or = <Value>(reader: Reader<Value>, otherwise: Value) =>
  Object.assign((input: unknown) => reader(input) ?? otherwise, { sure: true } as const) as Sure<Value>;

/** A field without which the whole record is of no use. */
export type Needed<Value> = Reader<Value> & { needed: true };
export const needed = <Value>(reader: Reader<Value>) =>
  Object.assign((input: unknown) => reader(input), { needed: true } as const) as Needed<Value>;

type Fields = Record<string, Reader<unknown>>;
type Always<All> = {
  [Name in keyof All]: All[Name] extends { sure: true } | { needed: true } ? Name : never;
}[keyof All];
type RecordOf<All> = { [Name in Always<All>]: Read<All[Name]> } & {
  [Name in Exclude<keyof All, Always<All>>]?: Read<All[Name]>;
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
