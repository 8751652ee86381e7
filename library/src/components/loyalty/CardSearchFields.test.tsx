import { renderToStaticMarkup } from 'react-dom/server';
import { expect, test, vi } from 'vitest';
import { IdentifierChoices } from './CardSearchFields';
import type { CardSearch } from './useCardSearch';

vi.mock('react-native-safe-area-context', () => ({}));

const choice = {
  type: 'phone',
  label: 'mobile_radio',
  wrong: 'orvi_mob_no',
  unknown: 'orvi_mob_no',
} as const;

test.each([
  ['can be chosen', false],
  ["can't be changed while a card is being searched for", true],
])('what identifies a loyalty card %s', (_, isSending) => {
  const search = { choices: [choice], choice, choose() {}, form: { isSending } } as unknown as CardSearch;
  const page = renderToStaticMarkup(<IdentifierChoices search={search} />);
  expect(page.includes('aria-disabled="true"')).toBe(isSending);
});
