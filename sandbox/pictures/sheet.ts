import type { Language, Lettering } from '../catalogue';

export type Stop = [at: number, colour: string, opacity?: number];

interface Size {
  width: number;
  height: number;
}
export interface Drawing extends Size {
  parts: string[];
}

// An SVG picture in an <img> can load no fonts. So pictures use fonts that every system has.
export const serif = 'font-family="Georgia,Times New Roman,serif"';
export const sans = 'font-family="Helvetica Neue,Arial,sans-serif"';
const faces: Record<Lettering, { style: string; wide: number }> = {
  serif: { style: serif, wide: 0.56 },
  sans: { style: `${sans} font-weight="bold" letter-spacing="-.02em"`, wide: 0.6 },
  caps: { style: `${sans} letter-spacing=".16em"`, wide: 0.9 },
  italic: { style: `${serif} font-style="italic"`, wide: 0.53 },
};
const arabicFace = 'font-family="Geeza Pro,Segoe UI,Tahoma,DejaVu Sans,sans-serif" direction="rtl"';

const escaped = (text: string) => text.replace(/&/g, '&amp;').replace(/</g, '&lt;');

/** Draws the parts of one picture, and collects the gradients that they use. */
export class Sheet {
  private readonly defs = new Map<string, string>();

  private paint(body: string) {
    let id = this.defs.get(body);
    if (!id) this.defs.set(body, (id = `g${this.defs.size}`));
    return `url(#${id})`;
  }

  private stops(stops: Stop[]) {
    return stops
      .map(
        ([at, colour, opacity]) =>
          `<stop offset="${at}" stop-color="${colour}"${opacity === undefined ? '' : ` stop-opacity="${opacity}"`}/>`,
      )
      .join('');
  }

  across(...stops: Stop[]) {
    return this.paint(`linearGradient>${this.stops(stops)}</linearGradient`);
  }

  down(...stops: Stop[]) {
    return this.paint(`linearGradient x2="0" y2="1">${this.stops(stops)}</linearGradient`);
  }

  slant(...stops: Stop[]) {
    return this.paint(`linearGradient x2="1" y2="1">${this.stops(stops)}</linearGradient`);
  }

  /** A radial gradient from a point at the upper left outwards. */
  ball(...stops: Stop[]) {
    return this.paint(`radialGradient cx=".38" cy=".32" r=".75">${this.stops(stops)}</radialGradient`);
  }

  /** A radial gradient from the centre outwards. */
  glow(...stops: Stop[]) {
    return this.paint(`radialGradient>${this.stops(stops)}</radialGradient`);
  }

  /** A path with the light and shade of a round body over its colour. */
  round(d: string, fill: string, strength = 1) {
    const shade = this.across(
      [0, '#20141a', 0.34 * strength],
      [0.1, '#20141a', 0.08 * strength],
      [0.2, '#ffffff', 0.5 * strength],
      [0.32, '#ffffff', 0.06],
      [0.62, '#20141a', 0.02],
      [0.88, '#20141a', 0.2 * strength],
      [0.95, '#ffffff', 0.12 * strength],
      [1, '#20141a', 0.3 * strength],
    );
    return `<path d="${d}" fill="${fill}"/><path d="${d}" fill="${shade}"/>`;
  }

  /** A path with the highlights of a flat surface. */
  flat(d: string, fill: string) {
    const light = this.slant([0, '#ffffff', 0.35], [0.45, '#ffffff', 0], [1, '#20141a', 0.16]);
    return `<path d="${d}" fill="${fill}"/><path d="${d}" fill="${light}"/>`;
  }

  /** A line of text centred at `x`, no wider than `width` and no larger than `size`. */
  text(
    words: string,
    x: number,
    y: number,
    width: number,
    size: number,
    colour: string,
    lettering: Lettering = 'sans',
  ) {
    const { style, wide } = faces[lettering];
    const written = lettering === 'caps' ? words.toUpperCase() : words;
    const fitted = Math.min(size, width / (written.length * wide));
    return `<text x="${x}" y="${y}" font-size="${fitted.toFixed(1)}" fill="${colour}" text-anchor="middle" ${style}>${escaped(written)}</text>`;
  }

