import type { Renderer } from './renderer';
import { textSize } from './textSize';
import { isScroller, isText, textOf, type Frame, type View } from './view';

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

/**
 * Whether a row moves a view to the next line although there is room for it. This happens where the widths fill the row exactly,
 * because phones add rounded numbers.
 */
export function breaksByRounding({ tag, props, children }: View, frames: ReadonlyMap<number, Frame>) {
  const { width = 0 } = frames.get(tag) ?? {};
  if (props.flexWrap !== 'wrap' || !width) return false;
  const side = (name: string) =>
    Number(props[`padding${name}`] ?? props.paddingHorizontal ?? props.padding ?? 0);
  const room = width - side('Start') - side('End');
  const gap = Number(props.columnGap ?? props.gap ?? 0);
  let [bottom, used] = [Infinity, 0];
  return children.some((child) => {
    const frame = frames.get(child.tag)!;
    const isNext = frame.y > bottom - 1;
    const isRounded = isNext && Math.abs(used + frame.width - room) < 0.5;
    used = (isNext ? 0 : used) + frame.width + gap;
    bottom = frame.y + frame.height;
    return isRounded;
  });
}
