import { readHtml } from '../content/html';
import type { ProductDetail } from './detail';

/** What stands under a heading of its own, in this order. */
const SECTIONS = [
  'hazards_and_cautions',
  'how_to_use',
  'important_info',
  'ingredients',
  'suitable_for',
] as const;

/** The editors' tool writes some characters as their decimal numbers. What else looks like a reference was typed. */
const decode = (text: string) =>
  text
    .replace(/&#(\d{1,6});/g, (_, code) => String.fromCodePoint(Number(code)))
    .replaceAll('&amp;', '&')
    .replaceAll('&nbsp;', ' ');

/** The texts of a product, which come as attributes among others. */
export function descriptionOf({ attributes }: Pick<ProductDetail, 'attributes'>) {
  const texts = new Map(attributes.map(({ key, value }) => [key, decode(value)]));
  const description = texts.get('description') ?? '';
  return {
    description,
    /** The same without empty lines, for where there is room for few. */
    beginning: description.replace(/\s*\n\s*/g, '\n'),
    sections: SECTIONS.flatMap((key) => {
      const text = texts.get(key);
      return text === undefined ? [] : { key, text };
    }),
  };
}

const STARTS_A_LINE = ['li', 'p', 'br', 'div'];

/** The lines of a notice, which comes as a list in HTML. */
export function linesOf(html: string) {
  const lines = [''];
  readHtml(html, {
    onElement: (name) => STARTS_A_LINE.includes(name) && lines.push(''),
    onText: (text) => lines.push(lines.pop() + text),
  });
  return lines.map((line) => line.replace(/\s+/g, ' ').trim()).filter(Boolean);
}
