/** Parts of paths that are words, files or versions. Others can hold what a shopper typed, such as a phone number. */
const NAME = /^([a-z._-]*|v\d)$/i;

/**
 * A URL as outside services may know it, without its query and without the values in its path. The first three parts are the
 * host.
 */
export const withoutValues = (url: string) =>
  url
    .split('?')[0]
    .split('/')
    .map((part, index) => (index < 3 || NAME.test(part) ? part : '***'))
    .join('/');
