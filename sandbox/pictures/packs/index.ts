import type { Shape } from '../../catalogue';
import * as care from './care';
import * as makeup from './makeup';
import type { Draw } from './parts';
import * as scent from './scent';
import * as tools from './tools';

export type { Pack } from './parts';

/** The drawing function and size of each kind of pack. */
export const packs: Record<Shape, { width: number; height: number; draw: Draw }> = {
  aerosol: { width: 112, height: 334, draw: care.aerosol },
  attar: { width: 170, height: 318, draw: scent.attar },
  babybottle: { width: 120, height: 314, draw: care.babyBottle },
  bottle: { width: 150, height: 324, draw: care.bottle },
  brush: {
    width: 130,
    height: 350,
    draw: makeup.brush('M-26 -196C-70 -290 -40 -350 0 -350S70 -290 26 -196Z', 200, 17),
  },
  candle: { width: 188, height: 246, draw: scent.candle },
  carton: { width: 190, height: 264, draw: care.carton },
  compact: { width: 292, height: 268, draw: makeup.compact },
  diffuser: { width: 166, height: 350, draw: scent.diffuser },
  dropper: { width: 126, height: 286, draw: care.dropper },
  flacon: { width: 186, height: 280, draw: scent.flacon },
  glassjar: { width: 192, height: 228, draw: care.saltJar },
  gloss: { width: 150, height: 280, draw: makeup.gloss },
  hairbrush: { width: 170, height: 326, draw: tools.hairbrush },
  jar: { width: 222, height: 174, draw: care.jar },
  lipstick: { width: 188, height: 272, draw: makeup.lipstick },
  mascara: { width: 150, height: 308, draw: makeup.mascara },
  palette: { width: 310, height: 316, draw: makeup.palette },
  pencil: { width: 220, height: 290, draw: makeup.pencil },
  pills: { width: 260, height: 254, draw: care.pills },
  polish: { width: 154, height: 290, draw: makeup.polish },
  pouch: { width: 226, height: 292, draw: care.pouch },
  pump: { width: 160, height: 306, draw: care.pump },
  razor: { width: 150, height: 296, draw: tools.razor },
  sachet: { width: 220, height: 300, draw: care.sheetMask },
  slimbrush: {
    width: 100,
    height: 350,
    draw: makeup.brush('M-12 -232C-26 -290 -14 -340 0 -346S26 -290 12 -232Z', 236, 10),
  },
  slimtube: { width: 104, height: 300, draw: care.tube(50, 36, 300, 74) },
  soap: { width: 276, height: 180, draw: care.soap },
  softpack: { width: 340, height: 208, draw: care.softPack },
  soother: { width: 250, height: 220, draw: care.soother },
  spray: { width: 128, height: 316, draw: care.spray },
  stick: { width: 140, height: 250, draw: care.stick(62, 200, 34) },
  tin: { width: 240, height: 318, draw: scent.tin },
  toothbrush: { width: 130, height: 326, draw: tools.toothbrush },
  tub: { width: 236, height: 176, draw: care.tub },
  tube: { width: 150, height: 322, draw: care.tube(72, 54, 322, 56) },
  widestick: { width: 200, height: 230, draw: care.stick(100, 200, 26) },
};
