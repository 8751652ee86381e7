import { spots } from './gazetteer';

const SIZE = 256;

/** The usual projection of web maps: where a point lies, in pixels from the world's top left corner. */
function project([latitude, longitude]: number[], zoom: number) {
  const world = SIZE * 2 ** zoom;
  const sine = Math.sin((latitude * Math.PI) / 180);
  return [
    ((longitude + 180) / 360) * world,
    (0.5 - Math.log((1 + sine) / (1 - sine)) / (4 * Math.PI)) * world,
  ];
}

/** Between 0 and 1, the same each time. */
const chance = (...seeds: number[]) => {
  const value =
    Math.sin(seeds.reduce((sum, seed, place) => sum + seed * (place ? 78.233 : 12.9898), 0)) * 43758.5453;
  return value - Math.floor(value);
};

/** Streets by the zoom at which they appear: so many of them go across a tile there. */
const streets = [
  { from: 5, width: 5, colour: '#f9d48c' },
  { from: 12, width: 7, colour: '#ffffff' },
  { from: 14, width: 5, colour: '#ffffff' },
];

/** A piece of a town that nobody has built: streets, blocks of houses, some parks, and the names of the shop's areas. */
export function tile(zoom: number, x: number, y: number) {
  const [left, top] = [x * SIZE, y * SIZE];
  const drawn: string[] = [];
  const block = SIZE / 2 ** Math.max(0, 16 - zoom) || 1;
  const size = Math.max(block, 32) * (zoom > 16 ? 2 ** (zoom - 16) : 1);
  for (let column = Math.floor(left / size); column * size < left + SIZE; column += 1) {
    for (let row = Math.floor(top / size); row * size < top + SIZE; row += 1) {
      const luck = chance(column, row);
      const colour = luck < 0.1 ? '#cfe8c4' : luck > 0.95 ? '#b5dcee' : luck > 0.6 ? '#ece6dc' : undefined;
      if (!colour) continue;
      drawn.push(
        `<rect x="${column * size - left}" y="${row * size - top}" width="${size}" height="${size}" fill="${colour}"/>`,
      );
    }
  }
  for (const { from, width, colour } of streets.filter((street) => street.from <= zoom).reverse()) {
    const apart = size * (from === 14 ? 0.5 : from === 12 ? 1 : 4);
    for (const [start, across] of [
      [left, true],
      [top, false],
    ] as const) {
      for (let line = Math.ceil((start - width) / apart); line * apart < start + SIZE + width; line += 1) {
        const at = line * apart - start;
        drawn.push(
          `<path d="${across ? `M${at} 0V${SIZE}` : `M0 ${at}H${SIZE}`}" stroke="${colour}" stroke-width="${width}"/>`,
        );
      }
    }
  }
  for (const { name, point } of zoom > 9 ? spots : []) {
    const [across, down] = project(point, zoom).map((pixel, axis) => pixel - (axis ? top : left));
    if (across < -SIZE || across > 2 * SIZE || down < -20 || down > SIZE + 20) continue;
    drawn.push(
      `<text x="${across}" y="${down + 22}">${name.en}</text><text x="${across}" y="${down + 40}">${name.ar}</text>`,
    );
  }
  return `<svg xmlns="http://www.w3.org/2000/svg" width="${SIZE}" height="${SIZE}" font-family="sans-serif" font-size="13" font-weight="bold" text-anchor="middle" fill="#5b5b66" stroke="none"><rect width="${SIZE}" height="${SIZE}" fill="#f5f1ea"/>${drawn.join('')}</svg>`;
}
