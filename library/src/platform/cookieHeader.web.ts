/** Scripts in a browser can't set the `cookie` header, so the value is sent under another name. */
export const COOKIE_HEADER = 'x-cookie';
