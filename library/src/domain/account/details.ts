import { attributeOf, type CustomerAddress, type CustomerRecord } from './customer';

/** The fields of the page "My Details". */
interface CustomerDetails {
  name: string;
  /** Without the dialling code. */
  mobile: string;
}

/** The addresses, with the new mobile number in the only one, or else in the default billing address. */
function withTelephone(addresses: CustomerAddress[], telephone: string) {
  const isMeant = (address: CustomerAddress) => addresses.length === 1 || address.default_billing;
  return addresses.map((address) => (isMeant(address) ? { ...address, telephone } : address));
}

const attribute = (attribute_code: string, value: string) => ({
  attribute_code,
  value,
  name: attribute_code,
});

/**
 * The customer's record with the details that the shopper has changed. The back end keeps attributes that are not sent,
 * but name, number and addresses have to be sent each time.
 */
export function changedCustomer(
  { id, email, firstname, lastname, addresses, custom_attributes }: CustomerRecord,
  { name, mobile }: Partial<CustomerDetails>,
  diallingCode: string,
) {
  const words = name?.trim().split(/ +/);
  const telephone = mobile && diallingCode + mobile;
  const savedNumber = attributeOf({ custom_attributes }, 'phone_number');
  return {
    id,
    email,
    firstname: words ? words.slice(0, -1).join(' ') : firstname,
    lastname: words ? words.at(-1) : lastname,
    addresses: telephone ? withTelephone(addresses, telephone) : addresses,
    custom_attributes: [attribute('channel', 'mapp'), attribute('phone_number', telephone || savedNumber)],
  };
}
