import type { Lettering } from '../../catalogue';
import { darker, isDark, lighter, mix } from '../colour';
import { block, fill, line, type Sheet } from '../sheet';

/** The look of a pack. */
export interface Pack {
  ground: string;
  ink: string;
  /** The colour of the content. */
  tint: string;
  /** Of caps, collars and frames. */
  trim: 'gold' | 'silver' | 'rose' | 'white' | 'ink' | 'wood';
  brand: string;
  arabic: string;
  lettering: Lettering;
  /** Selects one of the shapes of this kind of pack, so that each brand keeps its own. */
  cut: number;
  /** The product's name in one or two short lines. */
  lines: string[];
  size: string;
}

/** Draws a pack with its bottom centre at the origin. */
export type Draw = (s: Sheet, p: Pack) => string[];

const metals = {
  gold: ['#8a6a35', '#f3dfa6', '#c89c50', '#fff2cf', '#b88a45', '#7c5c2b'],
  silver: ['#7d8288', '#f4f6f7', '#b4babf', '#ffffff', '#a3a9af', '#6f747a'],
  rose: ['#92594a', '#f6d3c4', '#cf9482', '#ffe9df', '#bd7f6d', '#84503f'],
};

/** A cap, collar or frame: metal, wood or plain, depending on the brand. */
export function trimPart(s: Sheet, { trim, ink }: Pick<Pack, 'trim' | 'ink'>, d: string) {
  if (trim === 'white') return s.round(d, '#f7f5f2', 0.6);
  if (trim === 'ink') return s.round(d, isDark(ink) ? ink : darker(ink, 0.2), 0.9);
  if (trim === 'wood') {
    return s.round(
      d,
      s.down([0, '#c99b6d'], [0.3, '#b98657'], [0.5, '#c79667'], [0.8, '#b07d4f'], [1, '#bf8d5e']),
      0.7,
    );
  }
  const [edge, light, middle, shine, deep, end] = metals[trim];
  return fill(d, s.across([0, edge], [0.16, light], [0.36, middle], [0.48, shine], [0.76, deep], [1, end]));
}

export const gold = { trim: 'gold', ink: '' } as const;
export const silver = { trim: 'silver', ink: '' } as const;

/** A band in the colour of the content, which distinguishes a brand's products. */
export const band = (s: Sheet, { tint }: Pack, d: string) => s.round(d, tint, 0.7);

/** The background colour of a pack on which the brand name must be readable: pale ones are darkened. */
export const strong = ({ ground, ink }: Pack, by = 0.1) => (isDark(ground) ? ground : mix(ground, ink, by));

/** The text on a pack: brand, product, and the brand in Arabic below. */
export function label(s: Sheet, p: Pack, y: number, width: number, size = 26, colour = p.ink) {
  return [
    s.text(p.brand, 0, y, width, size, colour, p.lettering),
    line(`M-14 ${y + size * 0.5}h28`, colour, 1, 0.6),
    ...p.lines.map((words, index) =>
      s.text(words, 0, y + size * (1.35 + index * 0.56), width * 0.92, size * 0.44, colour, 'serif'),
    ),
    s.arabic(p.arabic, 0, y + size * (1.6 + p.lines.length * 0.56), width, size * 0.5, colour),
  ].join('');
}

/** The same in two lines, for small packs. */
export function shortLabel(s: Sheet, p: Pack, y: number, width: number, size: number, colour = p.ink) {
  return (
    s.text(p.brand, 0, y, width, size, colour, p.lettering) +
    s.text(p.lines.join(' '), 0, y + size * 0.78, width, size * 0.42, colour, 'serif')
  );
}

/** A paper label on glass. */
export function paper(s: Sheet, p: Pack, y: number, width: number, height: number) {
  return s.flat(block(0, y, width, height, 3), isDark(p.ground) ? p.ground : lighter(p.ground, 0.45));
}

/** The brand name along a slim pack. */
export function upright(
  s: Sheet,
  p: Pack,
  x: number,
  y: number,
  length: number,
  size: number,
  colour = p.ink,
) {
  return `<g transform="translate(${x} ${y}) rotate(-90)">${s.text(p.brand, 0, size * 0.34, length, size, colour, p.lettering)}</g>`;
}

/** Thick glass around `inner`, which is filled with a liquid. */
export function glass(s: Sheet, outer: string, inner: string, liquid: string) {
  const depth = s.across(
    [0, darker(liquid, 0.25)],
    [0.14, liquid],
    [0.3, lighter(liquid, 0.45)],
    [0.7, liquid],
    [1, darker(liquid, 0.2)],
  );
  const shell = s.across(
    [0, '#9fb0b5', 0.5],
    [0.08, '#ffffff', 0.75],
    [0.2, '#ffffff', 0.2],
    [0.8, '#cfd9dc', 0.25],
    [0.93, '#ffffff', 0.7],
    [1, '#8fa0a6', 0.5],
  );
  return fill(outer, '#f4f7f7', 0.75) + fill(inner, depth, 0.9) + fill(outer, shell);
}

export const shine = (x: number, y: number, width: number, height: number) =>
  fill(block(x, y, width, height, width / 2), '#fff', 0.6);

export function ridges(x: number, y: number, width: number, height: number, step: number) {
  let d = '';
  for (let at = x - width / 2 + step; at < x + width / 2; at += step) d += `M${at} ${y}v${-height}`;
  return line(d, '#20141a', 1.5, 0.18);
}
