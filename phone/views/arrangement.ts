import type { Renderer } from './renderer';
import { textSize } from './textSize';
import { isScroller, isText, textOf, type View } from './view';

/** The number of lines that each text needs in its place. Those that shrink to fit have one. */
export const linesOf = (views: Iterable<View>, { frames, device }: Renderer) =>
  new Map(
    [...views].flatMap((view) => {
      const { width = 0 } = frames.get(view.tag) ?? {};
      if (!isText(view) || !width || view.props.adjustsFontSizeToFit) return [];
      const whole = { ...view, props: { ...view.props, numberOfLines: undefined } };
      const [needed, one] = [width, Infinity].map((space) => textSize(whole, space, device.fontScale));
      return [[textOf(view), Math.round(needed.height / one.height)] as const];
    }),
  );

/** The texts that reach beyond the sides of the window, unless the shopper can scroll to them. */
export function textsOutside(views: Iterable<View>, { frames, device, parentOf }: Renderer) {
  const widthOf = (view: View) => frames.get(view.tag)?.width ?? 0;
  const isInRow = (view?: View): boolean =>
    !!view &&
    ((isScroller(view) && widthOf(view.children[0]) > widthOf(view) + 1) || isInRow(parentOf(view)));
  return [...views].filter(isText).flatMap((view) => {
    const { pageX = 0, width = 0 } = frames.get(view.tag) ?? {};
    const isInside = pageX >= -1 && pageX + width <= device.width + 1;
    return isInside || isInRow(parentOf(view)) ? [] : textOf(view);
  });
}
