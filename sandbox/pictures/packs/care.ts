import { darker, isDark, lighter, mix, onWhite } from '../colour';
import { block, fill, line, placed } from '../sheet';
import {
  band,
  type Draw,
  glass,
  label,
  paper,
  ridges,
  shine,
  shortLabel,
  silver,
  strong,
  trimPart,
} from './parts';

const bottles = [
  {
    body: 'M-74 -18V-206C-74 -244 -34 -246 -30 -268H30C34 -246 74 -244 74 -206V-18A18 18 0 0 1 56 0H-56A18 18 0 0 1 -74 -18Z',
    foot: 'M-74 -36H74V-20A20 20 0 0 1 54 0H-54A20 20 0 0 1 -74 -20Z',
  },
  {
    body: 'M-66 -8V-238C-66 -262 -40 -264 -36 -268H36C40 -264 66 -262 66 -238V-8A8 8 0 0 1 58 0H-58A8 8 0 0 1 -66 -8Z',
    foot: 'M-66 -36H66V-8A8 8 0 0 1 58 0H-58A8 8 0 0 1 -66 -8Z',
  },
  {
    body: 'M-68 -12C-84 -90 -86 -176 -60 -236C-52 -256 -36 -260 -34 -268H34C36 -260 52 -256 60 -236C86 -176 84 -90 68 -12A14 14 0 0 1 54 0H-54A14 14 0 0 1 -68 -12Z',
    foot: 'M-72 -36H72L68 -12A14 14 0 0 1 54 0H-54A14 14 0 0 1 -68 -12Z',
  },
];

export const bottle: Draw = (s, p) => {
  const { body, foot } = bottles[p.cut % bottles.length];
  return [
    trimPart(s, p, block(0, -266, 72, 58, 4, 8)),
    s.round(body, p.ground),
    band(s, p, foot),
    label(s, p, -158, 112),
  ];
};

export const pump: Draw = (s, p) => {
  const [width, shoulder] = [
    [146, 22],
    [128, 50],
    [152, 8],
  ][p.cut % 3];
  const side = width / 2;
  return [
    trimPart(s, p, 'M0 -300H-58C-66 -300 -70 -292 -70 -280H-60V-286H0Z'),
    trimPart(s, p, block(0, -286, 44, 20, 3, 8)),
    trimPart(s, p, block(0, -230, 12, 60)),
    trimPart(s, p, block(0, -222, 58, 30, 3, 6)),
    s.round(block(0, 0, width, 226, 14, shoulder), p.ground),
    band(s, p, `M${-side} -32H${side}V-14A14 14 0 0 1 ${side - 14} 0H${14 - side}A14 14 0 0 1 ${-side} -14Z`),
    label(s, p, -142, width * 0.82),
  ];
};

const droppers = [
  {
    outer:
      'M-62 -16V-138C-62 -162 -26 -162 -24 -178H24C26 -162 62 -162 62 -138V-16A16 16 0 0 1 46 0H-46A16 16 0 0 1 -62 -16Z',
    inner:
      'M-54 -18V-128C-54 -134 -52 -138 -48 -142H48C52 -138 54 -134 54 -128V-18A10 10 0 0 1 44 -8H-44A10 10 0 0 1 -54 -18Z',
  },
  { outer: block(0, 0, 126, 176, 6, 14), inner: block(0, -12, 106, 134, 3) },
];

export const dropper: Draw = (s, p) => {
  const { outer, inner } = droppers[p.cut % droppers.length];
  return [
    s.round('M-15 -214V-268C-15 -290 15 -290 15 -268V-214Z', isDark(p.ground) ? '#26222a' : '#fbfaf8', 0.7),
    trimPart(s, p, block(0, -174, 54, 44, 2, 4)),
    glass(s, outer, inner, p.tint),
    fill('M-3 -172V-40L0 -34L3 -40V-172Z', '#fff', 0.45),
    paper(s, p, -24, 98, 96),
    label(s, p, -90, 86, 19),
  ];
};

