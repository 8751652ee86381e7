import { expect, test } from 'vitest';
import { showcase } from '../../../../sandbox/catalogue/showcase';
import { connectSandbox } from '../../../../sandbox/connect';
import { NO_FILTERS } from '../../domain/reviews/filters';
import { addBvConfig, addBvDrupalConfig } from '../../state/app';
import { store } from '../../state/store';
import { requestReviewPage } from './reading';

const { sku, rating } = showcase.reviewed;

test('when a filter is cleared, all reviews are listed again', async () => {
  connectSandbox();
  store.dispatch(addBvConfig({ base_url: 'http://localhost/reviews' }));
  store.dispatch(addBvDrupalConfig({ basic: { content_locale: 'en*,ar*' } }));
  const totalWith = async (age_filter?: string) =>
    (await requestReviewPage(sku, { ...NO_FILTERS, context: { age_filter } }, 0)).total;
  expect(await totalWith('18to24')).toBeLessThan(rating.count);
  expect(await totalWith()).toBe(rating.count);
});