  arabic(words: string, x: number, y: number, width: number, size: number, colour: string) {
    const fitted = Math.min(size, width / (words.length * 0.5));
    return `<text x="${x}" y="${y}" font-size="${fitted.toFixed(1)}" fill="${colour}" text-anchor="middle" ${arabicFace}>${escaped(words)}</text>`;
  }

  /** A line that starts at `x`: its left end in English, its right end in Arabic. */
  prose(
    words: string,
    language: Language,
    x: number,
    y: number,
    size: number,
    colour: string,
    latinFace: string,
  ) {
    const style = language === 'ar' ? arabicFace : latinFace;
    return `<text x="${Math.round(x)}" y="${Math.round(y)}" font-size="${size.toFixed(1)}" fill="${colour}" ${style}>${escaped(words)}</text>`;
  }

  /** Breaks text into lines no wider than `width` at a size. */
  wrap(words: string, width: number, size: number) {
    const most = width / (size * 0.52);
    return words.split(' ').reduce<string[]>((lines, word) => {
      const last = lines[lines.length - 1];
      if (last !== undefined && last.length + word.length < most) lines[lines.length - 1] = `${last} ${word}`;
      else lines.push(word);
      return lines;
    }, []);
  }

  svg({ width, height, parts }: Drawing, shown: Size) {
    const defs = [...this.defs]
      .map(([content, id]) => `<${content.replace(/^\w+/, `$& id="${id}"`)}>`)
      .join('');
    return `<svg xmlns="http://www.w3.org/2000/svg" width="${shown.width}" height="${shown.height}" viewBox="0 0 ${width} ${height}"><defs>${defs}</defs>${parts.join('')}</svg>`;
  }
}

/** A rectangle centred at `x` with its bottom at `y`; the upper corners have a radius of their own. */
export function block(x: number, y: number, width: number, height: number, radius = 0, upper = radius) {
  const [left, top] = [x - width / 2, y - height];
  return `M${left} ${top + upper}a${upper} ${upper} 0 0 1 ${upper} ${-upper}h${width - 2 * upper}a${upper} ${upper} 0 0 1 ${upper} ${upper}v${height - upper - radius}a${radius} ${radius} 0 0 1 ${-radius} ${radius}h${2 * radius - width}a${radius} ${radius} 0 0 1 ${-radius} ${-radius}z`;
}

export function circle(x: number, y: number, radius: number) {
  return `M${x - radius} ${y}a${radius} ${radius} 0 1 1 ${2 * radius} 0a${radius} ${radius} 0 1 1 ${-2 * radius} 0z`;
}

const faint = (opacity: number) => (opacity === 1 ? '' : ` opacity="${opacity}"`);

/** Rounds coordinates to a tenth. */
const short = (d: string) => d.replace(/(\.\d)\d+/g, '$1');

export function fill(d: string, colour: string, opacity = 1) {
  return `<path d="${short(d)}" fill="${colour}"${faint(opacity)}/>`;
}

export function line(d: string, colour: string, width = 1, opacity = 1) {
  return `<path d="${short(d)}" fill="none" stroke="${colour}" stroke-width="${width}" stroke-linecap="round"${faint(opacity)}/>`;
}

/** Moves, rotates and scales parts of a drawing. */
export function placed(parts: string[], x: number, y: number, turn = 0, scale = 1) {
  const turned = turn ? ` rotate(${turn})` : '';
  const scaled = scale === 1 ? '' : ` scale(${Number(scale.toFixed(3))})`;
  return `<g transform="translate(${x} ${y})${turned}${scaled}">${parts.join('')}</g>`;
}
