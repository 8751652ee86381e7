import type { Scene } from '../catalogue';
import { randomFrom } from '../catalogue/random';
import { darker, isDark, lighter, mix } from './colour';
import { circle, fill, line, placed, type Sheet } from './sheet';

/** The measures and colours of a background: a wall in one colour, with accents in another. */
interface Stage {
  width: number;
  height: number;
  wall: string;
  accent: string;
  /** The horizontal centre of the products. */
  x: number;
  /** The vertical position of the floor. */
  floor: number;
  /** The height for scenery and products: less than `height` if a text stands above them. */
  freeHeight: number;
}

const petal = 'M0 0C16 -14 20 -40 0 -56C-20 -40 -16 -14 0 0Z';

/** Petals or leaves in the air and on the floor. */
function scattered(stage: Stage, colours: string[], count: number, size: number) {
  const random = randomFrom(stage.width + stage.height);
  const unit = Math.min(stage.width, stage.height) / 600;
  return Array.from({ length: count }, (_, index) =>
    placed(
      [fill(petal, colours[index % colours.length], 0.9), line('M0 -4V-44', '#ffffff', 1.5, 0.4)],
      Math.round(stage.x + (random() + random() - 1) * stage.width * 0.5),
      Math.round(stage.floor + (0.15 - random()) * stage.freeHeight),
      Math.round(random() * 360),
      (0.5 + random()) * size * unit,
    ),
  );
}

function palm(x: number, y: number, turn: number, scale: number, colour: string, opacity: number) {
  let fronds = '';
  for (let at = 40; at < 420; at += 24) {
    const reach = 150 * Math.sin((at / 440) * Math.PI) + 26;
    fronds += `M${at} 0Q${at + reach * 0.5} ${-reach * 0.35} ${at + reach * 0.75} ${-reach}Q${at + reach * 0.2} ${-reach * 0.6} ${at - 8} 0M${at} 0Q${at + reach * 0.5} ${reach * 0.35} ${at + reach * 0.75} ${reach}Q${at + reach * 0.2} ${reach * 0.6} ${at - 8} 0`;
  }
  return `<g opacity="${opacity}">${placed([fill(fronds, colour), line('M0 0H430', colour, 5)], x, y, turn, scale)}</g>`;
}

const arch: Scenery = (s, { width, freeHeight, wall, accent, x, floor }) => {
  const half = Math.min(freeHeight * 0.42, width * 0.3);
  const top = floor - freeHeight * 0.8 + half;
  const opening = (grow: number) =>
    `M${x - half - grow} ${floor}V${top}A${half + grow} ${half + grow} 0 0 1 ${x + half + grow} ${top}V${floor}Z`;
  return [
    fill(opening(half * 0.14), lighter(wall, 0.22)),
    fill(opening(0), s.slant([0, darker(accent, 0.12)], [0.5, accent], [1, lighter(accent, 0.35)])),
  ];
};

const dunes: Scenery = (s, { width, height, freeHeight, wall, accent, x, floor }) => {
  const ridge = (y: number, rise: number) =>
    `M0 ${y}C${width * 0.22} ${y - rise} ${width * 0.4} ${y + rise * 0.5} ${width * 0.62} ${y - rise * 0.3}S${width * 0.9} ${y - rise} ${width} ${y - rise * 0.4}V${height}H0Z`;
  return [
    fill(
      circle(x, floor - freeHeight * 0.42, freeHeight * 0.26),
      s.down([0, lighter(accent, 0.55)], [1, accent]),
    ),
    fill(ridge(floor - height * 0.2, height * 0.16), s.down([0, mix(wall, accent, 0.35)], [1, wall])),
    fill(
      ridge(floor - height * 0.06, height * 0.1),
      s.down([0, mix(wall, accent, 0.6)], [1, mix(wall, accent, 0.2)]),
    ),
  ];
};

const petals: Scenery = (s, stage) => {
  const { freeHeight, accent, wall, x, floor } = stage;
  return [
    fill(
      circle(x, floor - freeHeight * 0.34, freeHeight * 0.5),
      s.glow([0, '#ffffff', 0.75], [0.6, '#ffffff', 0.2], [1, '#ffffff', 0]),
    ),
    ...scattered(stage, [accent, lighter(accent, 0.35), mix(accent, wall, 0.4)], 16, 0.9),
  ];
};

const leaves: Scenery = (s, { width, height, accent, wall, x, floor }) => {
  const unit = Math.min(width, height) / 600;
  return [
    fill(circle(x, floor - height * 0.32, height * 0.48), s.glow([0, '#ffffff', 0.6], [1, '#ffffff', 0])),
    palm(x - 420 * unit, 40 * unit, 24, 1.5 * unit, darker(wall, 0.5), 0.12),
    palm(x + 430 * unit, -30 * unit, 118, 1.3 * unit, darker(wall, 0.5), 0.1),
    palm(width + 20 * unit, height * 0.72, 212, 0.85 * unit, accent, 0.9),
    palm(width + 30 * unit, height * 0.98, 196, 0.75 * unit, darker(accent, 0.18), 0.9),
  ];
};