/** A tube that stands on its cap. */
export const tube =
  (top: number, foot: number, height: number, cap: number): Draw =>
  (s, p) => {
    const edge = foot + ((top - foot) * 46) / (height - cap);
    return [
      trimPart(s, p, block(0, 0, foot * 1.84, cap, 7, 3)),
      s.round(`M${-top} ${-height}H${top}L${foot} ${-cap}H${-foot}Z`, p.ground),
      band(s, p, `M${-edge} ${-cap - 46}H${edge}L${foot} ${-cap}H${-foot}Z`),
      fill(`M${-top} ${-height}h${2 * top}v22h${-2 * top}z`, '#fff', 0.28),
      ridges(0, -height + 22, top * 2, 22, 5),
      label(s, p, -height * 0.66, foot * 1.7, foot * 0.46),
    ];
  };

export const jar: Draw = (s, p) => [
  glass(
    s,
    block(0, 0, 214, 112, 26, 10),
    block(0, -14, 182, 92, 16, 4),
    isDark(p.ground) ? p.ground : mix(p.ground, p.tint, 0.35),
  ),
  trimPart(s, p, block(0, -108, 220, 64, 4, 10)),
  shortLabel(s, p, -60, 160, 27, isDark(p.ground) ? p.ink : darker(p.ink, 0.1)),
];

export const tub: Draw = (s, p) => [
  s.round('M-112 -130H112L104 -14A14 14 0 0 1 90 0H-90A14 14 0 0 1 -104 -14Z', p.ground),
  band(s, p, 'M-106 -30H106L104 -14A14 14 0 0 1 90 0H-90A14 14 0 0 1 -104 -14Z'),
  trimPart(s, p, block(0, -126, 236, 48, 5, 12)),
  shortLabel(s, p, -76, 170, 32),
];

export const saltJar: Draw = (s, p) => {
  let grains = '';
  for (let index = 0; index < 70; index++) {
    grains += `M${((index * 47) % 158) - 80} ${-16 - ((index * 29) % 120)}l5 2l-2 5l-5 -2z`;
  }
  return [
    glass(s, block(0, 0, 190, 190, 24, 30), block(0, -10, 170, 138, 16, 4), p.tint),
    fill(grains, '#fff', 0.5),
    s.round(block(0, -184, 132, 44, 4, 8), '#c99f73', 0.7),
    paper(s, p, -30, 116, 98),
    label(s, p, -96, 98, 20),
    shine(-84, -26, 6, 120),
  ];
};

export const spray: Draw = (s, p) => [
  trimPart(s, p, block(0, -234, 46, 14)),
  trimPart(s, p, block(0, -246, 30, 34, 2, 6)),
  fill(
    block(0, -232, 74, 82, 4, 12),
    s.across(
      [0, '#b9c6ca', 0.6],
      [0.15, '#ffffff', 0.8],
      [0.4, '#ffffff', 0.15],
      [0.9, '#ffffff', 0.6],
      [1, '#a9b8bd', 0.6],
    ),
  ),
  s.round(block(0, 0, 126, 236, 18, 34), s.down([0, lighter(p.tint, 0.35)], [1, p.tint]), 0.8),
  paper(s, p, -34, 98, 142),
  label(s, p, -122, 86, 22),
];

export const aerosol: Draw = (s, p) => [
  trimPart(s, p, block(0, -262, 84, 72, 3, 16)),
  trimPart(s, silver, 'M-54 -252C-54 -268 -44 -272 -40 -276H40C44 -272 54 -268 54 -252Z'),
  s.round(block(0, -4, 112, 250, 2, 4), p.ground),
  band(s, p, 'M-56 -86C-20 -116 20 -56 56 -86V-6H-56Z'),
  trimPart(s, silver, block(0, 0, 112, 7, 3, 0)),
  label(s, p, -190, 92, 23),
];

