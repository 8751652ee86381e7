import { darker, isDark, lighter, mix } from '../colour';
import { block, circle, fill, line, placed } from '../sheet';
import { type Draw, glass, shine, strong, trimPart, upright } from './parts';

/** An open compact in front of a closed one, seen from above. */
export const compact: Draw = (s, p) => [
  s.flat(circle(56, -176, 92), p.ground),
  `<circle cx="56" cy="-176" r="84" fill="none" stroke="${p.ink}" stroke-opacity=".35"/>`,
  s.text(p.brand, 62, -200, 124, 26, p.ink, p.lettering),
  fill(circle(-40, -92, 100), '#20141a', 0.16),
  trimPart(s, p, circle(-46, -98, 98)),
  fill(circle(-46, -98, 84), s.ball([0, lighter(p.tint, 0.32)], [0.6, p.tint], [1, darker(p.tint, 0.14)])),
  ...[0, 60, 120, 180, 240, 300].map((turn) =>
    placed(
      [fill('M0 -6C22 -26 20 -52 0 -66C-20 -52 -22 -26 0 -6Z', darker(p.tint, 0.25), 0.2)],
      -46,
      -98,
      turn,
    ),
  ),
];

export const palette: Draw = (s, p) => {
  const { tint } = p;
  const colours = [
    lighter(tint, 0.68),
    lighter(tint, 0.4),
    tint,
    darker(tint, 0.45),
    mix(tint, '#f0cf9a', 0.6),
    mix(tint, '#b5567a', 0.4),
    mix(tint, '#7d4a2a', 0.5),
    mix(tint, '#352430', 0.75),
  ];
  return [
    s.flat(block(0, -164, 308, 150, 10), p.ground),
    fill(
      block(0, -174, 286, 130, 5),
      s.slant([0, '#dfe8ec'], [0.4, '#ffffff'], [0.5, '#cfdbe1'], [1, '#eef3f5']),
    ),
    trimPart(s, p, block(0, -158, 120, 10, 3)),
    s.flat(block(0, 0, 308, 162, 10), p.ground),
    ...colours.map((colour, index) =>
      fill(
        block(-105 + (index % 4) * 70, index < 4 ? -90 : -22, 60, 58, 5),
        s.slant([0, lighter(colour, 0.3)], [0.5, colour], [1, darker(colour, 0.15)]),
      ),
    ),
    s.text(p.brand, 0, -7, 120, 11, p.ink, p.lettering),
  ];
};

export const lipstick: Draw = (s, p) => [
  s.round('M-79 -150V-232C-79 -262 -40 -276 -31 -262V-150Z', p.tint, 0.9),
  fill('M-79 -232C-79 -262 -40 -276 -31 -262C-36 -240 -60 -226 -79 -232Z', lighter(p.tint, 0.28), 0.85),
  trimPart(s, p, block(-55, -96, 58, 62, 2)),
  s.round(block(-55, 0, 74, 100, 4, 3), strong(p, 0.06)),
  trimPart(s, p, block(-55, -94, 74, 8)),
  s.round(block(56, 0, 76, 168, 4, 6), strong(p, 0.06)),
  trimPart(s, p, block(56, 0, 76, 8)),
  upright(s, p, 56, -88, 128, 24),
];

export const gloss: Draw = (s, p) =>
  [-44, 48].flatMap((x) => [
    glass(s, block(x, 0, 58, 150, 8, 6), block(x, -8, 44, 134, 5), p.tint),
    line(`M${x} -20V-140`, darker(p.tint, 0.3), 4, 0.35),
    trimPart(s, p, block(x, -146, 54, 132, 3, 8)),
    upright(s, p, x, -72, 120, 21, isDark(p.tint) ? '#fff' : darker(p.tint, 0.7)),
    shine(x - 23, -10, 4, 124),
  ]);

export const mascara: Draw = (s, p) => {
  let bristles = '';
  for (let y = -300; y < -206; y += 5) {
    const reach = 17 - Math.round(Math.abs(y + 250) * 0.12);
    bristles += `M${50 - reach} ${y + 3}L${50 + reach} ${y - 3}`;
  }
  return [
    s.round(block(-42, 0, 56, 190, 10, 4), strong(p)),
    trimPart(s, p, block(-42, -186, 40, 26, 2, 4)),
    upright(s, p, -42, -94, 150, 25),
    s.round(block(50, 0, 54, 158, 12, 4), strong(p)),
    trimPart(s, p, block(50, -154, 54, 10)),
    line('M50 -162V-306', '#6d6a70', 5),
    line(bristles, darker(p.tint, 0.3), 3.5),
  ];
};

/** Two pencils over a stroke of their colour. */
export const pencil: Draw = (s, p) => {
  const wood = isDark(p.ground) ? p.ground : mix(p.ground, p.tint, 0.5);
  const one = [
    s.round('M-13 -236L-6 -262H6L13 -236Z', '#e3c19a', 0.7),
    fill('M-6 -262L0 -284L6 -262Z', p.tint),
    s.round(block(0, 0, 26, 238, 4, 0), wood),
    trimPart(s, p, block(0, -18, 26, 12)),
    s.round(block(0, 0, 26, 18, 4, 0), p.tint),
    upright(s, p, 0, -124, 150, 16, isDark(wood) ? '#fff' : '#33232a'),
  ];
  return [
    line('M-92 -38C-60 -62 -30 -18 10 -40S70 -52 96 -30', p.tint, 15, 0.85),
    placed(one, -34, -10, 14),
    placed(one, 20, -4, 24),
  ];
};

export const polish: Draw = (s, p) => [
  trimPart(
    s,
    p.trim === 'white' ? { trim: 'ink', ink: '#2a2528' } : p,
    'M-28 -136L-22 -282A8 8 0 0 1 -14 -290H14A8 8 0 0 1 22 -282L28 -136Z',
  ),
  glass(
    s,
    'M-76 -22V-96C-76 -128 -34 -126 -30 -144H30C34 -126 76 -128 76 -96V-22A22 22 0 0 1 54 0H-54A22 22 0 0 1 -76 -22Z',
    'M-66 -24V-92C-66 -112 -40 -114 -32 -120H32C40 -114 66 -112 66 -92V-24A14 14 0 0 1 52 -10H-52A14 14 0 0 1 -66 -24Z',
    p.tint,
  ),
  s.text(p.brand, 0, -58, 112, 26, isDark(p.tint) ? '#ffffff' : darker(p.tint, 0.7), p.lettering),
  shine(-60, -22, 6, 72),
];

/** A make-up brush: its hair, then how long and wide the handle is. */
export const brush =
  (hair: string, length: number, wide: number): Draw =>
  (s, p) => [
    placed(
      [
        fill(hair, s.down([0, lighter(p.tint, 0.75)], [0.35, '#c9a58c'], [1, '#5a3d33'])),
        fill(hair, s.across([0, '#20141a', 0.3], [0.35, '#ffffff', 0.25], [1, '#20141a', 0.28])),
        s.round(
          `M${-wide} ${-length}L${-wide * 0.6} -16A${wide * 0.6} 16 0 0 0 ${wide * 0.6} -16L${wide} ${-length}Z`,
          strong(p, 0.12),
        ),
        trimPart(s, p, block(0, 2 - length, wide * 2 + 6, 62, 2, 4)),
        upright(s, p, 0, -length * 0.52, length * 0.6, wide * 0.95),
      ],
      0,
      0,
      9,
    ),
  ];
