import { attributeOf, fullNameOf, type CustomerAddress } from '../account/customer';
import { SEGMENTS } from './form';

/** The parameters that say from where the address form or the list of addresses was opened. */
export interface AddressCaller {
  fromAddressBook?: boolean;
  fromChangeAddress?: boolean;
  isFromCheckout?: boolean;
  isEditAddress?: boolean;
  isChangeShippingAddress?: boolean;
  isChangeBillingAddress?: boolean;
  addBillingAddress?: boolean;
  /** The edited address. */
  address?: { address?: CustomerAddress };
}

export interface AddressFormParams extends AddressCaller {
  /** The edited address's id in the address book. */
  id?: number;
  /** The form starts with the selected delivery area, for which the shopper has seen delivery times. */
  isFromEditAddress?: boolean;
  onGoBack?: (did: AddressReferral['action']) => void;
}

export interface AddressReferral {
  referer: 'my-account' | 'checkout-shipping' | 'checkout-billing';
  action: 'add' | 'edit';
}

/**
 * Whether the address form adds or edits an address, and for which page. A guest has no address book, so an address in
 * the parameters is always the one to edit. An address in another country doesn't fit into the form of this market: the
 * form then adds a new address instead.
 */
export function referralOf(caller: AddressCaller, isGuest: boolean, alpha2?: string): AddressReferral {
  const passed = caller.address?.address;
  const isAbroad = !!passed && passed.country_id !== alpha2;
  const isAtCheckout = caller.fromChangeAddress || caller.isFromCheckout;
  const isBilling = caller.isChangeBillingAddress || (isGuest && caller.addBillingAddress);
  const isEdit =
    caller.isEditAddress ||
    (caller.isChangeShippingAddress && caller.isFromCheckout) ||
    (isGuest && !!passed);
  return {
    referer: !isAtCheckout ? 'my-account' : isBilling ? 'checkout-billing' : 'checkout-shipping',
    action: isEdit && !isAbroad ? 'edit' : 'add',
  };
}

const BOTH = ['default_shipping', 'default_billing'] as const;
const BILLING = ['default_billing'] as const;
type Marks = readonly (typeof BOTH)[number][];

/** Marks one address as the default. The fields are removed from all others, not set to false. */
function marked(book: CustomerAddress[], chosen: CustomerAddress, marks: Marks) {
  return book.map((address) => {
    const others = Object.entries(address).filter(([field]) => !marks.includes(field as Marks[number]));
    const own = address === chosen ? marks.map((mark) => [mark, true] as const) : [];
    return Object.fromEntries([...others, ...own]) as CustomerAddress;
  });
}

const marksFor = (referer: AddressReferral['referer']) => (referer === 'checkout-billing' ? BILLING : BOTH);

/** The address book with another default address: for deliveries and bills, or for bills only. */
export function withDefault(book: CustomerAddress[], id: number, referer: AddressReferral['referer']) {
  const chosen = book.find((address) => address.id === id);
  return chosen && marked(book, chosen, marksFor(referer));
}

/** What a shopper has filled in, to compare addresses. */
function contentOf(address: CustomerAddress) {
  const { street, telephone, city, postcode = '' } = address;
  const parts = Object.values(SEGMENTS).map((code) => attributeOf(address, code));
  return JSON.stringify([fullNameOf(address), street, telephone, city, postcode, ...parts]);
}

/**
 * The address book with a new or edited address. An edited address that was deleted meanwhile is added again. A new one is not
 * added if the book has it already: the shopper saves it again when the response to the first request was lost.
 */
export function withAddress(
  book: CustomerAddress[],
  filledIn: CustomerAddress,
  { referer, action }: AddressReferral,
  id?: number,
) {
  const isEdit = action === 'edit';
  const before = book.find((address) =>
    isEdit ? address.id === id : contentOf(address) === contentOf(filledIn),
  );
  const region = { region_code: null, region: null, region_id: 0 };
  const address = before ? { ...before, ...filledIn, region } : filledIn;
  const after = before ? book.map((one) => (one === before ? address : one)) : [...book, address];
  if (!book.length) return marked(after, address, BOTH);
  return isEdit && before && referer === 'my-account' ? after : marked(after, address, marksFor(referer));
}

/** The addresses, starting with the default one. */
export const defaultFirst = (book: CustomerAddress[], mark: Marks[number] = 'default_shipping') => [
  ...book.filter((address) => address[mark]),
  ...book.filter((address) => !address[mark]),
];
