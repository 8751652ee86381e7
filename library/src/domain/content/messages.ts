import { readHtml } from './html';

/** A message of the text carousel with its link. */
export interface Message {
  text: string;
  /** Empty when the message has no link. */
  href: string;
}

/** Reads a paragraph. The text of its link comes first, wherever the link is, but last if it is in a `span`. */
export function messageIn(html: string): Message | undefined {
  const texts: [place: string, text: string][] = [];
  let href: string | undefined;
  readHtml(html.replace(/<\/?strong>/g, ''), {
    onText: (text, place) => texts.push([place, text]),
    onElement(name, attributes, place) {
      if (name === 'a' && place.endsWith('/p')) href ??= attributes.href;
    },
  });
  const at = (pattern: RegExp) => texts.filter(([place]) => pattern.test(place)).map(([, text]) => text);
  const line = (found: string[]) => found.filter((text) => text.trim()).join(' ');

  const topLinks = at(/^\/p\/a$/);
  const linked = topLinks.length ? topLinks : at(/\/p\/a$/);
  const plain = at(/\/p$/);
  const spans = at(/\/p\/a\/(.+\/)?span$/);
  if (!linked.length && !plain.length && !spans.length) return undefined;

  const link = line(linked);
  const span = line(spans);
  return { text: link + line(plain) + (span === link ? '' : span), href: href ?? '' };
}
