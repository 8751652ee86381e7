import { Children, Fragment, isValidElement, type PropsWithChildren, type ReactNode } from 'react';

/** The parts of a text, also those in fragments, without `false` and others that React doesn't draw. */
const partsOf = (words: ReactNode): ReactNode[] =>
  Children.map(words, (part) =>
    isValidElement<PropsWithChildren>(part) && part.type === Fragment ? partsOf(part.props.children) : part,
  ) ?? [];

/**
 * A browser that translates the page replaces all text nodes. React then sets a single string anew, but it can neither change nor
 * remove a string that has other parts beside it. So the parts become one string, or an element each.
 */
export function translatable(words: ReactNode) {
  if (typeof words === 'string') return words;
  const parts = partsOf(words);
  if (!parts.some(isValidElement)) return parts.join('');
  return Children.map(parts, (part) => (isValidElement(part) ? part : <span>{part}</span>));
}
