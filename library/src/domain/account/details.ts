import type { CustomerAddress, CustomerRecord } from './customer';

/** What customers change of themselves. */
export interface CustomerDetails {
  name: string;
  /** As their market writes it. */
  mobile: string;
}

/** The number by which parcels are announced: the only address has it, or the one that bills go to. */
function withTelephone(addresses: CustomerAddress[], telephone: string) {
  const isMeant = (address: CustomerAddress) => addresses.length === 1 || address.default_billing;
  return addresses.map((address) => (isMeant(address) ? { ...address, telephone } : address));
}

const attribute = (attribute_code: string, value: string) => ({
  attribute_code,
  value,
  name: attribute_code,
});

/** What goes to the shop. Attributes that are not sent stay as they are. */
export function changedCustomer(
  { id, email, addresses }: CustomerRecord,
  { name, mobile }: CustomerDetails,
  diallingCode: string,
) {
  const words = name.trim().split(/ +/);
  const telephone = diallingCode + mobile;
  return {
    id,
    email,
    firstname: words.slice(0, -1).join(' '),
    lastname: words.at(-1),
    addresses: withTelephone(addresses, telephone),
    custom_attributes: [attribute('channel', 'mapp'), attribute('phone_number', telephone)],
  };
}
