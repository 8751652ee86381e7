/** The header that carries the customer-data cookie. */
export const COOKIE_HEADER = 'cookie';
