import { either, needed, or, record, text, type Read, type Reader } from '../read';

const named = { name: or(text, ''), css: or(text, '') };
const asHtml = record({ ...named, html: needed(text) });

const htmlBlock = record({ item: text });
const htmlInBlocks: Reader<string> = (blocks) =>
  Array.isArray(blocks) ? htmlBlock(blocks[1])?.item : undefined;
const asBlocks = record({ ...named, blocks: needed(htmlInBlocks) });

/** An information page of the content service. Some pages come as blocks, of which the second holds the HTML. */
export const staticPage = either(asHtml, (input) => {
  const page = asBlocks(input);
  return page && { name: page.name, css: page.css, html: page.blocks };
});
export type StaticPage = Read<typeof staticPage>;
