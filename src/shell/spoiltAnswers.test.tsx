import { GET_AREA_LIST, SELECT_AREA } from 'brisalde/api/addresses';
import type { Endpoint } from 'brisalde/api/call';
import { request } from 'brisalde/api/request';
import { RETRIVE_FAV_GUEST } from 'brisalde/api/favourites';
import { SuperCTAList } from 'brisalde/api/home';
import { ONBOARDING_DETAILS } from 'brisalde/api/onboarding';
import { ALGOLIA_SETTINGS, searchHosted } from 'brisalde/api/search';
import { PRODUCT_LIST } from 'brisalde/api/listing';
import { CROSS_UP_SELL, PRODUCT_DETAIL } from 'brisalde/api/product';
import { bannerPage } from 'brisalde/components/blocks/bannerPage';
import { ContentBlock } from 'brisalde/components/blocks/ContentBlock';
import { customerAddress } from 'brisalde/domain/account/customer';
import { topSegmentOf, addressLine, isValidAddress, valuesOf } from 'brisalde/domain/addresses/form';
import { addressStructure, deliveryLocations, placesIn } from 'brisalde/domain/addresses/places';
import { choicesOf } from 'brisalde/domain/appointments/booked';
import { appointmentsIn, clientIn, companionList, locationIn } from 'brisalde/domain/appointments/records';
import { cartData } from 'brisalde/domain/basket/cart';
import { basketTotal } from 'brisalde/domain/basket/totals';
import { cmsBlock, cmsPage, type CmsBlock } from 'brisalde/domain/content/blocks';
import { contentViews, homeRules } from 'brisalde/domain/content/contentWalk';
import { favouriteProducts } from 'brisalde/domain/favourites/products';
import { EMPTY_SELECTION, type Facet } from 'brisalde/domain/listing/facets';
import { listedProducts } from 'brisalde/domain/listing/products';
import {
  indexFacets,
  searchAnswer,
  searchQueries,
  searchSettings,
} from 'brisalde/domain/listing/searchIndex';
import { MARKET_CONFIG } from 'brisalde/domain/markets';
import { onboardingSlides } from 'brisalde/domain/onboarding';
import { billOf } from 'brisalde/domain/orders/bill';
import { cancelledLines, orderRecord, shippingOf } from 'brisalde/domain/orders/order';
import { listingAnswer } from 'brisalde/domain/listing/service';
import { firstShade, productDetail } from 'brisalde/domain/product/detail';
import { linkedProducts } from 'brisalde/domain/product/others';
import { purchaseOf } from 'brisalde/domain/product/purchase';
import { describeProductView } from 'brisalde/domain/product/reports';
import { untouched, type Reader } from 'brisalde/domain/read';
import { suggestionQueries } from 'brisalde/domain/search/suggestions';
import { storeList } from 'brisalde/domain/stores/collection';
import { fetchSortedStoresArray } from 'brisalde/domain/stores/distance';
import { t } from 'brisalde/i18n';
import { ScreenProvider } from 'brisalde/navigation';
import { personalisation } from 'brisalde/platform/sdk/personalisation';
import { remoteConfig } from 'brisalde/platform/sdk/remoteConfig';
import { slidesOf } from 'brisalde/screens/onboarding/slides';
import { KorCountryListRadioSelector } from 'brisalde/screens/selection/KorCountryListRadioSelector';
import { reportBasket } from 'brisalde/services/basket/reports';
import { priceText } from 'brisalde/services/money';
import { enrichCmsBlock, pageContext } from 'brisalde/services/analytics/personalisation';
import { loadRemoteConfiguration } from 'brisalde/services/app/remoteConfiguration';
import { startLoads } from 'brisalde/services/app/startLoads';
import { followRemoteTexts } from 'brisalde/services/app/texts';
import { AppReducer, getDYFonts, getMarketList } from 'brisalde/state/app';
import { getCartCount, setCartData } from 'brisalde/state/basket/cart';
import { DiscoverSuccess, getHomeBlocks } from 'brisalde/state/home';
import { isGuestUser, mayUseBiometrics } from 'brisalde/state/login';
import { getSelectedStore } from 'brisalde/state/selection';
import { restored, store } from 'brisalde/state/store';
import type { ReactNode } from 'react';
import { renderToStaticMarkup } from 'react-dom/server';
import { Provider } from 'react-redux';
import { beforeEach, expect, test, vi } from 'vitest';
import { showcase } from '../../sandbox/catalogue/showcase';
import { connectSandbox } from '../../sandbox/connect';
import { stores } from '../../sandbox/delivery/stores';
import { wholeCart } from '../../sandbox/gateway/cartRecords';
import { firstOrders } from '../../sandbox/gateway/orderHistory';
import { orderRecord as asSent } from '../../sandbox/gateway/orderRecords';
import { storeRecord } from '../../sandbox/gateway/stores';
import { remoteConfig as parameters } from '../../sandbox/remoteConfig';
import { malformedCopiesOf } from '../../sandbox/spoilt';

