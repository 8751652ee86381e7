/** Parts of paths that are words, files or versions. Others can hold what a shopper typed, such as a phone number. */
const NAME = /^([a-z._-]*|v\d)$/i;

/**
 * Removes from a URL what outside services may not know: its query and the values in its path. The first three parts,
 * such as "https:", "" and "shop.example", always stay.
 */
export const withoutValues = (url: string) =>
  url
    .split('?')[0]
    .split('/')
    .map((part, index) => (index < 3 || NAME.test(part) ? part : '***'))
    .join('/');
