import { spots, type Point } from './gazetteer';

const SIZE = 256;

/** The position in pixels from the top left corner of the world map, in Web Mercator. */
function project([latitude, longitude]: Point, zoom: number) {
  const world = SIZE * 2 ** zoom;
  const sine = Math.sin((latitude * Math.PI) / 180);
  return {
    x: ((longitude + 180) / 360) * world,
    y: (0.5 - Math.log((1 + sine) / (1 - sine)) / (4 * Math.PI)) * world,
  };
}

const PARK = '#cfe8c4';
const LAKE = '#b5dcee';
const HOUSES = '#ece6dc';
/** What a block is filled with. It depends on the block's position, so that all tiles agree. */
const grounds = [
  PARK,
  HOUSES,
  undefined,
  HOUSES,
  undefined,
  undefined,
  LAKE,
  HOUSES,
  undefined,
  HOUSES,
  undefined,
];
const groundOf = (column: number, row: number) =>
  grounds[(column * 7 + row * 3 + (column % 5) * (row % 4)) % 11];

/** Draws a map tile: streets, blocks, and the names of the delivery areas. */
export function tile(zoom: number, column: number, row: number) {
  const [left, top] = [column * SIZE, row * SIZE];
  const block = Math.max(128 * 2 ** (zoom - 16), 32);
  const streetsFrom = (start: number) =>
    Array.from({ length: Math.ceil(SIZE / block) + 2 }, (_, index) => Math.floor(start / block) + index);
  const [across, down] = [streetsFrom(left), streetsFrom(top)];

  const blocks = across.flatMap((x) =>
    down.map((y) => {
      const ground = groundOf(x, y);
      const place = `x="${x * block - left}" y="${y * block - top}" width="${block}" height="${block}"`;
      return ground ? `<rect ${place} fill="${ground}"/>` : '';
    }),
  );
  const street = (path: string, number: number) =>
    `<path d="${path}" stroke="${number % 4 ? '#fff' : '#f9d48c'}" stroke-width="6"/>`;
  const streets = [
    ...across.map((x) => street(`M${x * block - left} 0v${SIZE}`, x)),
    ...down.map((y) => street(`M0 ${y * block - top}h${SIZE}`, y)),
  ];
  const names = spots.map(({ name, point }) => {
    const { x, y } = project(point, zoom);
    const isNear = Math.abs(x - left) < 2 * SIZE && Math.abs(y - top) < 2 * SIZE && zoom > 10;
    const line = (text: string, below: number) =>
      `<text x="${x - left}" y="${y - top + below}">${text}</text>`;
    return isNear ? line(name.en, 22) + line(name.ar, 40) : '';
  });
  return `<svg xmlns="http://www.w3.org/2000/svg" width="${SIZE}" height="${SIZE}" font-family="sans-serif" font-size="13" font-weight="bold" text-anchor="middle" fill="#5b5b66"><rect width="${SIZE}" height="${SIZE}" fill="#f5f1ea"/>${[...blocks, ...streets, ...names].join('')}</svg>`;
}