/** A balm or deodorant, opened, with the cap beside it. */
export const stick =
  (width: number, height: number, dome: number): Draw =>
  (s, p) => {
    const [side, rise] = [width / 2 - 8, -height - dome * 0.5];
    return [
      s.round(
        `M${-side} ${-height}V${rise}C${-side} ${rise - dome} ${side} ${rise - dome} ${side} ${rise}V${-height}Z`,
        lighter(p.tint, 0.5),
        0.6,
      ),
      s.round(block(0, 0, width, height, 10, 4), p.ground),
      band(s, p, block(0, -height * 0.16, width, 14)),
      label(s, p, -height * 0.66, width * 0.84, width * 0.23),
      trimPart(s, p, block(width * 1.02, 0, width, height * 0.52, 4, 10)),
    ];
  };

export const soap: Draw = (s, p) => {
  const bar = lighter(p.tint, 0.35);
  const lit = s.down([0, lighter(bar, 0.35)], [0.35, bar], [1, darker(bar, 0.14)]);
  return [
    s.flat(block(0, 0, 270, 86, 30), lit),
    placed(
      [
        s.flat(block(0, 0, 270, 86, 30), lit),
        fill(block(0, 0, 156, 86), p.ground),
        fill(block(0, 0, 156, 86), s.down([0, '#ffffff', 0.35], [1, '#20141a', 0.14])),
        shortLabel(s, p, -40, 134, 27),
      ],
      0,
      -84,
      -3,
    ),
  ];
};

export const sheetMask: Draw = (s, p) => [
  placed(
    [
      s.flat(
        'M-100 -296H100V0H-100Z',
        s.down([0, lighter(p.ground, 0.15)], [1, mix(p.ground, p.tint, 0.45)]),
      ),
      ridges(0, -274, 200, 22, 5),
      ridges(0, 0, 200, 20, 5),
      fill(
        'M0 -44C34 -44 48 -76 44 -106C40 -134 20 -144 0 -144S-40 -134 -44 -106C-48 -76 -34 -44 0 -44Z',
        '#fff',
        0.75,
      ),
      line(
        'M-26 -106c6 -5 14 -5 18 0M8 -106c6 -5 14 -5 18 0M-12 -68c8 5 16 5 24 0',
        onWhite(p.ground, p.ink),
        3,
        0.6,
      ),
      label(s, p, -228, 160, 32),
    ],
    0,
    0,
    -5,
  ),
];

export const softPack: Draw = (s, p) => [
  s.flat(
    'M-160 -198C-130 -212 130 -212 160 -198C172 -140 172 -60 160 -8C130 4 -130 4 -160 -8C-172 -60 -172 -140 -160 -198Z',
    p.ground,
  ),
  fill(
    'M-166 -54C-60 -92 60 -10 167 -58C166 -36 164 -20 160 -8C130 4 -130 4 -160 -8C-164 -20 -165 -36 -166 -54Z',
    p.tint,
    0.85,
  ),
  line('M-158 -194V-12M158 -194V-12', '#fff', 4, 0.5),
  s.flat(block(0, -138, 150, 54, 14), '#ffffff'),
  fill('M-12 -166a12 12 0 0 1 24 0z', p.tint, 0.7),
  shortLabel(s, p, -92, 210, 34),
];

export const babyBottle: Draw = (s, p) => [
  fill(
    'M-30 -262C-28 -282 -14 -286 -12 -304C-12 -318 12 -318 12 -304C14 -286 28 -282 30 -262Z',
    s.across([0, '#d9b18a'], [0.3, '#fbe6cf'], [1, '#dcb48f']),
  ),
  s.round(block(0, -226, 104, 38, 6, 10), p.tint),
  ridges(0, -230, 100, 26, 8),
  glass(
    s,
    'M-46 -228H46C46 -200 58 -190 58 -164V-20A20 20 0 0 1 38 0H-38A20 20 0 0 1 -58 -20V-164C-58 -190 -46 -200 -46 -228Z',
    'M-50 -130H50V-22A14 14 0 0 1 36 -8H-36A14 14 0 0 1 -50 -22Z',
    '#fbf3e6',
  ),
  line('M30 -40h18M36 -64h12M30 -88h18M36 -112h12M30 -136h18M36 -160h12', onWhite(p.ground, p.ink), 2, 0.5),
  s.text(p.brand, -10, -84, 72, 20, onWhite(p.ground, p.ink), p.lettering),
  shine(-50, -30, 5, 120),
];

