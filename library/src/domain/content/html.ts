import { characterEntitiesHtml4 } from 'character-entities-html4';

/**
 * The named character references. `&nbsp;` becomes a normal blank, so that lines can break there: editors paste whole
 * texts in which all blanks are `&nbsp;`.
 */
const ENTITIES = new Map(Object.entries({ ...characterEntitiesHtml4, apos: "'", nbsp: ' ' }));

const decode = (text: string) =>
  text.replace(/&(?:#(\d{1,6})|#x([\da-f]{1,5})|(\w+));/gi, (entity, decimal, hex, name) => {
    if (name) return ENTITIES.get(name) ?? entity;
    return String.fromCodePoint(decimal ? Number(decimal) : parseInt(hex, 16));
  });

/** Comments and instructions, which word processors leave in the texts that editors paste. */
const UNSHOWN = /<!--[^]*?-->|<[!?][^>]*>/g;
/** A tag with its attributes, or text. */
const PIECES = /<(\/?)([a-z][\w-]*)((?:"[^"]*"|'[^']*'|[^'">])*)>|[^<]+/gi;
const ATTRIBUTES = /([\w-]+)\s*=\s*(?:"([^"]*)"|'([^']*)'|([^\s"'>]+))/g;
const VOID_ELEMENTS = ['br', 'hr', 'img', 'wbr'];

/** `place` is the path of the enclosing elements, such as "/p/a". */
interface HtmlHandlers {
  onText?: (text: string, place: string) => void;
  onElement?: (name: string, attributes: Partial<Record<string, string>>, place: string) => void;
}

/** The text of a short piece of HTML. */
export function plainText(html: string) {
  const texts: string[] = [];
  readHtml(html, { onText: (text) => texts.push(text) });
  return texts.join('');
}

/** Parses the simple HTML of content blocks. A complete parser would make the first load a third larger. */
export function readHtml(html: string, { onText, onElement }: HtmlHandlers) {
  const open: string[] = [];
  const place = () => `/${open.join('/')}`;
  for (const [piece, slash, tag, written] of html.replace(UNSHOWN, '').matchAll(PIECES)) {
    const name = tag?.toLowerCase();
    if (!name) onText?.(decode(piece), place());
    else if (slash) open.splice(open.includes(name) ? open.lastIndexOf(name) : open.length);
    else {
      const attributes = [...written.matchAll(ATTRIBUTES)].map(([, key, ...values]) => [
        key.toLowerCase(),
        decode(values.find((value) => value !== undefined) ?? ''),
      ]);
      onElement?.(name, Object.fromEntries(attributes), place());
      if (!VOID_ELEMENTS.includes(name)) open.push(name);
    }
  }
}