vi.mock('react-native-safe-area-context', () => ({}));
vi.setConfig({ testTimeout: 60_000 });

const failures: string[] = [];

/**
 * Calls `how` with every malformed copy of a response, and finally with the response itself. `how` returns what the app
 * has read. An empty text must have the same result as a missing one, except in fields that match `except`, where it has
 * a meaning.
 */
async function checkMalformedCopies(answer: unknown, how: (answer: unknown) => unknown, except = /^$/) {
  let missing: unknown;
  for (const [place, each, kind] of [...malformedCopiesOf(answer), ['whole', answer] as const]) {
    try {
      const read = await how(each);
      if (kind === 'missing') missing = read;
      if (kind === 'empty' && !except.test(place)) expect(read).toEqual(missing);
    } catch (failure) {
      failures.push(`${place}: ${failure}`);
    }
  }
  expect(failures).toEqual([]);
}

const seen = new Set<string>();
function isNew(value: unknown) {
  const known = JSON.stringify(value);
  return !seen.has(known) && seen.add(known);
}

const navigation = { isFocused: () => true, on: () => () => {} } as never;
function draw(part: ReactNode) {
  const page = renderToStaticMarkup(
    <Provider store={store}>
      <ScreenProvider value={{ navigation, route: { name: 'Discover', params: {} } }}>{part}</ScreenProvider>
    </Provider>,
  );
  expect(page.replace(/<[^>]*>/g, ' ')).not.toMatch(/undefined|NaN|\[object/);
}

function drawBlocks(blocks: CmsBlock[]) {
  for (const view of isNew(blocks) ? contentViews(blocks, homeRules) : []) {
    if (isNew(view)) draw(<ContentBlock view={view} actions={{} as never} />);
  }
}

/** The store without the remote texts, some of which are empty on purpose. */
const withoutTexts = () => ({ ...store.getState(), AppReducer: { ...AppReducer(), translations: {} } });

/** Reads the store as the app does when it opens the shop and draws the screens. */
async function drawFromStore() {
  const markets = getMarketList();
  if (isNew(markets))
    draw(<KorCountryListRadioSelector markets={markets} language="ar" onChoose={() => {}} />);
  drawBlocks(getHomeBlocks());
  for (const load of Object.values(startLoads)) await load();
  bannerPage('', getDYFonts().android, 'en');
  return [priceText(5), t('ok'), getCartCount(), isGuestUser(), mayUseBiometrics(), pageContext('HOMEPAGE')];
}

/** Keeps three of the remote texts, which stand for all. */
const few = (texts: object) => Object.fromEntries(Object.entries(texts).slice(0, 3));
const settings = Object.fromEntries(
  Object.entries(parameters(''))
    .filter(([name]) => !/marketconfig_(?!are)/.test(name))
    .map(([name, value]) => [
      name,
      JSON.parse(value, (key, part) => (/^(english|arabic)$/.test(key) ? few(part) : part)),
    ]),
);
function configure(values: Record<string, unknown>) {
  vi.spyOn(remoteConfig, 'getValue').mockImplementation((name) => ({
    asString: () => JSON.stringify(values[name]) ?? '',
    asBoolean: () => values[name] === true,
  }));
  return loadRemoteConfiguration();
}

/** Keeps two products of each list, which stand for all. */
const short = (answer: unknown) =>
  JSON.parse(JSON.stringify(answer, (_, part) => (part?.[0]?.sku ? part.slice(0, 2) : part)));

/** A page with a block of every kind. */
const contentPage = async () =>
  short(await request(SuperCTAList('en', '/rest/v1/page/advanced?url=all-blocks'), untouched));

beforeEach(async () => {
  connectSandbox();
  failures.length = 0;
  vi.spyOn(console, 'error').mockImplementation((...said) => void failures.push(said.join(' ')));
  vi.spyOn(remoteConfig, 'fetchAndActivate').mockResolvedValue();
  store.dispatch(getSelectedStore('are'));
  await configure(settings);
});

test('missing or wrong fields in a content page cause no error', async () => {
  await checkMalformedCopies(await contentPage(), (answer) => {
    const page = cmsPage(answer);
    drawBlocks(page?.blocks ?? []);
    return page;
  });
});

test.each([
  ['DEMO_RECOMMENDATION', 'sendRecommendationRequest'],
  ['DEMO_KDL_RECOMMENDATION', 'sendRecommendationRequest'],
  ['DEMO_BANNER', 'loadBanner'],
] as const)('missing or wrong fields in the campaign %s cause no error', async (name, question) => {
  const block = cmsBlock({ type: 'promo_block', field_promo_block_seo_title: [{ value: name }] });
  const asked = vi.spyOn(personalisation, question);
  await enrichCmsBlock(block, 'home');
  await checkMalformedCopies(await asked.mock.results[0].value, async (answer) => {
    asked.mockResolvedValue(answer);
    const filled = await enrichCmsBlock(block, 'home');
    drawBlocks([filled]);
    return filled;
  });
});

test('missing or wrong fields in the slides of the introduction cause no error', async () => {
  await checkMalformedCopies(await request(ONBOARDING_DETAILS(), untouched), (answer) => {
    const slides = onboardingSlides(answer);
    for (const { title, text } of slidesOf(slides ?? [])) draw(title + text);
    return slides;
  });
});

test('missing or wrong fields in a product, its shades or its gift cause no error', async () => {
  const { KorColorSwatches } = await import('brisalde/screens/product/KorColorSwatches');
  const { KorFreeGiftLineItem } = await import('brisalde/screens/product/KorFreeGiftLineItem');
  const { KorImageCarousel } = await import('brisalde/screens/product/KorImageCarousel');
  const { KorProductDescription } = await import('brisalde/screens/product/KorProductDescription');
  const { KorProductInfo } = await import('brisalde/screens/product/KorProductInfo');
  const data = await request(PRODUCT_DETAIL('en', showcase.withGift.sku), untouched);
  const { grouped_variants, ...record } = data as { grouped_variants: unknown[] };
  const answer = {
    ...record,
    grouping_attribute_with_swatch: 1,
    grouped_variants: grouped_variants.slice(0, 2),
  };
  await checkMalformedCopies(answer, (spoiltOne) => {
    const product = productDetail(spoiltOne);
    if (!product || !isNew(product)) return product;
    const sold = firstShade(product) ?? product;
    purchaseOf(sold, 1);
    describeProductView(product, { language: 'en' });
    draw(
      <>
        <KorImageCarousel images={sold.teaserImages} labels={sold.labels} promotions={sold.promotions} />
        <KorColorSwatches shades={product.grouped_variants} chosen={sold} onChoose={() => {}} />
        <KorProductInfo product={product} variant={sold} />
        <KorProductDescription product={product} />
        {product.free_gift_promotion && (
          <KorFreeGiftLineItem gift={product.free_gift_promotion} onPress={() => {}} />
        )}
      </>,
    );
    return product;
  });
});

const path = '/rest/v1/category/1203/product-list';
test.each<[string, () => Endpoint, Reader<unknown>]>([
  [
    'a list of products',
    () => PRODUCT_LIST({ url: path, query: '' }, 'en'),
    (answer) => {
      const read = listingAnswer(answer);
      return read && { ...read, products: listedProducts('en', 'service')(read.products) };
    },
  ],
  ['linked products', () => CROSS_UP_SELL('en', showcase.plain.sku), linkedProducts('en')],
])('missing or wrong fields in %s cause no error', async (_, endpoint, read) => {
  await checkMalformedCopies(short(await request(endpoint(), untouched)), read);
});

test('missing or wrong fields in a favourite cause no error', async () => {
  const { Row } = await import('brisalde/screens/favourites/Row');
  const body = { products: [{ sku: showcase.shades.sku }] };
  const data = await request(RETRIVE_FAV_GUEST(), untouched, { question: body });
  const [{ grouped_variants, ...record }] = data as { grouped_variants: unknown[] }[];
  const ignore = () => {};
  const actions = {
    onOpen: ignore,
    onOpenPromotion: ignore,
    onRemove: ignore,
    onChoose: ignore,
    onMove: ignore,
  };
  await checkMalformedCopies({ ...record, grouped_variants: grouped_variants.slice(0, 2) }, (answer) => {
    const [product] = favouriteProducts([answer]) ?? [];
    if (product && isNew(product))
      draw(<Row row={{ sku: 'a', skus: ['a'], product }} isMoving={false} {...actions} />);
    return product;
  });
});

test('missing or wrong fields in the settings or results of a search cause no error', async () => {
  const data = await request(ALGOLIA_SETTINGS('en'), untouched);
  const settings = searchSettings(data)!;
  const source = { query: 'lip', filters: '' };
  const draws = (facets: Facet[]) => facets.forEach(({ label }) => draw(label));
  await checkMalformedCopies(data, (answer) => {
    const read = searchSettings(answer);
    if (!read || !isNew(read)) return read;
    searchQueries(read, source, EMPTY_SELECTION, 0, 1);
    suggestionQueries(read, 'lip');
    draws(indexFacets(read, {}, String));
    return read;
  });
  const [results] = await searchHosted(settings, searchQueries(settings, source, EMPTY_SELECTION, 0, 1));
  await checkMalformedCopies(results, (answer) => {
    const read = searchAnswer(answer);
    const products = listedProducts('en', 'index')(read?.hits);
    if (!read || !isNew(read)) return { ...read, hits: products };
    draws(indexFacets(settings, read.facets, String));
    for (const { title, offers } of products) draw([title, ...offers.map(({ text }) => text)]);
    return { ...read, hits: products };
  });
});

test('missing or wrong fields in an order cause no error', async () => {
  const { KorOrderSummary } = await import('brisalde/components/orders/KorOrderSummary');
  const { OrderAddresses } = await import('brisalde/screens/orders/OrderAddresses');
  const { KorOrderItem } = await import('brisalde/screens/orders/KorOrderItem');
  const { KorOrderStatus } = await import('brisalde/screens/orders/KorOrderStatus');
  const { OrderDetailsLineItem } = await import('brisalde/screens/orders/OrderDetailsLineItem');
  const orders = firstOrders({ id: 1, email: '' });
  const placed = orders.find(({ status }) => status === 'partial_refund')!;
  const { store } = orders.find(({ status }) => status === 'collected_by_customer')!;
  const nothing = () => {};
  await checkMalformedCopies(
    asSent({ ...placed, store }, { market: 'are', language: 'en', origin: '' }),
    (answer) => {
      const order = orderRecord(answer);
      if (!order) return undefined;
      const { billing_address, extension_attributes, ...others } = order;
      const { shipping_assignments, ...attributes } = extension_attributes;
      // An address keeps its empty texts, but does not show them.
      const addresses = [billing_address, shippingOf(order)?.address];
      const read = [others, attributes, addresses.map((address) => address && addressLine(address))];
      if (!isNew(order)) return read;
      draw(
        <>
          <KorOrderItem data={order} name="" onPress={nothing} onPressCancelledItm={nothing} />
          <KorOrderStatus order={order} />
          <KorOrderSummary showsPoints bill={billOf(order)} />
          <OrderAddresses isNew order={order} />
          {cancelledLines(order).map((line) => (
            <OrderDetailsLineItem
              isCancelled
              key={line.sku}
              line={line}
              onPressProduct={nothing}
              onPressPromo={nothing}
            />
          ))}
        </>,
      );
      return read;
    },
  );
});

test('missing or wrong fields in a store cause no error', async () => {
  const { KorFlatListSecondary } = await import('brisalde/components/stores/KorFlatListSecondary');
  const { StoreDetails } = await import('brisalde/screens/stores/StoreDetails');
  await checkMalformedCopies(
    storeRecord(stores[0], { market: 'are', language: 'en', origin: '' }),
    (answer) => {
      const items = storeList({ items: [answer] })?.items ?? [];
      const data = fetchSortedStoresArray(items, { latitude: 25, longitude: 55 });
      if (!data[0] || !isNew(data[0])) return items;
      draw(
        <>
          <KorFlatListSecondary data={data} onPressItem={() => {}} />
          <StoreDetails store={data[0]} />
        </>,
      );
      return items;
    },
  );
});

test('missing or wrong fields in a booked appointment cause no error', async () => {
  const { AppointmentCard } = await import('../screens/appointments/AppointmentCard');
  const booked = {
    appointments: {
      return: {
        appointments: [
          {
            confirmationNumber: 'M1',
            appointmentStartDate: '2026-01-05T10:00:00+04:00',
            programName: 'Optics',
          },
        ],
      },
    },
    client: { clientExternalId: 'C1', dob: '1992/04/17' },
    companions: [{ customer: '1', firstName: 'Noor', lastName: 'Haddad', dob: '2008-11-30' }],
    location: {
      return: {
        locations: { locationExternalId: '1', firstName: 'Marina', companyAddress: { address1: '1' } },
      },
    },
  };
  await checkMalformedCopies(booked, (answer) => {
    const { appointments, client, companions, location } = answer as typeof booked;
    const [read] = appointmentsIn(appointments) ?? [];
    if (!read) return undefined;
    const appointment = {
      ...read,
      clientBirthday: clientIn(client)?.dob ?? '',
      companions: companionList(companions),
      location: locationIn(location),
    };
    if (!isNew(appointment)) return appointment;
    draw(<AppointmentCard isWhite appointment={appointment} onEdit={() => {}} onCancel={() => {}} />);
    const { companions: people, location: place } = appointment;
    if (people && place)
      draw(choicesOf({ ...appointment, companions: people, location: place }).storeDetails?.name);
    return appointment;
  });
});

test('missing or wrong fields in delivery areas or addresses cause no error', async () => {
  const { alpha2 } = MARKET_CONFIG.are.code;
  const topSegment = topSegmentOf(alpha2);
  const [locations, structure] = [
    await request(GET_AREA_LIST(alpha2), deliveryLocations),
    await request(SELECT_AREA(alpha2), addressStructure),
  ];
  const some = { items: locations.items.slice(0, 3) };
  await checkMalformedCopies(some, (answer) => {
    const read = deliveryLocations(answer);
    return read && placesIn(read, structure, topSegment);
  });
  await checkMalformedCopies(structure, (answer) => {
    const read = addressStructure(answer);
    return read && placesIn(some, read, topSegment);
  });
  const saved = {
    id: 1,
    telephone: '+971 501234567',
    street: ['Beach Road'],
    country_id: alpha2,
    custom_attributes: [{ attribute_code: 'area', value: '2001' }],
  };
  await checkMalformedCopies(saved, (answer) => {
    const address = customerAddress(answer);
    if (!address) return;
    draw(addressLine(address, placesIn(locations, structure, topSegment)) + isValidAddress(address));
    valuesOf(MARKET_CONFIG.are, { addresses: [address] }, address);
  });
});

test('missing or wrong fields in a cart cause no error', async () => {
  const { BagLineItemList } = await import('brisalde/screens/basket/BagLineItemList');
  const ignore = () => {};
  const actions = {
    onPressProduct: ignore,
    onPressRemove: ignore,
    onPressMoveToFavorites: ignore,
    onChangeQtyValue: ignore,
    onPressPromo: ignore,
    onPressDynamicMessage: ignore,
  };
  const market = { market: 'are', language: 'en', origin: '' } as const;
  const lines = [{ id: 1, sku: showcase.withGift.sku, qty: 1 }];
  const answer = wholeCart({ id: 1, maskedId: 'one', market: 'are', lines }, market);
  const MEANINGFUL_WHEN_EMPTY = /itemData\.(stock|flags\.same_day_delivery\.status) /;
  const show = (spoiltOne: unknown) => {
    const cart = cartData(spoiltOne);
    if (!cart || !isNew(cart)) return cart;
    const { items, cartTotal } = cart;
    store.dispatch(setCartData({ cartId: 1, items, cartTotal }));
    reportBasket();
    basketTotal(cartTotal);
    draw(<BagLineItemList data={items} cartTotal={cartTotal} {...actions} />);
    return cart;
  };
  await checkMalformedCopies(JSON.parse(JSON.stringify(answer)), show, MEANINGFUL_WHEN_EMPTY);
});

/** Matches whole parameters and slices. If one of them can't be read, the app keeps the former one. */
const WHOLE_PARTS = /^\w+ /;

test('missing or wrong fields in the remote configuration cause no error', async () => {
  followRemoteTexts();
  await drawFromStore();
  const intactState = AppReducer();
  const load = async (answer: unknown) => {
    await configure(answer as typeof settings);
    await drawFromStore();
    return withoutTexts();
  };
  await checkMalformedCopies(settings, load, WHOLE_PARTS);
  expect(AppReducer()).toEqual(intactState);
});

test('missing or wrong fields in the state stored on the device cause no error', async () => {
  store.dispatch(DiscoverSuccess(cmsPage(await contentPage())!.blocks));
  await drawFromStore();
  const sound = store.getState();
  const restore = async (slices: unknown) => {
    store.dispatch(restored(slices as Record<string, object>));
    await drawFromStore();
    return withoutTexts();
  };
  await checkMalformedCopies(sound, restore, WHOLE_PARTS);
  expect(store.getState()).toEqual(sound);
});
