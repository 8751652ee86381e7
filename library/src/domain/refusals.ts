import { raw, record, text } from './read';

const refusal = record({ message: text, parameters: raw });

/** The statuses with which a gateway answers in place of the shop. */
const BY_GATEWAY: (number | undefined)[] = [429, 502, 503, 504];
/** These messages are meant for developers, and always in English. */
const TECHNICAL = /^(Internal Error\.|No such entity with )/;

/**
 * What a refusal tells the shopper; undefined if it has no message for them. The shop sends "You may purchase at most %1" and,
 * beside it, `parameters` to fill in: a list for "%1" and "%2", or a record for "%name".
 */
export function messageForShopper(body: unknown, status?: number) {
  const { message, parameters } = refusal(body) ?? {};
  if (!message || TECHNICAL.test(message) || BY_GATEWAY.includes(status)) return undefined;
  const values = Object(Array.isArray(parameters) ? [undefined, ...(parameters as unknown[])] : parameters);
  return message.replace(/%(\w+)/g, (name: string, key: string) => text(values[key]) ?? name);
}
