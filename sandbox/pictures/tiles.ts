import { type Brand, type Category, departments, featured, type Label, type Story } from '../catalogue';
import { lighter, onWhite } from './colour';
import { packs } from './packs';
import { people, portrait } from './people';
import { standing } from './product';
import { scenery } from './scenery';
import { circle, fill, line, placed, type Sheet } from './sheet';

const emblems = [
  'M0 -26C18 -10 18 12 0 26C-18 12 -18 -10 0 -26ZM0 -26V26',
  'M-24 6A24 24 0 0 1 24 6M-34 6H34M0 -28V-34M-22 -20L-26 -25M22 -20L26 -25',
  'M0 -28C10 -8 18 0 18 10A18 18 0 0 1 -18 10C-18 0 -10 -8 0 -28Z',
  'M0 -28L7 -7L28 0L7 7L0 28L-7 7L-28 0L-7 -7Z',
  'M-30 8C-18 -14 -10 -14 0 0S18 14 30 -8',
];

/** A brand's name as a tile, 480 by 270. */
export function brandLogo(s: Sheet, { id, name, colours: [ground, ink], lettering }: Brand) {
  const colour = onWhite(ground, ink);
  const emblem = emblems[Number(id) % 8]; // Some brands have none.
  const y = emblem ? 166 : 146;
  return [
    fill('M0 0H480V270H0Z', '#ffffff'),
    emblem ? placed([line(emblem, colour, 2.5)], 240, 82) : '',
    s.text(name.en, 240, y, 380, 58, colour, lettering),
    s.arabic(name.ar, 240, y + 46, 300, 26, colour),
  ];
}

/** The name alone, 480 by 72, for the space above a product's title. */
export function brandName(s: Sheet, { name, colours: [ground, ink], lettering }: Brand) {
  return [s.text(name.en, 240, 54, 460, 56, onWhite(ground, ink), lettering)];
}

const pastels = ['#f8d9d3', '#dcebe6', '#eadcf0', '#f6e3c3', '#d8e8f2', '#e3ecd2', '#fbe5d8', '#dde1e6'];

/** Well-known products of a category on a plain colour, 400 by 400; also fits a circle. */
export function categoryPicture(s: Sheet, { path }: Category) {
  const [department, ...below] = path.split('/');
  const colour = pastels[departments.findIndex((one) => one.path === department) % pastels.length];
  const shown = featured(path, 3 - below.length);
  const room = 270 / shown.length + 30 * (shown.length - 1);
  const placedProducts = shown.map((product, index) => {
    const { width, height } = packs[product.look.shape];
    const scale = Math.min(250 / height, room / width);
    const across = 200 + (index - (shown.length - 1) / 2) * (270 / shown.length);
    return standing(s, product, across, shown.length === 1 ? 204 + (height * scale) / 2 : 305, scale);
  });
  return [
    fill('M0 0H400V400H0Z', s.down([0, lighter(colour, 0.35)], [1, colour])),
    fill(circle(200, 200, 150), '#ffffff', 0.4),
    ...placedProducts,
  ];
}

export const seals: Record<Label, [colour: string, sign: string]> = {
  new: [
    '#004990',
    'M0 -30L8 -8L30 0L8 8L0 30L-8 8L-30 0L-8 -8ZM24 -28L27 -21L34 -18L27 -15L24 -8L21 -15L14 -18L21 -21Z',
  ],
  bestseller: ['#b3123f', 'M0 28C-48 -4 -26 -38 0 -14C26 -38 48 -4 0 28Z'],
  exclusive: ['#5f3378', 'M-28 20L-32 -18L-14 -2L0 -28L14 -2L32 -18L28 20Z'],
  online: ['#2d7365', 'M-14 -30L26 2L6 6L16 26L6 31L-4 11L-14 24Z'],
};

/** The badge on a product's picture, 120 by 120. */
export function sealPicture(s: Sheet, label: Label) {
  const [colour, sign] = seals[label];
  return [
    fill(circle(60, 60, 58), s.slant([0, lighter(colour, 0.25)], [1, colour])),
    `<circle cx="60" cy="60" r="51" fill="none" stroke="#fff" stroke-opacity=".6" stroke-dasharray="2 5" stroke-width="2"/>`,
    placed([fill(sign, '#ffffff')], 60, 60),
  ];
}

/** A portrait, 200 by 200. */
export function facePicture(s: Sheet, number: number) {
  const person = people[number % people.length];
  return [
    fill('M0 0H200V200H0Z', pastels[number % pastels.length]),
    placed(portrait(s, person), 100, 206, 0, 0.47),
  ];
}

export function storyPicture(
  s: Sheet,
  { category, person, scene, colours }: Story,
  { width, height }: { width: number; height: number },
) {
  const [wall, accent] = colours;
  const x = width * 0.5;
  const floor = height * 0.98;
  const tall = Math.min(height * 0.84, width * 0.95);
  const [product] = featured(category, 1);
  const size = tall / 430;
  const { height: packHeight } = packs[product.look.shape];
  return [
    ...scenery(s, scene, { width, height, wall, accent, x, floor, freeHeight: height }),
    placed(portrait(s, people[person]), x, height, 0, size),
    standing(s, product, x + 150 * size, height * 0.97, (tall * 0.42) / packHeight),
  ];
}
