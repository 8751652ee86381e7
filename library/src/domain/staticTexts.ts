import { list, needed, or, record, text } from './read';

const entries = or(list(record({ machine_name: needed(text), message: or(text, '') })), []);

/** Texts from the back end by name, such as the titles of carousels. */
export type StaticTexts = Partial<Record<string, string>>;

export const staticTexts = (input: unknown): StaticTexts =>
  Object.fromEntries(entries(input).map(({ machine_name, message }) => [machine_name, message]));
