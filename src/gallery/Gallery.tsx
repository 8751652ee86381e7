import { KorTitleText } from 'brisalde/components/headers/KorTitleText';
import { PrimaryButton } from 'brisalde/components/buttons/PrimaryButton';
import { productListPathOf } from 'brisalde/domain/links/links';
import { i18n } from 'brisalde/i18n';
import { ScreenProvider } from 'brisalde/navigation';
import { IS_IOS } from 'brisalde/platform/device';
import { restartApp } from 'brisalde/platform/restart';
import { storage } from 'brisalde/platform/storage';
import { getSelectedMarket, getSelectedStore } from 'brisalde/state/selection';
import { store } from 'brisalde/state/store';
import { startOtherWorkflows } from 'brisalde/workflows';
import { GUTTER } from 'brisalde/theme/sizes';
import { BodyText_11, Wrapper } from 'brisalde/theme/text';
import { ScrollView, StyleSheet, View } from 'react-native';
import { hasBrand } from '../brand/hasBrand';
import { bag } from './bag';
import { basics } from './basics';
import { Blocks } from './blocks';
import { buttons } from './buttons';
import { forms } from './forms';
import { headers } from './headers';
import { look } from './look';
import { loyalty } from './loyalty';
import { notices } from './notices';
import { orders } from './orders';
import { pages } from './pages';
import { payments } from './payments';
import { productPage } from './productPage';
import { products } from './products';
import { reviews } from './reviews';
import { rows } from './rows';
import { search } from './search';
import { toastCallbackOf, type Shelf } from './shelf';
import { shop } from './shop';
import { stores } from './stores';

const shelves: Record<string, Shelf> = {
  buttons,
  headers,
  rows,
  products,
  search,
  shop,
  'product page': productPage,
  bag,
  orders,
  forms,
  stores,
  reviews,
  notices,
  payments,
  loyalty,
  basics,
  look,
};

/** Prices and numbers need a market. */
if (!getSelectedMarket()) store.dispatch(getSelectedStore('are'));

const parameters = Object.fromEntries(new URLSearchParams(location.search));

const list = { url: productListPathOf('category', '1028') };
/** Parameters of pages that show nothing without them. */
const examples: Record<string, object> = { PLPResults: list, ProductListPage: list };

/** Components that navigate show the name of the route instead. */
const screen = {
  navigation: {
    navigate: toastCallbackOf('Opens'),
    push: toastCallbackOf('Opens'),
    reset: toastCallbackOf('Opens'),
    goBack: () => toastCallbackOf('Goes back')(),
    pop: toastCallbackOf('Goes back'),
    popToTop: () => toastCallbackOf('Goes back')(),
    isFocused: () => true,
    on: () => () => {},
  },
  // A page reads its parameters from the URL: `?page=ProductDetailsPage&sku=1003002`.
  route: { name: 'Components', params: { ...examples[parameters.page], ...parameters } },
};

async function changeLanguage(language: string) {
  await storage.set('language', language);
  restartApp();
}

/** Reloads the gallery with another URL parameter, and keeps the others. */
function show(parameter: string, value = '') {
  const page = new URL(location.href);
  page.searchParams.set(parameter, value);
  location.assign(page);
}

/** Content blocks have their own page, because they are loaded from the sandbox and play videos. */
const showsBlocks = location.search.includes('blocks');

const Page = pages[parameters.page];

// The app starts these workflows after its first screen, which the gallery doesn't have.
void startOtherWorkflows();

function Settings() {
  const choices = {
    English: { isActive: i18n.locale === 'en', onPress: () => changeLanguage('en') },
    العربية: { isActive: i18n.locale === 'ar', onPress: () => changeLanguage('ar') },
    Android: { isActive: !IS_IOS, onPress: () => show('phone', 'android') },
    iPhone: { isActive: IS_IOS, onPress: () => show('phone', 'ios') },
    Mirel: { isActive: hasBrand, onPress: () => show('brand') },
    'No brand': { isActive: !hasBrand, onPress: () => show('brand', 'none') },
    Blocks: { isActive: showsBlocks, onPress: () => show('blocks') },
  };
  return (
    <View style={[styles.settings, styles.inset]}>
      {Object.entries(choices).map(([text, choice]) => (
        <PrimaryButton key={text} text={text} minHeight style={styles.setting} {...choice} />
      ))}
    </View>
  );
}

const PageList = () => (
  <View style={[styles.settings, styles.inset]}>
    {Object.keys(pages).map((name) => (
      <PrimaryButton key={name} text={name} minHeight onPress={() => show('page', name)} />
    ))}
  </View>
);

const Shelves = () =>
  Object.entries(shelves).map(([title, shelf]) => (
    <View key={title}>
      <KorTitleText label={title} style={[styles.title, styles.inset]} />
      {Object.entries(shelf).map(([component, states]) =>
        Object.entries(states()).map(([state, drawn]) => (
          <View key={component + state} style={styles.state}>
            <BodyText_11 style={[styles.caption, styles.inset]}>
              {component}: {state}
            </BodyText_11>
            <View testID="specimen" style={!states.isWide && styles.inset}>
              {drawn}
            </View>
          </View>
        )),
      )}
    </View>
  ));

const Components = () => (
  <Wrapper>
    <ScrollView>
      <Settings />
      {showsBlocks ? (
        <Blocks />
      ) : (
        <>
          <PageList />
          <Shelves />
        </>
      )}
    </ScrollView>
  </Wrapper>
);

/**
 * Shows every shared component in its states, as this brand or as the library draws it, and the pages of the library. In
 * development its URL is `/components`.
 */
export default function Gallery() {
  return <ScreenProvider value={screen}>{Page ? <Page /> : <Components />}</ScreenProvider>;
}

const styles = StyleSheet.create({
  inset: { marginHorizontal: GUTTER },
  settings: { flexDirection: 'row', flexWrap: 'wrap', gap: 8, marginTop: 16 },
  setting: { flexGrow: 1, flexBasis: '22%', paddingHorizontal: 0 },
  title: { marginTop: 32, fontSize: 20, textTransform: 'capitalize' },
  state: { marginTop: 16 },
  caption: { marginBottom: 6, color: '#777777' },
});
