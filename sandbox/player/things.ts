export type Value = string | number | undefined;
/** What shoppers own, by its name: how many there are, or what it is. */
export type Things = Record<string, Value>;

interface Belongings {
  lines?: { sku: string; qty: number }[];
  code?: string;
  favourites?: { sku: string }[];
  cards?: { public_hash: string }[];
  customer?: {
    firstname?: string;
    lastname?: string;
    addresses: { street?: (string | undefined)[]; default_shipping?: boolean }[];
    custom_attributes: { attribute_code: string; value?: unknown }[];
  };
  /** The status of their card in the loyalty programme. */
  link?: number | string;
}

/** What one shopper owns, from the records of the app or of the shop. */
export function thingsOf(email: string, belongings: Belongings) {
  const { lines = [], code, favourites = [], cards = [], customer, link } = belongings;
  const things: Things = {};
  for (const { sku, qty } of lines) things[`units of ${sku}`] = qty;
  for (const { sku } of favourites) things[`favourite ${sku}`] = 1;
  for (const { public_hash } of cards) things[`card ${public_hash}`] = 1;
  if (lines.length) things[`code of ${email}`] = code || undefined; // Only the codes of bags with products are compared.
  if (!customer) return things;
  things[`loyalty card of ${email}`] = Number(link) || undefined;
  things[`name of ${email}`] = `${customer.firstname} ${customer.lastname}`;
  const mobile = customer.custom_attributes.find(({ attribute_code }) => attribute_code === 'phone_number');
  things[`mobile of ${email}`] = mobile && `${mobile.value}`;
  for (const { street, default_shipping } of customer.addresses) {
    const [name, door = ''] = `${street}`.split(', ');
    const address = `address ${name} of ${email}`;
    things[address] = things[address] === undefined ? door : `${things[address]} and ${door}`;
    if (default_shipping) things[`default address of ${email}`] = name;
  }
  return things;
}

export const differences = (shown: Things, held: Things) =>
  Object.keys({ ...shown, ...held })
    .filter((thing) => shown[thing] !== held[thing])
    .map((thing) => `the app shows ${shown[thing]}, but the shop has ${held[thing]}: ${thing}`);
