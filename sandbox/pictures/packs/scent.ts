import { darker, isDark, lighter } from '../colour';
import { block, circle, fill, line } from '../sheet';
import { type Draw, glass, gold, label, paper, shine, trimPart } from './parts';

const flacons = [
  { outer: block(0, 0, 172, 190, 12), inner: block(0, -22, 146, 152, 6), neck: -190 },
  {
    outer: 'M-92 -92A92 92 0 1 1 92 -92C92 -40 60 0 40 0H-40C-60 0 -92 -40 -92 -92Z',
    inner: 'M-74 -92A74 74 0 1 1 74 -92C74 -56 50 -20 34 -20H-34C-50 -20 -74 -56 -74 -92Z',
    neck: -180,
  },
  {
    outer: 'M-78 -10V-150C-78 -206 78 -206 78 -150V-10A10 10 0 0 1 68 0H-68A10 10 0 0 1 -78 -10Z',
    inner: 'M-64 -32V-146C-64 -184 64 -184 64 -146V-32A6 6 0 0 1 58 -26H-58A6 6 0 0 1 -64 -32Z',
    neck: -188,
  },
  {
    outer: 'M-62 -204H62L86 -20A18 18 0 0 1 68 0H-68A18 18 0 0 1 -86 -20Z',
    inner: 'M-50 -188H50L70 -30A8 8 0 0 1 62 -22H-62A8 8 0 0 1 -70 -30Z',
    neck: -204,
  },
];

/** All perfumes of a brand have bottles of the same shape. */
export const flacon: Draw = (s, p) => {
  const { outer, inner, neck } = flacons[p.cut % flacons.length];
  return [
    trimPart(s, gold, block(0, neck + 2, 40, 18)),
    trimPart(s, p.trim === 'white' ? gold : p, block(0, neck - 14, 64, 76, 4, 7)),
    glass(s, outer, inner, p.tint),
    label(s, p, -112, 118, 24, isDark(p.tint) ? '#ffffff' : darker(p.tint, 0.72)),
    shine(-64, -34, 5, 96),
  ];
};

const vials = [
  {
    outer:
      'M-30 -192H30C32 -166 84 -150 84 -92C84 -40 52 -18 44 0H-44C-52 -18 -84 -40 -84 -92C-84 -150 -32 -166 -30 -192Z',
    inner:
      'M-24 -160H24C34 -146 72 -134 72 -92C72 -50 46 -32 38 -16H-38C-46 -32 -72 -50 -72 -92C-72 -134 -34 -146 -24 -160Z',
  },
  {
    outer: 'M-30 -192H30C30 -170 66 -172 66 -146V-8H-66V-146C-66 -172 -30 -170 -30 -192Z',
    inner: 'M-54 -138H54V-20H-54Z',
  },
  {
    outer: 'M-30 -192H30C30 -160 88 -150 88 -74V-8H-88V-74C-88 -150 -30 -160 -30 -192Z',
    inner: 'M-60 -128H60C72 -112 76 -96 76 -74V-20H-76V-74C-76 -96 -72 -112 -60 -128Z',
  },
];

export const attar: Draw = (s, p) => {
  const { outer, inner } = vials[p.cut % vials.length];
  return [
    trimPart(
      s,
      gold,
      'M0 -318C12 -296 26 -288 26 -262C26 -244 14 -236 14 -226H-14C-14 -236 -26 -244 -26 -262C-26 -288 -12 -296 0 -318Z',
    ),
    trimPart(s, gold, block(0, -190, 48, 38, 3)),
    glass(s, outer, inner, p.tint),
    trimPart(s, gold, block(0, 8, 136, 18, 4)),
    trimPart(s, gold, 'M0 -146L52 -92L0 -38L-52 -92Z'),
    fill('M0 -136L43 -92L0 -48L-43 -92Z', isDark(p.ground) ? p.ground : darker(p.ink, 0.2)),
    s.arabic(p.arabic, 0, -87, 62, 20, '#f6e3b4'),
  ];
};

export const tin: Draw = (s, p) => {
  const metal = p.trim === 'silver' || p.trim === 'rose' ? p : gold;
  return [
    trimPart(s, metal, block(0, 0, 230, 62, 10, 2)),
    trimPart(s, metal, block(0, -58, 238, 40, 2, 8)),
    trimPart(s, metal, circle(0, -208, 110)),
    fill(
      circle(0, -208, 99),
      isDark(p.ground) ? p.ground : s.ball([0, lighter(p.ground, 0.4)], [1, p.ground]),
    ),
    `<circle cx="0" cy="-208" r="90" fill="none" stroke="${p.ink}" stroke-opacity=".5" stroke-dasharray="2 5" stroke-width="3"/>`,
    label(s, p, -222, 144, 27),
  ];
};

export const candle: Draw = (s, p) => [
  fill(
    'M0 -190C-16 -212 -6 -226 0 -246C8 -226 16 -210 0 -190Z',
    s.down([0, '#ffe9a6'], [0.6, '#ffb347'], [1, '#f28a2e']),
  ),
  fill(circle(0, -216, 56), s.glow([0, '#ffd98a', 0.55], [1, '#ffd98a', 0])),
  line('M0 -172V-192', '#3a2c28', 3),
  glass(s, block(0, 0, 186, 206, 18, 4), block(0, -12, 168, 158, 12, 2), lighter(p.tint, 0.35)),
  paper(s, p, -36, 116, 112),
  label(s, p, -108, 100, 22),
  shine(-82, -24, 6, 150),
];

export const diffuser: Draw = (s, p) => [
  line('M0 -140L-62 -330M0 -140L-30 -344M0 -140L6 -350M0 -140L40 -340M0 -140L70 -322', '#a5825c', 5),
  trimPart(s, p, block(0, -166, 52, 32, 2, 5)),
  glass(
    s,
    'M-82 -18V-116C-82 -152 -28 -148 -24 -170H24C28 -148 82 -152 82 -116V-18A18 18 0 0 1 64 0H-64A18 18 0 0 1 -82 -18Z',
    'M-70 -22V-104H70V-22A10 10 0 0 1 60 -12H-60A10 10 0 0 1 -70 -22Z',
    p.tint,
  ),
  paper(s, p, -26, 106, 94),
  label(s, p, -90, 92, 19),
];
