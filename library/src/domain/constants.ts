/** Search results on one page. */
export const hitsPerPage = 24;

/** The most favourites that a shopper may hold. */
export const favMaxQty = 200;

/** Favourites whose products are asked for at a time. */
export const FAVOURITE_CHUNK_SIZE = 10;

/** What parts a facet's value: a department from the one under it, a group of sizes from the size. */
export const AppDataConst = { hasDeptGrouping: '>', hasSizeGrouping: '|' };
