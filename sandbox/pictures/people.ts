import { darker, lighter } from './colour';
import { circle, fill, line, type Sheet } from './sheet';

interface Look {
  skin: string;
  hair: string;
  dress: string;
  style: 'long' | 'scarf' | 'bun' | 'curls' | 'short' | 'ghutra';
}

/** Shoppers, advisers and readers. */
export const people: Look[] = [
  { skin: '#e9bd98', hair: '#4a2c22', dress: '#d98a8f', style: 'long' },
  { skin: '#f0cbaa', hair: '#8fa8a3', dress: '#5f7f7b', style: 'scarf' },
  { skin: '#c98f65', hair: '#2a1c1a', dress: '#e3b45f', style: 'curls' },
  { skin: '#dcab82', hair: '#2b2021', dress: '#4f6480', style: 'short' },
  { skin: '#f2d2b6', hair: '#7b4a2c', dress: '#a9bfa0', style: 'bun' },
  { skin: '#d3a078', hair: '#fbf8f3', dress: '#f1ece4', style: 'ghutra' },
  { skin: '#e2b08a', hair: '#d8a7b0', dress: '#a8626f', style: 'scarf' },
  { skin: '#a9714c', hair: '#1f1716', dress: '#cf6f4e', style: 'long' },
];

const face = 'M-54 -296C-56 -226 -30 -186 0 -184C30 -186 56 -226 54 -296C54 -352 -54 -352 -54 -296Z';
const cap =
  'M-60 -276C-72 -352 -34 -378 0 -378C40 -378 72 -350 60 -276C50 -318 24 -336 -6 -342C-20 -326 -48 -312 -60 -276Z';

const hair: Record<Look['style'], { behind: string; before: string }> = {
  long: {
    behind: 'M-84 -96C-120 -290 -84 -386 0 -388C84 -386 120 -290 84 -96C50 -70 -50 -70 -84 -96Z',
    before: cap,
  },
  bun: { behind: `${circle(0, -394, 36)}M-64 -250C-80 -360 -40 -382 0 -382S80 -360 64 -250Z`, before: cap },
  curls: {
    behind:
      circle(0, -310, 74) +
      [-96, -78, -44, 0, 44, 78, 96, -100, 100, -84, 84]
        .map((x, at) => circle(x, [-290, -344, -380, -392, -380, -344, -290, -232, -232, -180, -180][at], 40))
        .join(''),
    before: cap,
  },
  short: {
    behind: 'M-60 -250C-74 -350 -40 -380 0 -380S74 -350 60 -250Z',
    before:
      'M-58 -280C-70 -350 -30 -384 8 -378C50 -376 68 -340 58 -280C52 -312 40 -326 -20 -330C-40 -326 -52 -312 -58 -280Z',
  },
  scarf: {
    behind: 'M-92 -60C-112 -280 -92 -392 0 -394C92 -392 112 -280 92 -60Z',
    before:
      'M0 -394C-92 -392 -108 -280 -84 -150C-60 -98 60 -98 84 -150C108 -280 92 -392 0 -394ZM0 -344C42 -344 52 -320 50 -286C50 -226 28 -190 0 -188C-28 -190 -50 -226 -50 -286C-52 -320 -42 -344 0 -344Z',
  },
  ghutra: {
    behind: 'M-104 -70C-100 -260 -92 -390 0 -392C92 -390 100 -260 104 -70Z',
    before:
      'M0 -392C-92 -390 -96 -280 -104 -110L-66 -130C-58 -220 -62 -300 -50 -328C-20 -338 20 -338 50 -328C62 -300 58 -220 66 -130L104 -110C96 -280 92 -390 0 -392Z',
  },
};

/** Head and shoulders, 320 wide and 430 high, with the bottom centre at the origin. */
export function portrait(s: Sheet, { skin, hair: tone, dress, style }: Look) {
  const { behind, before } = hair[style];
  const man = style === 'short' || style === 'ghutra';
  const shade = s.down([0, lighter(tone, 0.16)], [1, darker(tone, 0.12)]);
  return [
    fill(behind, style === 'scarf' || style === 'ghutra' ? darker(tone, 0.16) : shade),
    fill('M-26 -214H26V-152C26 -128 -26 -128 -26 -152Z', darker(skin, 0.16)),
    fill(
      'M-160 0C-160 -112 -88 -142 -30 -160C-20 -130 20 -130 30 -160C88 -142 160 -112 160 0Z',
      s.down([0, lighter(dress, 0.16)], [1, dress]),
    ),
    fill(face, s.ball([0, lighter(skin, 0.3)], [0.7, skin], [1, darker(skin, 0.1)])),
    ...(man
      ? [
          fill(
            'M-54 -268C-50 -252 -30 -244 0 -244S50 -252 54 -268C56 -216 32 -178 0 -176S-56 -216 -54 -268Z',
            '#2b2021',
            0.85,
          ),
        ]
      : [fill(circle(-32, -244, 13) + circle(32, -244, 13), '#e2797c', 0.25)]),
    line('M-36 -268q12 9 24 0M12 -268q12 9 24 0', '#33211f', 3),
    line('M-38 -290q13 -8 27 -2M11 -292q14 -6 27 2', darker(man ? '#2b2021' : '#4a2c22', 0.1), 3.5, 0.8),
    line('M1 -264q7 15 -3 19', darker(skin, 0.3), 2.5),
    fill(
      'M-13 -222C-6 -230 -2 -228 0 -226C2 -228 6 -230 13 -222C6 -211 -6 -211 -13 -222Z',
      man ? '#b9776a' : '#c4505a',
    ),
    `<path d="${before}" fill="${shade}" fill-rule="evenodd"/>`,
    ...(style === 'ghutra' ? [line('M-78 -340C-40 -366 40 -366 78 -340', '#1d1a1c', 11)] : []),
    ...(style === 'scarf'
      ? [
          line(
            'M-72 -158C-30 -122 40 -130 80 -184M-64 -134C-24 -112 34 -116 70 -150',
            darker(tone, 0.25),
            3,
            0.5,
          ),
        ]
      : []),
  ];
}
