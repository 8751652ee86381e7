export interface Point {
  x: number;
  y: number;
}
export interface Size {
  width: number;
  height: number;
}

/** The scale of a picture and the offset of its middle from the middle of its frame. */
export interface Zoom extends Point {
  scale: number;
}

export const WHOLE: Zoom = { scale: 1, x: 0, y: 0 };
const LARGEST = 4;

/** Scales a picture by the factor `by`, while the point `about` moves to `to`. */
export function zoomed(zoom: Zoom, by: number, about: Point, to = about): Zoom {
  const scale = Math.min(Math.max(zoom.scale * by, 1), LARGEST);
  const ratio = scale / zoom.scale;
  return { scale, x: to.x - (about.x - zoom.x) * ratio, y: to.y - (about.y - zoom.y) * ratio };
}

/** Limits the offset so that the picture covers its frame. */
export function keepInFrame(frame: Size, picture: Size, { scale, x, y }: Zoom): Zoom {
  const fitting = Math.min(frame.width / picture.width, frame.height / picture.height) * scale;
  const near = (distance: number, room: number, length: number) => {
    const most = Math.max(length * fitting - room, 0) / 2;
    return Math.min(Math.max(distance, -most), most);
  };
  return { scale, x: near(x, frame.width, picture.width), y: near(y, frame.height, picture.height) };
}
