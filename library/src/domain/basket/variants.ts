import { list, needed, number, record, text, type Read } from '../read';

const items = needed(list(record({ attribute_code: needed(text), attribute_id: needed(number) })));

/** The ids under which the cart knows the attributes that tell variants apart. */
export const cartOptions = record({ items });
/** They differ by environment. */
export const keptCartOptions = record({ items, environment: needed(text) });
export type CartOptions = Read<typeof keptCartOptions>;

/** A size or shade as the catalogue describes it. */
export interface ConfigurableVariant {
  sku: string;
  parent_sku?: string;
  attributes?: { key: string; value: string }[];
  configurable_values?: { attribute_code: string; value?: number | string }[];
}

/** The attributes that tell variants apart; the castor id is the only one that stands among the plain ones. */
const TELLING = ['size', 'color', 'article_castor_id', 'season_code'];

/** The colour's id is fixed by environment, whatever the back end says. */
const colourId = (environment: string) => (['prod', 'preprod'].includes(environment) ? 278 : 277);

/** The options by which a cart finds a variant of its parent product. */
export function configurableOptions(
  { attributes = [], configurable_values = [] }: ConfigurableVariant,
  { environment, items }: CartOptions,
) {
  const ids = new Map(items.map(({ attribute_code, attribute_id }) => [attribute_code, attribute_id]));
  ids.set('color', colourId(environment));
  return attributes.flatMap(({ key, value }) => {
    if (!TELLING.includes(key)) return [];
    const chosen =
      key === 'article_castor_id'
        ? value
        : configurable_values.find(({ attribute_code }) => attribute_code === `attr_${key}`)?.value;
    const option_value = parseInt(`${chosen}`, 10);
    const option_id = ids.get(key);
    return option_id && option_value >= 0 ? [{ option_id, option_value }] : [];
  });
}
