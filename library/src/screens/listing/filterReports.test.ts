import { expect, test, vi } from 'vitest';
import type { Facet } from '../../domain/listing/facets';
import type { ListingSource } from '../../state/listing';
import { filterReportsOf } from './filterReports';

const sendEvent = vi.hoisted(() => vi.fn());
vi.mock('../../platform/sdk/wire', () => ({ sendEvent }));

const sources = [{ url: '/rest/v1/category/7/product-list' }, { kind: 'results' }, { kind: 'brand' }];

test.each(sources as ListingSource[])(
  'a price filter of the list %o is reported with plain instead of non-breaking spaces',
  (source) => {
    const option = { key: '1', label: 'Under AED\u00a050.00', count: 3 };
    filterReportsOf(source).chosen({ key: 'price', name: 'price', label: 'Price' } as Facet, option);
    expect(JSON.stringify(sendEvent.mock.lastCall)).toContain('Under AED 50.00');
  },
);
