import type { Device } from '../device';
import { isField, textOf, type View } from './view';

/**
 * The characters that decide in which order the digits after them stand: letters, and invisible marks that act like
 * letters. "×" is no letter.
 */
const LETTERS = /[a-z\u00c0-\u00d6\u00d8-\u024f\u200e\u2066]|[\u0590-\u06ff\u200f\u2067\u2069]/gi;
const FROM_LEFT = /[a-z\u00c0-\u00d6\u00d8-\u024f\u200e\u2066]/i;
/** A part of a text that has a direction of its own, whatever is around it. */
const ISOLATED = /\u2066[^\u2069]*\u2069/g;
const MARKS = /[\u200e\u200f\u2066-\u2069]/g;
/** A number in groups, such as that of a card or a telephone. */
const NUMBER = /\+\d+(?: [\d*]+)*|[\d*]+(?: [\d*]+)+/g;

/** The content of a text or a field. */
export const writtenText = (view: View) =>
  isField(view) ? `${(view.props.text || view.props.placeholder || '') as string}` : textOf(view);

/** Whether the phone writes a text or the content of a field from right to left. */
export function startsAtRight(view: View, { platform, isRightToLeft }: Device) {
  const { writingDirection = 'auto', keyboardType, secureTextEntry } = view.props;
  const [first] = writtenText(view).replace(ISOLATED, '').match(LETTERS) ?? [];
  if (platform === 'ios')
    return writingDirection === 'auto' ? !!first && !FROM_LEFT.test(first) : writingDirection === 'rtl';
  // Android ignores `writingDirection`. In fields it keeps the order of telephone numbers and passwords.
  if (isField(view) && (keyboardType === 'phone-pad' || secureTextEntry)) return false;
  return first ? !FROM_LEFT.test(first) : isRightToLeft;
}

/** What is written in a text or a field, with the groups of each number in the order in which the phone shows them. */
export function asShown(view: View, device: Device) {
  const text = writtenText(view);
  const isTurned = startsAtRight(view, device);
  const inOrder = text.replace(NUMBER, (number, at: number) => {
    const before = text.slice(0, at).match(LETTERS)?.at(-1);
    const stays = before ? FROM_LEFT.test(before) : !isTurned;
    return stays
      ? number
      : number
          .match(/[\d*]+|[+ ]/g)!
          .reverse()
          .join('');
  });
  return inOrder.replace(MARKS, '');
}
