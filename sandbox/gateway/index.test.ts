import { expect, test } from 'vitest';
import { placeInGateway } from '.';

test.each([
  ['mirel/kwt_ar/rest/v3/wishlist/me/get', 'wishlist/me/get'],
  ['another/sau_en/rest/v3/wishlist/me/get', 'wishlist/me/get'],
  ['en/rest/v1/carts/mine/', 'carts/mine'],
  ['rest/kwt_en/V1/guest-carts//totals', 'guest-carts/-/totals'],
])('the gateway normalises the path %s to %s', (path, place) =>
  expect(placeInGateway(`/gateway/prod/${path}`)).toBe(`/gateway/prod/${place}`),
);
