import {
  anyText,
  entries,
  flag,
  list,
  needed,
  number,
  or,
  text,
  untouched,
  whole,
  type Read,
  type Reader,
} from '../read';

export interface CustomAttribute {
  attribute_code: string;
  value?: unknown;
  /** The same as the code, in attributes that the app writes. */
  name?: string;
}

const customAttributes: Reader<CustomAttribute[]> = list(
  whole({ attribute_code: needed(text), value: untouched }),
);

/**
 * A saved address. Only default addresses have `default_shipping` and `default_billing`. Empty texts stay, because the shop
 * refuses an address that is sent back without its last name.
 */
export const customerAddress = whole({
  id: number,
  customer_id: number,
  firstname: anyText,
  lastname: anyText,
  email: anyText,
  telephone: anyText,
  street: list(anyText),
  city: anyText,
  district: anyText,
  country_id: anyText,
  postcode: anyText,
  default_shipping: flag,
  default_billing: flag,
  custom_attributes: customAttributes,
});
export type CustomerAddress = Read<typeof customerAddress>;

/** The customer's record. Changes to the address book send it back as a whole. */
export const customerRecord = whole({
  id: needed(number),
  email: or(text, ''),
  firstname: or(text, ''),
  lastname: or(text, ''),
  addresses: or(list(customerAddress), []),
  custom_attributes: or(customAttributes, []),
});
export type CustomerRecord = Read<typeof customerRecord>;

/** The full name of a customer or of an address. */
export const fullNameOf = ({
  firstname = '',
  lastname = '',
}: { firstname?: string; lastname?: string } = {}) => `${firstname} ${lastname}`.trim();

/** The value of a custom attribute; empty if missing. */
export const attributeOf = (
  { custom_attributes = [] }: { custom_attributes?: CustomAttribute[] },
  code: string,
) =>
  custom_attributes
    .filter(({ attribute_code }) => attribute_code === code)
    .map(({ value }) => text(value) ?? '')
    .join(',');

/** The values of a guest's address form. */
export const guestValues = or(entries(text), {});
