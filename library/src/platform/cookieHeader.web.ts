/** A browser lets no script set the `cookie` header, so its value travels under another name. */
export const COOKIE_HEADER = 'x-cookie';
