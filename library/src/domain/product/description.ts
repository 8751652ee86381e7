import { readHtml } from '../content/html';
import type { ProductDetail } from './detail';

/** The attributes with their own heading, in this order. */
const SECTIONS = [
  'hazards_and_cautions',
  'how_to_use',
  'important_info',
  'ingredients',
  'suitable_for',
] as const;

/** Decodes decimal character references, `&amp;` and `&nbsp;`. Other references were typed by the editor and stay. */
const decode = (text: string) =>
  text
    .replace(/&#(\d{1,6});/g, (_, code) => String.fromCodePoint(Number(code)))
    .replaceAll('&amp;', '&')
    .replaceAll('&nbsp;', ' ');

/** The descriptive texts in a product's attributes. */
export function descriptionOf({ attributes }: Pick<ProductDetail, 'attributes'>) {
  const texts = new Map(attributes.map(({ key, value }) => [key, decode(value)]));
  const description = texts.get('description') ?? '';
  return {
    description,
    /** The description without empty lines, shown while it is collapsed. */
    beginning: description.replace(/\s*\n\s*/g, '\n'),
    sections: SECTIONS.flatMap((key) => {
      const text = texts.get(key);
      return text === undefined ? [] : { key, text };
    }),
  };
}

const STARTS_A_LINE = ['li', 'p', 'br', 'div'];

/** The lines of an HTML text. */
export function linesOf(html: string) {
  const lines = [''];
  readHtml(html, {
    onElement: (name) => STARTS_A_LINE.includes(name) && lines.push(''),
    onText: (text) => lines.push(lines.pop() + text),
  });
  return lines.map((line) => line.replace(/\s+/g, ' ').trim()).filter(Boolean);
}
