import type { Device } from '../device';
import { textSize } from './textSize';
import { isField, isText as isPart, textOf, type Frame, type View } from './view';

/** The innermost text in which a text begins. Phones align the whole text as this part wants it. */
function firstPartOf(text: View): View {
  const [first] = text.children.filter(textOf);
  return first && isPart(first) ? firstPartOf(first) : text;
}

/** The height of the letter أ above the lowest part of a line, in relation to the font size. */
const HIGHEST = 1.45;

/** An iPhone cuts the upper parts of Arabic letters if the line is too low for them. */
const losesDots = ({ props, children }: View, lineHeight: number): boolean =>
  children.some((child) =>
    isPart(child)
      ? losesDots(child, lineHeight)
      : /[\u0600-\u06ff]/.test(textOf(child)) && Number(props.fontSize) * HIGHEST > lineHeight + 1,
  );

const isDisabled = ({ props }: View) => !!(props.accessibilityState as { disabled?: boolean })?.disabled;

/** Why some shoppers can't read a text: those with Android's dark mode, with large texts, or with a screen reader. */
export function* faultsOf(
  view: View,
  frame: Frame | undefined,
  { platform, fontScale }: Device,
  scaleAtStart: number,
) {
  const { color, placeholder, placeholderTextColor, padding, adjustsFontSizeToFit, textAlign, lineHeight } =
    view.props;
  const isText = view.name === 'RCTText'; // A text inside another one has another name.
  if (isText && (firstPartOf(view).props.textAlign ?? textAlign) !== textAlign)
    yield `The first part of this text aligns all of it: ${textOf(view)}`;
  if (platform === 'ios') {
    if ((isText || isField(view)) && textAlign === undefined)
      yield `This text stands on the side of the phone’s language: ${textOf(view) || (placeholder as string)}`;
    if (isText && lineHeight && losesDots(view, Number(lineHeight)))
      yield `Letters of this text lose their dots: ${textOf(view)}`;
  }
  if (isDisabled(view) && !view.props.role) yield `Screen readers call this text dimmed: ${textOf(view)}`;
  if (isText && color === undefined) yield `This text has no colour: ${textOf(view)}`;
  if (isField(view) && (color === undefined || (placeholder && placeholderTextColor === undefined)))
    yield `This field has no colour: ${placeholder as string}`;
  if (isField(view) && padding === undefined) yield `This field has no padding: ${placeholder as string}`;
  // What isn't displayed has no height.
  if (isText && frame?.height && adjustsFontSizeToFit) {
    const { width } = textSize(view, Infinity, 1);
    if (frame.width < width / 2) yield `This text is shrunk to less than half its size: ${textOf(view)}`;
  }
  if (isText && frame?.width && !adjustsFontSizeToFit) {
    const { height } = textSize(view, frame.width, fontScale);
    if (height > frame.height + 1) yield `This text is cut: ${textOf(view)}`;
    // Long names may be cut by `numberOfLines`. But a text that is whole at the normal size must also be whole at the
    // size with which the app has started.
    const whole = { ...view, props: { ...view.props, numberOfLines: undefined } };
    const isCutAt = (scale: number) =>
      textSize(whole, frame.width, scale).height > textSize(view, frame.width, scale).height;
    if (isCutAt(scaleAtStart) && !isCutAt(1)) yield `This text is cut once it is enlarged: ${textOf(view)}`;
  }
}
