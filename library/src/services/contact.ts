import { SEND_CONTACT_FORM } from '../api/content';
import { request } from '../api/request';
import { contactAnswer, contactForm, type ContactRequest } from '../domain/contact';
import { getMarketConfig } from '../state/market';

/** Sends what a shopper writes to customer service. Returns the refusals of single fields, and throws for other failures. */
export function sendContactRequest(written: ContactRequest) {
  const code = getMarketConfig()?.countryCode ?? '';
  return request(SEND_CONTACT_FORM(), contactAnswer(code), {
    session: undefined,
    method: 'POST',
    body: contactForm(written, code),
    quiet: true,
  });
}
