import type { Campaign, Language, Product } from '../catalogue';
import { darker, isDark, lighter, mix } from './colour';
import { packs } from './packs';
import { standing } from './product';
import { podium, scenery } from './scenery';
import { sans, serif, type Sheet } from './sheet';

/** Products side by side on pedestals, the middle ones highest. */
function group(
  s: Sheet,
  products: Product[],
  x: number,
  floor: number,
  room: { width: number; height: number },
  colour: string,
) {
  const widths = products.map(({ look }) => packs[look.shape].width + 70);
  const tallest = Math.max(...products.map(({ look }) => packs[look.shape].height));
  const total = widths.reduce((sum, width) => sum + width, 0);
  const scale = Math.min(room.width / total, (room.height * 0.76) / tallest);
  let start = x - (total * scale) / 2;
  return products.map((product, index) => {
    const middle = start + (widths[index] * scale) / 2;
    start += widths[index] * scale;
    const centred = 1 - Math.abs(index - (products.length - 1) / 2) / products.length;
    const rise = Math.round(room.height * (0.04 + 0.2 * centred * (index % 2 ? 1 : 0.7)));
    return (
      podium(s, middle, floor - rise, widths[index] * scale * 0.46, rise, colour) +
      standing(s, product, middle, floor - rise, scale)
    );
  });
}

/** Text for a picture of any size, at the start side of the language. */
function words(
  s: Sheet,
  { title, line, colours }: Campaign,
  language: Language,
  width: number,
  height: number,
  wide: boolean,
) {
  const ink = isDark(colours[0]) ? '#ffffff' : darker(mix(colours[0], colours[1], 0.7), 0.72);
  const size = wide ? Math.min(height * 0.135, width * 0.058) : width * 0.085;
  const margin = width * 0.065;
  const room = wide ? width * 0.4 : width - margin * 2;
  const x = language === 'ar' ? width - margin : margin;
  const lines = s.wrap(title[language], room, size);
  const small = s.wrap(line[language], room, size * 0.44);
  const tall = size * 1.12 * lines.length + size * 0.6 * small.length;
  let y = wide ? (height - tall) / 2 + size * 0.8 : height * 0.06 + size;
  const drawn: string[] = [];
  for (const text of lines) {
    drawn.push(s.prose(text, language, x, y, size, ink, serif));
    y += size * 1.12;
  }
  y -= size * 0.3;
  for (const text of small) {
    drawn.push(s.prose(text, language, x, y, size * 0.44, ink, sans));
    y += size * 0.6;
  }
  return drawn;
}

/** An advertisement of any size: products on a stage, with the campaign's text when a language is given. */
export function bannerPicture(
  s: Sheet,
  campaign: Campaign,
  products: Product[],
  { width, height, language }: { width: number; height: number; language?: Language },
) {
  const wide = width > height * 1.2;
  const beside = language && wide;
  const [wall, accent] = campaign.colours;
  const mirrored = language === 'ar';
  const x = beside ? width * 0.73 : width / 2;
  const floor = height * 0.88;
  const freeHeight = language && !wide ? height * 0.64 : height;
  const room = { width: width * (beside ? 0.5 : 0.9), height: freeHeight * 0.8 };
  const pedestal = isDark(wall) ? lighter(wall, 0.2) : lighter(mix(wall, accent, 0.25), 0.25);
  const shown = products.slice(
    0,
    Math.max(1, Math.min(products.length, Math.round((room.width / room.height) * 2.4))),
  );
  const ground = scenery(s, campaign.scene, { width, height, wall, accent, x, floor, freeHeight }).join('');
  return [
    mirrored ? `<g transform="translate(${width}) scale(-1 1)">${ground}</g>` : ground,
    ...group(s, shown, mirrored ? width - x : x, floor, room, pedestal),
    ...(language ? words(s, campaign, language, width, height, wide) : []),
  ];
}
