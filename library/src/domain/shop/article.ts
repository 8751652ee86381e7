import { readHtml } from '../content/html';
import { isSameOrigin } from '../links/outsideLinks';

/** A piece of text in one style. */
export interface Span {
  text: string;
  isBold?: boolean;
  isItalic?: boolean;
  /** The address of a link as the editor wrote it. */
  href?: string;
}

export type ArticlePart =
  /** `mark` precedes the items of a list: a bullet or a number. Headings from the third level on are small. */
  | { kind: 'paragraph' | 'heading'; mark?: string; isSmall?: boolean; isCentred?: boolean; spans: Span[] }
  | { kind: 'picture' | 'frame'; url: string; width?: number; height?: number; href?: string };

/** `place` is the path of its HTML elements, such as "/ul/li". */
type Text = Extract<ArticlePart, { spans: Span[] }> & { place: string };

const BLOCKS = /^(p|h[1-6]|li|ul|ol|div|tr|td|th|blockquote)$/;
const inside = (place: string, name: string) => (place === '/' ? place : `${place}/`) + name;
const isWithin = (place: string, ...tags: string[]) =>
  place.split('/').some((element) => tags.includes(element));
const isWeb = (url: string) => /^https?:\/\//.test(url);
/** Editors leave the protocol out: "//films.example/1". */
const withProtocol = (url = '') => url.replace(/^\/\//, 'https://');

/** The HTML of an editor as parts that native views can show. Scripts and styles are left out. */
export function articleParts(html: string): ArticlePart[] {
  const parts: (Text | Extract<ArticlePart, { url: string }>)[] = [];
  /** The last number of each numbered list, by its place. */
  const numbers = new Map<string, number>();
  let href: string | undefined;
  const linkAt = (place: string) => isWithin(place, 'a') && href && { href };
  let text: Text | undefined;

  function begin(place: string, start: Partial<Text> = {}) {
    // The paragraph inside a list item continues the item.
    const item = text && !text.spans.length && place.startsWith(text.place) ? text : undefined;
    if (item) parts.splice(parts.indexOf(item), 1);
    text = { kind: 'paragraph', mark: item?.mark, ...start, place, spans: [] };
    parts.push(text);
    return text;
  }

  readHtml(html, {
    onElement(name, attributes, place) {
      const { width, height } = attributes;
      const url = withProtocol(attributes.src);
      if (name === 'a') href = attributes.href;
      if (name === 'br') text?.spans.push({ text: '\n', ...linkAt(place) });
      if ((name === 'img' || name === 'iframe') && isWeb(url)) {
        const size = { width: Number(width) || undefined, height: Number(height) || undefined };
        parts.push({ kind: name === 'img' ? 'picture' : 'frame', url, ...size, ...linkAt(place) });
        text = undefined;
      }
      if (!BLOCKS.test(name)) return;
      if (name === 'ol') numbers.set(inside(place, name), 0);
      const last = numbers.get(place);
      if (name === 'li' && last !== undefined) numbers.set(place, last + 1);
      begin(inside(place, name), {
        ...(name.startsWith('h') && { kind: 'heading', ...(name > 'h2' && { isSmall: true }) }),
        ...(name === 'li' && { mark: last === undefined ? '•' : `${last + 1})` }),
        ...(attributes.class?.includes('text-align-center') && { isCentred: true }),
      });
    },
    onText(written, place) {
      if (isWithin(place, 'script', 'style')) return;
      const isContinued = text && `${place}/`.startsWith(inside(text.place, ''));
      if (!isContinued && !written.trim()) return;
      const { spans } = isContinued ? text! : begin(place);
      const words = written.replace(/\s+/g, ' ');
      spans.push({
        text: spans.length ? words : words.trimStart(),
        ...(isWithin(place, 'strong', 'b') && { isBold: true }),
        ...(isWithin(place, 'em', 'i') && { isItalic: true }),
        ...linkAt(place),
      });
    },
  });
  return parts.flatMap((part) => {
    if (!('spans' in part)) return part;
    const { place: _, ...rest } = part;
    return part.spans.some((span) => span.text.trim()) ? rest : [];
  });
}

/** The path of a link to the web shop; undefined for other sites. */
function pathIn(link: string, shopAddresses: string[]) {
  const address = withProtocol(link);
  if (!/^[a-z][a-z+.-]*:/i.test(address)) return address;
  const isShop = shopAddresses.some((shop) => isSameOrigin(shop, address));
  return isShop ? address.replace(/^[^/]*\/\/[^/]+/, '') : undefined;
}

/** "/en/advice-tips/" is the page "advice-tips". The web shop's front page has no name. */
const pageIn = (path: string) =>
  path
    .replace(/[?#].*/, '')
    .replace(/^\/?(en|ar)(\/|$)/, '')
    .replace(/^\//, '')
    .replace(/(?!^)\/[^/]*$/, '');

/** The link inside the app for a link in an editor's text; undefined when it leads nowhere. */
export function linkInArticle(
  href: string,
  shopAddresses: string[],
  pageOf = (path: string) => pageIn(path).replace('shop-', ''),
) {
  const path = pathIn(href, shopAddresses);
  if (!path || path.startsWith('#')) return undefined;
  if (path.includes('brand')) return path;
  if (path.includes('.html')) return `/rest/v1/deeplink?url=${path}`;
  const page = path.includes('/search/') ? '' : pageOf(path);
  return page ? `/rest/v1/page/advanced?url=${page}` : undefined;
}

/** Joins the differently styled pieces of each link. */
const wholeLinks = (spans: Span[]) =>
  spans.reduce<Span[]>((links, { text, href }) => {
    const last = links.at(-1);
    return last && last.href === href
      ? [...links.slice(0, -1), { text: last.text + text, href }]
      : [...links, { text, href }];
  }, []);

/** The links in an editor's text, each with its title. All other text is left out. */
export const linksIn = (html: string, shopAddresses: string[]) =>
  articleParts(html)
    .flatMap((part) => ('spans' in part ? wholeLinks(part.spans) : []))
    .flatMap(({ text, href }) => {
      const deeplink = href && linkInArticle(href, shopAddresses, pageIn);
      const title = text.trim().replace(/\s+/g, ' ');
      return deeplink && title ? { title, deeplink } : [];
    });
