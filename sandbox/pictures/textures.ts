import type { Product, Shape } from '../catalogue';
import { randomFrom } from '../catalogue/random';
import { darker, lighter } from './colour';
import { circle, fill, line, placed, type Sheet } from './sheet';

/** A close-up of the content, 600 by 600. */
type Texture = (s: Sheet, product: Product) => string[];

/** A swirl: discs that rotate as they shrink, each lit from its own side. */
const cream: Texture = (s, { look: { tint } }) => {
  const body = lighter(tint, 0.6);
  const lit = s.slant(
    [0, lighter(body, 0.85)],
    [0.4, lighter(body, 0.3)],
    [0.75, body],
    [1, darker(tint, 0.06)],
  );
  const disc = (index: number) => {
    const [turn, reach] = [index * 47, 224 - index * 22];
    const [x, y] = [300 + Math.cos(turn / 57) * index * 3, 300 + Math.sin(turn / 57) * index * 3];
    return placed(
      [
        fill(
          `M${-reach} 0C${-reach} ${-reach * 1.25} ${reach * 0.9} ${-reach * 1.2} ${reach} ${-reach * 0.1}S${-reach} ${reach * 1.35} ${-reach} 0Z`,
          lit,
        ),
      ],
      Math.round(x),
      Math.round(y),
      turn,
    );
  };
  return [
    `<ellipse cx="318" cy="330" rx="240" ry="226" fill="${s.glow([0, darker(tint, 0.4), 0.45], [0.8, darker(tint, 0.3), 0.25], [1, tint, 0])}"/>`,
    ...Array.from({ length: 10 }, (_, index) => disc(index)),
    line('M186 214C220 160 290 132 348 142', '#ffffff', 9, 0.7),
  ];
};

const drops: Texture = (s, { sku, look: { tint } }) => {
  const random = randomFrom(Number(sku));
  const shade = s.ball([0, lighter(tint, 0.7)], [0.55, lighter(tint, 0.15)], [1, darker(tint, 0.18)]);
  const drop = (x: number, y: number, radius: number) => [
    fill(circle(x + radius * 0.12, y + radius * 0.2, radius * 1.04), darker(tint, 0.45), 0.22),
    fill(circle(x, y, radius), shade, 0.94),
    fill(circle(x - radius * 0.36, y - radius * 0.4, radius * 0.2), '#ffffff', 0.9),
    line(
      `M${x + radius * 0.7} ${y + radius * 0.2}A${radius * 0.72} ${radius * 0.72} 0 0 1 ${x} ${y + radius * 0.72}`,
      '#ffffff',
      radius * 0.07,
      0.6,
    ),
  ];
  const around = Array.from({ length: 11 }, (_, index) => {
    const turn = index * 0.571 + random() * 0.3;
    const away = 205 + random() * 60;
    return drop(
      Math.round(300 + Math.cos(turn) * away),
      Math.round(300 + Math.sin(turn) * away),
      Math.round(12 + random() * 34),
    );
  });
  return [...drop(290, 296, 138), ...around.flat()];
};

/** A stroke of each shade. */
const strokes: Texture = (s, { variants, look }) => {
  const colours = variants.length
    ? variants.slice(0, 6).map(({ swatch }) => swatch ?? look.tint)
    : [look.tint];
  const gap = 480 / colours.length;
  return colours.flatMap((colour, index) => {
    const x = 60 + gap * (index + 0.5);
    const wide = Math.min(gap * 0.72, 110);
    const top = 110 + (index % 2) * 34;
    const d = `M${x - wide / 2} ${top + 22}C${x - wide / 3} ${top - 16} ${x + wide / 3} ${top - 4} ${x + wide / 2} ${top + 10}L${x + wide * 0.46} ${top + 340}C${x + wide * 0.2} ${top + 384} ${x - wide * 0.1} ${top + 340} ${x - wide * 0.44} ${top + 366}Z`;
    const sheen = s.across(
      [0, darker(colour, 0.14)],
      [0.2, colour],
      [0.36, lighter(colour, 0.34)],
      [0.5, colour],
      [0.8, lighter(colour, 0.1)],
      [1, darker(colour, 0.16)],
    );
    return [placed([fill(d, '#20141a', 0.12)], 5, 7), fill(d, sheen)];
  });
};

export const textures: Partial<Record<Shape, Texture>> = {
  attar: drops,
  bottle: drops,
  diffuser: drops,
  dropper: drops,
  flacon: drops,
  gloss: strokes,
  jar: cream,
  lipstick: strokes,
  mascara: strokes,
  palette: strokes,
  pencil: strokes,
  polish: strokes,
  pump: cream,
  slimtube: cream,
  spray: drops,
  tub: cream,
  tube: cream,
};