const silk: Scenery = (s, { width, height, wall, accent }) =>
  Array.from({ length: 7 }, (_, index) => {
    const y = height * (0.02 + index * 0.13);
    const swing = height * (0.2 - index * 0.012);
    const colour = mix(wall, accent, 0.15 + (index % 3) * 0.25);
    return fill(
      `M0 ${y}C${width * 0.25} ${y - swing} ${width * 0.45} ${y + swing} ${width * 0.7} ${y}S${width * 0.95} ${y - swing * 0.5} ${width} ${y + swing * 0.3}V${height}H0Z`,
      s.down([0, lighter(colour, 0.35)], [0.12, colour], [0.6, darker(colour, 0.12)], [1, colour]),
    );
  });

const water: Scenery = (s, { width, height, accent, x, floor }) => [
  fill(circle(x, floor - height * 0.36, height * 0.46), s.glow([0, '#ffffff', 0.8], [1, '#ffffff', 0])),
  fill(`M0 ${floor - height * 0.1}H${width}V${height}H0Z`, s.down([0, lighter(accent, 0.5)], [1, accent])),
  ...[0.24, 0.4, 0.58, 0.8].map(
    (reach, index) =>
      `<ellipse cx="${x}" cy="${floor}" rx="${height * reach}" ry="${height * reach * 0.2}" fill="none" stroke="#fff" stroke-width="${5 - index}" opacity="${0.75 - index * 0.15}"/>`,
  ),
];

const night: Scenery = (s, { width, height, freeHeight, accent, x, floor }) => {
  const random = randomFrom(width);
  const unit = Math.min(width, height) / 600;
  const stars = Array.from({ length: 46 }, () =>
    circle(Math.round(random() * width), Math.round(random() * floor * 0.8), 1 + random() * 2 * unit),
  ).join('');
  const lantern = (at: number, drop: number, scale: number) => [
    line(`M${at} 0V${drop}`, accent, 1.5, 0.7),
    placed(
      [
        fill(circle(0, 46, 84), s.glow([0, '#ffdf9a', 0.5], [1, '#ffdf9a', 0])),
        fill('M-8 0H8L22 20H-22ZM-24 78H24L14 92H-14Z', accent),
        fill('M-22 20H22L28 50L22 78H-22L-28 50Z', s.glow([0, '#fff3cf'], [1, '#e9a94f'])),
        line('M-9 20L-11 50L-9 78M9 20L11 50L9 78M-28 50H28', accent, 2.5),
      ],
      at,
      drop,
      0,
      scale * unit,
    ),
  ];
  const radius = freeHeight * 0.2;
  const moon = `M${x - radius * 0.2} ${floor - freeHeight * 0.72}a${radius} ${radius} 0 1 0 ${radius * 1.1} ${radius * 1.3}a${radius * 0.84} ${radius * 0.84} 0 1 1 ${-radius * 1.1} ${-radius * 1.3}z`;
  return [
    fill(stars, '#ffffff', 0.7),
    fill(moon, s.down([0, lighter(accent, 0.5)], [1, accent])),
    ...(freeHeight === height ? lantern(x - 250 * unit, height * 0.16, 1) : []),
    ...lantern(x + 240 * unit, height * 0.08, 0.8),
  ];
};

const confetti: Scenery = (s, { width, height, freeHeight, wall, accent, x, floor }) => {
  const random = randomFrom(height);
  const dots = Array.from({ length: 34 }, (_, index) =>
    fill(
      circle(
        Math.round(x + (random() + random() - 1) * width * 0.5),
        Math.round(floor + (0.15 - random()) * freeHeight),
        Math.round((3 + random() * 11) * (height / 600)),
      ),
      [accent, '#ffffff', lighter(wall, 0.4)][index % 3],
      0.85,
    ),
  );
  return [
    fill(
      circle(x, floor - freeHeight * 0.36, freeHeight * 0.35),
      s.slant([0, lighter(accent, 0.3)], [1, accent]),
    ),
    ...dots,
  ];
};

type Scenery = (s: Sheet, stage: Stage) => string[];

const sceneries: Record<Scene, Scenery> = { arch, confetti, dunes, leaves, night, petals, silk, water };

/** The whole background: wall, scenery and floor. */
export function scenery(s: Sheet, scene: Scene, stage: Stage) {
  const { width, height, wall, floor } = stage;
  const horizon = floor - height * 0.05;
  const ground = isDark(wall) ? lighter(wall, 0.12) : lighter(wall, 0.4);
  return [
    fill(`M0 0H${width}V${height}H0Z`, s.down([0, lighter(wall, 0.28)], [1, wall])),
    fill(
      `M0 ${horizon}H${width}V${height}H0Z`,
      s.down([0, darker(ground, 0.07)], [0.5, ground], [1, darker(ground, 0.05)]),
    ),
    ...sceneries[scene](s, { ...stage, floor: horizon }),
  ];
}

/** A round pedestal whose top is at `y`. */
export function podium(s: Sheet, x: number, y: number, radius: number, height: number, colour: string) {
  const side = s.across(
    [0, darker(colour, 0.22)],
    [0.3, lighter(colour, 0.3)],
    [0.7, colour],
    [1, darker(colour, 0.25)],
  );
  const flat = radius * 0.17;
  return [
    `<ellipse cx="${x + radius * 0.2}" cy="${y + height}" rx="${radius * 1.35}" ry="${flat * 1.5}" fill="#20141a" opacity=".1"/>`,
    fill(`M${x - radius} ${y}v${height}a${radius} ${flat} 0 0 0 ${2 * radius} 0v${-height}z`, side),
    `<ellipse cx="${x}" cy="${y}" rx="${radius}" ry="${flat}" fill="${lighter(colour, 0.42)}"/>`,
  ].join('');
}
