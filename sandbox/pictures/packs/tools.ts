import { isDark, lighter } from '../colour';
import { block, fill, line, placed } from '../sheet';
import { type Draw, ridges, silver, strong, trimPart, upright } from './parts';

export const hairbrush: Draw = (s, p) => {
  let pins = '';
  for (let y = -288; y < -150; y += 17) for (let x = -44; x <= 44; x += 11) pins += `M${x} ${y}v-6`;
  const skin = strong(p, 1);
  return [
    placed(
      [
        s.round('M-17 -130C-22 -80 -22 -40 -17 -14A17 14 0 0 0 17 -14C22 -40 22 -80 17 -130Z', skin),
        s.flat(
          'M-66 -260C-66 -330 66 -330 66 -260V-176C66 -130 22 -142 18 -112H-18C-22 -142 -66 -130 -66 -176Z',
          skin,
        ),
        fill(block(0, -146, 108, 154, 40), s.ball([0, lighter(p.tint, 0.55)], [1, p.tint])),
        line(pins, '#2c2226', 3.5),
        upright(s, p, 0, -66, 92, 16, isDark(p.ground) ? p.ink : p.ground),
      ],
      0,
      0,
      10,
    ),
  ];
};

export const toothbrush: Draw = (s, p) => {
  const one = (x: number, turn: number, colour: string) =>
    placed(
      [
        fill(
          block(-17, -262, 20, 58, 2),
          s.down([0, '#ffffff'], [0.5, lighter(colour, 0.5)], [1, '#ffffff']),
        ),
        ridges(-17, -262, 20, 58, 4),
        s.round(
          'M-9 -322H7A6 6 0 0 1 11 -316V-250C11 -200 14 -180 14 -120V-14A14 14 0 0 1 -14 -14V-120C-14 -180 -11 -200 -11 -250V-316Z',
          colour,
          0.8,
        ),
        upright(s, p, 0, -70, 100, 14, isDark(colour) ? '#fff' : '#33232a'),
      ],
      x,
      0,
      turn,
    );
  return [one(-40, -4, p.tint), one(44, 5, strong(p, 0.25))];
};

export const razor: Draw = (s, p) => {
  const skin = strong(p, 1);
  return [
    placed(
      [
        trimPart(s, silver, 'M-12 -250H12L15 -16A15 16 0 0 1 -15 -16Z'),
        s.round(block(0, -20, 34, 150, 15, 10), skin),
        ridges(0, -40, 30, 100, 6),
        s.flat(block(0, -246, 130, 46, 9), skin),
        line('M-54 -258H54M-54 -266H54M-54 -274H54', '#e8edf0', 3.5),
        fill(block(0, -280, 112, 7, 3), p.tint),
      ],
      0,
      0,
      8,
    ),
  ];
};
