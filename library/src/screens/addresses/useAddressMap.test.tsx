import { useState } from 'react';
import { expect, test, vi } from 'vitest';
import { connectSandbox } from '../../../../sandbox/connect';
import { mount } from '../../../../scripts/mount';
import { api_environments } from '../../api/environments';
import type { AddressFormValues } from '../../domain/addresses/form';
import { MARKET_CONFIG } from '../../domain/markets';
import { useAddressMap } from './useAddressMap';

const places = { byId: {}, within: {}, tops: [], areas: [] };

test('the address of a position on the map does not replace what the shopper types before it arrives', async () => {
  const sandbox = connectSandbox();
  api_environments.google_api = 'http://localhost/maps/geocode';
  const parts = [
    { long_name: 'Beach Road', types: ['route'] },
    { long_name: '12', types: ['premise'] },
    { long_name: 'United Arab Emirates', short_name: 'AE', types: ['country'] },
  ];
  const results = parts.map((part) => ({ types: part.types, address_components: [part] }));
  await sandbox.overrideResponse({ path: 'geocode', delay: 200, body: { status: 'OK', results } });

  let form!: { values: AddressFormValues; type: (text: Partial<AddressFormValues>) => void };
  let map!: ReturnType<typeof useAddressMap>;
  function Form() {
    const [values, setValues] = useState({} as AddressFormValues);
    const type = (text: Partial<AddressFormValues>) => setValues((before) => ({ ...before, ...text }));
    form = { values, type };
    map = useAddressMap({ market: MARKET_CONFIG.are, places, values, set: type });
    return null;
  }
  mount(<Form />);
  await vi.waitFor(() => map.moveTo({ latitude: 25.08, longitude: 55.14 }));
  form.type({ building: 'Villa 7' });
  await vi.waitFor(() => expect(form.values.street).toBe('Beach Road'));
  expect(form.values.building).toBe('Villa 7');
});
