import { textSize } from './textSize';
import { isField, textOf, type Frame, type View } from './view';

/** Why some shoppers can't read a text: those with Android's dark mode, or with large texts. */
export function* faultsOf(view: View, frame: Frame | undefined, fontScale: number, scaleAtStart: number) {
  const { color, placeholder, placeholderTextColor, padding, adjustsFontSizeToFit } = view.props;
  const isText = view.name === 'RCTText'; // A text inside another one has another name.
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
