import { filled, needed, or, record, text, type Read } from '../read';

/** An information page as the shop's editors made it: about the shop, its terms, its answers to questions. */
export const staticPage = record({ html: needed(filled), css: or(text, '') });
export type StaticPage = Read<typeof staticPage>;