export const soother: Draw = (s, p) => [
  placed(
    [
      fill('M-20 -60C-34 -110 -22 -136 0 -136S34 -110 20 -60Z', s.ball([0, '#fff3e0'], [1, '#e0ba90'])),
      s.flat(
        'M-122 -30C-110 -78 -40 -66 0 -66S110 -78 122 -30C128 14 60 22 0 22S-128 14 -122 -30Z',
        mix(p.ground, p.tint, 0.55),
      ),
      fill(
        'M-87 -26a11 11 0 1 0 22 0a11 11 0 1 0 -22 0M65 -26a11 11 0 1 0 22 0a11 11 0 1 0 -22 0',
        '#fff',
        0.7,
      ),
      s.flat('M-38 -20a38 38 0 1 0 76 0a38 38 0 1 0 -76 0', '#ffffff'),
      s.text(p.brand, 0, -16, 62, 14, onWhite(p.ground, p.ink), p.lettering),
      line('M-34 4C-60 100 60 100 34 4', p.tint, 15),
      line('M-34 4C-60 100 60 100 34 4', '#fff', 4, 0.35),
    ],
    0,
    -84,
  ),
];

export const pills: Draw = (s, p) => {
  const capsule = (x: number, y: number, turn: number) =>
    placed(
      [
        s.round('M-22 -9H0V9H-22A9 9 0 0 1 -22 -9Z', p.tint, 0.5),
        s.round('M0 -9H22A9 9 0 0 1 22 9H0Z', '#fbf6ee', 0.5),
      ],
      x,
      y,
      turn,
    );
  return [
    s.round(block(0, 0, 158, 204, 14, 30), isDark(p.ground) ? '#fbfaf7' : lighter(p.ground, 0.75), 0.8),
    s.round(block(0, -22, 158, 142), p.ground, 0.9),
    band(s, p, block(0, -22, 158, 16)),
    s.round(block(0, -200, 124, 54, 3, 8), strong(p, 1)),
    ridges(0, -204, 120, 42, 7),
    label(s, p, -122, 128),
    capsule(-104, -9, 0),
    capsule(-72, -10, 24),
    capsule(112, -9, -8),
  ];
};

export const pouch: Draw = (s, p) => [
  s.round('M-104 -292H104L112 -30C112 -8 100 0 84 0H-84C-100 0 -112 -8 -112 -30Z', p.ground, 0.8),
  ridges(0, -270, 208, 22, 6),
  line('M-104 -262H104', '#20141a', 1, 0.2),
  fill('M-46 -76a46 46 0 1 0 92 0a46 46 0 1 0 -92 0', s.ball([0, lighter(p.tint, 0.5)], [1, p.tint])),
  line('M-28 -66C-12 -92 14 -46 30 -76', '#fff', 7, 0.7),
  label(s, p, -214, 168, 32),
];

export const carton: Draw = (s, p) => [
  fill('M86 -262L116 -250V-10L86 0Z', darker(p.ground, 0.22)),
  fill('M-86 -262H86V0H-86Z', s.down([0, lighter(p.ground, 0.18)], [1, p.ground])),
  fill('M-86 -64C-40 -104 30 -30 86 -84V0H-86Z', p.tint),
  fill('M86 -84L116 -76V-10L86 0Z', darker(p.tint, 0.25)),
  fill('M-86 -42C-30 -74 30 -10 86 -56V0H-86Z', '#fff', 0.2),
  label(s, p, -190, 140, 29),
  s.text(p.size, 0, -14, 100, 12, isDark(p.tint) ? '#fff' : '#33232a'),
];
