import { Animated, type GestureResponderEvent, PanResponder } from 'react-native';
import { type Point, type Size, WHOLE, keepInFrame, type Zoom, zoomed } from '../../domain/product/zoom';
import { windowHeight, windowWidth } from '../../platform/device';
import { isRTL } from '../../platform/direction';

const frame: Size = { width: windowWidth, height: windowHeight };
/** The offset of the row that shows this picture. */
const rowOffsetOf = (place: number) => place * windowWidth * (isRTL ? 1 : -1);

/** A drag over this part of the width turns to the next picture. */
const TURN_SHARE = 0.3;
/** Milliseconds for which a released drag counts as going on at its last speed: a short, fast drag turns, too. */
const INERTIA_TIME = 150;

/** A touch that moves by fewer pixels is a tap. */
const TAP_TOLERANCE = 8;
const DOUBLE_TAP_TIME = 300;
const DOUBLE_TAP_SCALE = 2.5;

/** The point between the fingers, relative to the middle of the frame, and their distance. `corner` is that of the frame. */
function fingersOf({ nativeEvent: { touches } }: GestureResponderEvent, corner: Point) {
  const middle = (along: (touch: (typeof touches)[number]) => number) =>
    touches.slice(0, 2).reduce((sum, touch) => sum + along(touch), 0) / Math.min(touches.length, 2);
  const [one, other = one] = touches;
  return {
    count: touches.length,
    x: middle(({ pageX }) => pageX) - corner.x - frame.width / 2,
    y: middle(({ pageY }) => pageY) - corner.y - frame.height / 2,
    spread: Math.hypot(one.pageX - other.pageX, one.pageY - other.pageY),
  };
}
type Fingers = ReturnType<typeof fingersOf>;

/** The animated position and zoom of a picture. */
function createPicture() {
  const [scale, x, y] = [new Animated.Value(1), new Animated.Value(0), new Animated.Value(0)];
  const picture = {
    size: frame,
    zoom: WHOLE,
    transform: [{ translateX: x }, { translateY: y }, { scale }],
    show(zoom: Zoom) {
      picture.zoom = zoom;
      scale.setValue(zoom.scale);
      x.setValue(zoom.x);
      y.setValue(zoom.y);
    },
    glide(zoom: Zoom) {
      picture.zoom = zoom;
      Animated.parallel([glide(scale, zoom.scale), glide(x, zoom.x), glide(y, zoom.y)]).start();
    },
  };
  return picture;
}

const glide = (value: Animated.Value, toValue: number) =>
  Animated.timing(value, { toValue, duration: 200, useNativeDriver: false });

/**
 * The gestures of the picture viewer: pinch to zoom, drag to move the enlarged picture, and drag beyond its edge to turn
 * to the next. No scroll view supports all of this on both platforms.
 */
export function createGestures(count: number, first: number, onTurn: (place: number) => void) {
  const pictures = Array.from({ length: count }, createPicture);
  const row = new Animated.Value(rowOffsetOf(first));
  let place = first;
  /** The state when the number of fingers last changed. */
  let from: { fingers: Fingers; zoom: Zoom; dragOffset: number };
  /** How far the row is dragged from the current picture: the part of a drag that goes beyond the picture's edge. */
  let dragOffset = 0;
  let isTap = false;
  /** The corner of the frame on the page. Android relates a touch that crosses the dots to these instead of the frame. */
  let corner: Point;
  let lastTap: (Point & { at: number }) | undefined;

  function hold(fingers: Fingers) {
    row.stopAnimation((stand) => (dragOffset = stand - rowOffsetOf(place)));
    from = { fingers, zoom: pictures[place].zoom, dragOffset };
  }

  function follow(fingers: Fingers) {
    if (fingers.count !== from.fingers.count) return hold(fingers);
    const picture = pictures[place];
    const by = from.fingers.spread ? fingers.spread / from.fingers.spread : 1;
    const wanted = zoomed(from.zoom, by, from.fingers, fingers);
    const kept = keepInFrame(frame, picture.size, wanted);
    picture.show(kept);
    dragOffset = from.dragOffset + (fingers.count === 1 ? wanted.x - kept.x : 0);
    row.setValue(rowOffsetOf(place) + dragOffset);
  }

  function turnTo(next: number) {
    if (next !== place) {
      pictures[place].glide(WHOLE);
      onTurn(next);
    }
    place = next;
    dragOffset = 0;
    glide(row, rowOffsetOf(place)).start();
  }

  function tap(point: Point) {
    const isDouble =
      lastTap &&
      Date.now() - lastTap.at < DOUBLE_TAP_TIME &&
      Math.hypot(point.x - lastTap.x, point.y - lastTap.y) < 5 * TAP_TOLERANCE;
    lastTap = isDouble ? undefined : { ...point, at: Date.now() };
    if (!isDouble) return;
    const picture = pictures[place];
    const isWhole = picture.zoom.scale === 1;
    picture.glide(isWhole ? keepInFrame(frame, picture.size, zoomed(WHOLE, DOUBLE_TAP_SCALE, point)) : WHOLE);
  }

  const { panHandlers } = PanResponder.create({
    onStartShouldSetPanResponder: () => true,
    onPanResponderTerminationRequest: () => false,
    onPanResponderGrant({ nativeEvent: { pageX, pageY, locationX, locationY } }) {
      isTap = true;
      corner = { x: pageX - locationX, y: pageY - locationY };
    },
    // Called for each additional finger, too.
    onPanResponderStart(event) {
      const fingers = fingersOf(event, corner);
      isTap &&= fingers.count === 1;
      hold(fingers);
    },
    onPanResponderMove: (event) => follow(fingersOf(event, corner)),
    onPanResponderRelease(_, { dx, dy, vx }) {
      if (isTap && Math.hypot(dx, dy) < TAP_TOLERANCE) tap(from.fingers);
      const turned = (dragOffset + (dragOffset && vx * INERTIA_TIME)) / windowWidth;
      const step = Math.abs(turned) < TURN_SHARE ? 0 : Math.sign(turned) * (isRTL ? 1 : -1);
      turnTo(Math.min(Math.max(place + step, 0), count - 1));
    },
    onPanResponderTerminate: () => turnTo(place),
  });
  return { pictures, row, turnTo, panHandlers };
}
