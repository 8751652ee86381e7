import { Hono } from 'hono';
import { MARKET_CODES, MARKET_CONFIG, type MarketCode } from 'brisalde/domain/markets';
import { productBySku, type Product } from '../catalogue';
import { locations, type Location } from '../delivery/areas';
import { canDeliver, methods } from '../delivery/methods';
import { bodyOf, refuse, shopfrontOf, type Shopfront } from '../visit';
import type { SandboxEnv } from '../world';
import { cartByNumber } from './carts';

const marketOf = (alpha2: string | undefined) =>
  MARKET_CODES.find((market) => MARKET_CONFIG[market].code.alpha2 === alpha2) ??
  refuse(404, 'The country does not exist.', 'country_id');

/** The fields of an address; those with "*" are required. */
const segments: Record<MarketCode, string> = {
  are: 'address_city_segment* area* address_building_segment* address_apartment_segment',
  sau: 'address_city_segment* area* address_building_segment* address_apartment_segment',
  qat: 'address_city_segment* area* address_building_segment* address_apartment_segment',
  kwt: 'area* governate* address_block_segment* address_building_segment* address_apartment_segment',
  bhr: 'address_district_segment* address_city_segment* address_block_segment* address_building_segment* address_apartment_segment address_road_segment',
  egy: 'address_region_segment* address_city_segment* area* address_building_segment* address_floor_segment* address_apartment_segment address_landmark_segment*',
};

/** The first required field that is missing. */
export const missingIn = (market: MarketCode, attributes: Attribute[] = []) =>
  segments[market]
    .split(' ')
    .filter((segment) => segment.endsWith('*'))
    .map((segment) => segment.replace('*', ''))
    .find((code) => !attributes.some(({ attribute_code, value }) => attribute_code === code && value));

/** The choices of an address field; empty for free text. */
function placesIn(market: MarketCode, segment: string) {
  const areas = locations[market].filter(({ parent }) => parent);
  const cities = locations[market].filter(({ parent }) => !parent);
  const offered: Record<string, Location[]> = {
    area: areas,
    address_city_segment: market === 'bhr' ? areas : cities,
    address_district_segment: market === 'bhr' ? cities : [],
    address_region_segment: cities,
  };
  return offered[segment] ?? [];
}

interface Attribute {
  attribute_code: string;
  value: unknown;
}

interface DeliveryRequest {
  cart_id?: unknown;
  product_sku?: string | null;
  address?: { custom_attributes?: Attribute[] };
}

/** The delivery area of an address; Bahrain stores it in the city's field. */
export function placeIn({ address }: DeliveryRequest, market: MarketCode) {
  const segment = market === 'bhr' ? 'address_city_segment' : 'area';
  const chosen = address?.custom_attributes?.find(({ attribute_code }) => attribute_code === segment);
  if (!chosen) return undefined;
  return (
    locations[market].find(({ id }) => id === Number(chosen.value)) ??
    refuse(404, 'The area does not exist.', segment)
  );
}

const methodsFor = (product: Product, { market, language }: Shopfront, place?: Location) =>
  methods.map((method) => ({
    carrier_code: method.code,
    carrier_title: method.title[language],
    method_title: method.time[language],
    cart_page_title: method.short[language],
    available: canDeliver(product, market, method, place),
  }));

/** The endpoints for delivery areas and methods. */
export const delivery = new Hono<SandboxEnv>()
  .get('/deliverymatrix/address-locations/search', (c) => {
    const { language } = shopfrontOf(c);
    const country = c.req.query('searchCriteria[filter_groups][0][filters][0][value]');
    const items = locations[marketOf(country)].map((place) => ({
      location_id: place.id,
      parent_id: place.parent,
      name: place.name.en,
      label: place.name[language],
      country_id: country,
      status: place.isActive ? 1 : 0,
      is_standard_delivery: place.standard,
      is_sameday_delivery: place.sameDay,
      is_express_delivery: place.express,
    }));
    return c.json({ items, total_count: items.length });
  })
  .get('/deliverymatrix/address-structure/country/:country', (c) => {
    const market = marketOf(c.req.param('country'));
    const { language } = shopfrontOf(c);
    // The response has the district in every market, although only Bahrain uses it.
    return c.json(
      [...new Set([...segments[market].split(' '), 'address_district_segment'])].map((segment) => {
        const code = segment.replace('*', '');
        const places = placesIn(market, code).map(({ id, name }) => ({
          value: `${id}`,
          label: name[language],
        }));
        const options = places.length ? [{ value: '', label: 'Select an option' }, ...places] : [];
        return { attribute: { attribute_code: code, required: code !== segment, options } };
      }),
    );
  })
  .post('/deliverymatrix/get-applicable-shipping-methods', async (c) => {
    const body = await bodyOf(c, 'productAndAddressInformation');
    const question = body.productAndAddressInformation as DeliveryRequest;
    const front = shopfrontOf(c);
    const place = placeIn(question, front.market);
    const skus = question.product_sku
      ? [question.product_sku]
      : cartByNumber(c, question.cart_id).lines.map(({ sku }) => sku);
    const goods = skus.flatMap((sku) => productBySku(sku) ?? []);
    const isOutOfReach = place && !place.standard;
    return c.json(
      isOutOfReach
        ? []
        : goods.map((product) => ({
            product_sku: product.sku,
            applicable_shipping_methods: methodsFor(product, front, place),
          })),
    );
  });
