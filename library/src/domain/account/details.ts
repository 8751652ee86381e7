import type { CustomerAddress, CustomerRecord } from './customer';

/** The fields of the page "My Details". */
interface CustomerDetails {
  name: string;
  /** Without the dialling code. */
  mobile: string;
}

/** Also changes the number of the only address, or of the default billing address. */
function withTelephone(addresses: CustomerAddress[], telephone: string) {
  const isMeant = (address: CustomerAddress) => addresses.length === 1 || address.default_billing;
  return addresses.map((address) => (isMeant(address) ? { ...address, telephone } : address));
}

const attribute = (attribute_code: string, value: string) => ({
  attribute_code,
  value,
  name: attribute_code,
});

/** The changed record for the back end, which keeps attributes that are not sent. */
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
