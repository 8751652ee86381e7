import { ScreenProvider } from 'brisalde/navigation';
import { standIns } from 'brisalde/platform/standIns';
import { customerServicePages } from 'brisalde/screens/content/customerServicePages';
import { store } from 'brisalde/state/store';
import { brandStyles } from 'brisalde/theme/styleSets';
import { views } from 'brisalde/views';
import type { ReactNode } from 'react';
import { renderToStaticMarkup } from 'react-dom/server';
import { StyleSheet, type TextProps } from 'react-native';
import { Provider } from 'react-redux';
import { expect, test, vi } from 'vitest';

// Each text renders with its colour after it.
vi.mock('react-native', async (original) => ({
  ...(await original<object>()),
  Text: ({ style, children }: TextProps) => [children, ` in ${String(StyleSheet.flatten(style).color)}.`],
}));
vi.mock('react-native-safe-area-context', () => ({
  SafeAreaView: ({ children }: { children: ReactNode }) => children,
}));

const navigation = { isFocused: () => true, on: () => () => {} } as never;
const draw = (part: ReactNode) =>
  renderToStaticMarkup(
    <Provider store={store}>
      <ScreenProvider value={{ navigation, route: { name: 'Discover', params: {} } }}>{part}</ScreenProvider>
    </Provider>,
  );

test('a brand replaces the rows of the customer service page', async () => {
  const { default: CustomerService } = await import('brisalde/screens/content/CustomerService');
  expect(draw(<CustomerService />)).toContain('Faq');
  customerServicePages.replace({ rows: () => [{ name: 'Repairs', route: 'ContactUsPage' }] });
  const page = draw(<CustomerService />);
  expect(page).toContain('Repairs');
  expect(page).not.toContain('Faq');
});

test('a brand replaces a view inside a component, and the rest of the component stays', async () => {
  const { OtherAccounts } = await import('brisalde/components/login/OtherAccounts');
  standIns.areAllowed = true;
  views.replace({ KorSocialSignInButton: ({ loginType }) => `Enter by ${loginType}.` });
  const page = draw(<OtherAccounts signInBy={async () => {}} />);
  expect(page).toContain('Enter by google.');
  expect(page).toContain('Sign in with');
});

test('a brand changes an entry of a style set, and the others stay', async () => {
  brandStyles.replace({ OrderCardStyle: { value: { color: 'olive' } } });
  const { KorRowWithText } = await import('brisalde/screens/orders/KorRowWithText');
  const row = draw(<KorRowWithText lefttext="Items" righttext="3" />);
  expect(row).toContain('3 in olive.');
  expect(row).toMatch(/Items in #\w+\./);
});

test('a brand changes the brand search: its list of results and the style of its cancel button', async () => {
  brandStyles.replace({ KorSBStyles: { CancelText: { color: 'olive' } } });
  views.replace({ KorListItemFlatList: ({ data: [{ data: found }] }) => `Found ${found[0].title}.` });
  const { BrandSearch } = await import('brisalde/screens/shop/BrandSearch');
  const load = { isLoading: false, hasFailed: false, load() {} };
  const content = { sections: [], popular: [{ title: 'Zahrelle', path: '/zahrelle' }] };
  const page = draw(
    <BrandSearch page={{ ...load, content }} onPress={() => {}} onPressPopular={() => {}} close={() => {}} />,
  );
  expect(page).toContain('Found Zahrelle.');
  expect(page).toContain('Cancel in olive.');
});
