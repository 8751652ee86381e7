import { ESLint } from 'eslint';
import { expect, test } from 'vitest';

const eslint = new ESLint();

test.each([
  ['library/src/events.ts', "import '../../src/App';", 'never imports the brand app'],
  ['src/App.tsx', "import '../sandbox/app';", 'never imports the sandbox'],
  ['library/src/domain/dates.ts', "import '../i18n';", 'layer domain'],
  ['library/src/domain/dates.ts', "import '../events';", 'layer domain'],
  ['library/src/domain/dates.ts', "import 'react-native';", 'run without React'],
  ['library/src/platform/toast.ts', "import '../state/store';", 'layer platform'],
  ['library/src/events.ts', "import './i18n';", 'layer events.ts'],
  ['library/src/i18n/index.ts', "import '../state/store';", 'layer i18n'],
  ['library/src/state/putInto.ts', "import '../workflows/load';", 'layer state'],
  ['library/src/navigation/index.ts', "import '../api/call';", 'layer navigation'],
  ['library/src/api/gateway.ts', "import '../services/login/session';", 'layer api'],
  ['library/src/services/login/signOut.ts', "import '../../screens/home/Discover';", 'layer services'],
  ['library/src/services/basket/carts.ts', "import('../checkout/lostOrder');", 'service basket'],
  ['library/src/services/payments/pay.ts', "import '../checkout/order';", 'service payments'],
  ['library/src/services/money.ts', "import './basket/carts';", 'service money.ts'],
  ['library/src/views.ts', "import './components/Icon';", 'layer views.ts'],
  ['library/src/theme/sizes.ts', "import '../components/Icon';", 'layer theme'],
  ['library/src/components/Icon.tsx', "import '../screens/home/Discover';", 'layer components'],
  ['library/src/screens/home/Discover.tsx', "import '../basket/Panel';", 'two features use'],
  ['src/screens/tracking/AppTracking.tsx', "import 'brisalde/screens/basket/Panel';", 'two features use'],
  ['src/App.tsx', "import 'expo-haptics';", 'through the platform layer'],
  ['src/App.tsx', "import { Alert } from 'react-native'; Alert.alert('');", 'from the platform layer'],
  ['src/App.tsx', "import { Image } from 'react-native';", 'from the platform layer'],
  ['src/App.tsx', "import { onBackButton } from 'brisalde/platform/backButton';", 'Use useBackButton'],
  ['src/App.tsx', '[2, 1].toSorted();', 'Phones have no toSorted'],
  ['src/App.tsx', 'new Map().keys().map(String);', 'Phones have no map'],
  ['src/App.tsx', 'Object.groupBy([1], String);', 'Phones have no groupBy'],
  ['src/App.tsx', 'void Array.fromAsync([]);', 'Phones have no fromAsync'],
  ['src/App.tsx', "new Intl.PluralRules('en');", 'Phones have no PluralRules'],
  ['library/src/platform/toast.ts', 'structuredClone({});', 'Phones have no structuredClone'],
  [
    'library/src/components/Spinner.tsx',
    "import { hasOrvi } from '../state/market'; export const Orvi = () => [1].map(() => hasOrvi());",
    'useAppSelector(hasOrvi)',
  ],
  ['src/App.tsx', "import { Text } from 'react-native';", 'in dark mode'],
  ['src/App.tsx', 'export const style = { marginLeft: 4 };', 'start and end'],
  ['src/App.tsx', 'void Promise.resolve().catch(() => undefined);', 'orElse'],
])('in %s the line %s is refused', { timeout: 120_000 }, async (filePath, line, reason) => {
  const [{ messages }] = await eslint.lintText(`${line}\n`, { filePath });
  expect(messages.map(({ message }) => message).join()).toContain(reason);
});
