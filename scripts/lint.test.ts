import { ESLint } from 'eslint';
import { expect, test } from 'vitest';

const eslint = new ESLint();

test.each([
  ['library/src/events.ts', "import '../../src/App';", 'never imports the brand app'],
  ['library/src/domain/dates.ts', "import '../i18n';", 'import only themselves'],
  ['library/src/platform/toast.ts', "import '../state/store';", 'the lowest'],
  ['library/src/state/putInto.ts', "import '../workflows/load';", 'only the rooms below'],
  ['library/src/api/gateway.ts', "import '../services/login/session';", 'only the rooms below'],
  ['library/src/services/login/signOut.ts', "import '../../screens/home/Discover';", 'only the rooms below'],
  ['library/src/components/Icon.tsx', "import '../screens/home/Discover';", 'only the rooms below'],
  ['src/App.tsx', "import 'expo-haptics';", 'through the platform layer'],
  ['src/App.tsx', "import { Alert } from 'react-native'; Alert.alert('');", 'twin in the platform layer'],
  ['src/App.tsx', "import { Image } from 'react-native';", 'twin in the platform layer'],
  ['src/App.tsx', 'export const style = { marginLeft: 4 };', 'start and end'],
])('in %s the line %s is refused', { timeout: 120_000 }, async (filePath, line, reason) => {
  const [{ messages }] = await eslint.lintText(`${line}\n`, { filePath });
  expect(messages.map(({ message }) => message).join()).toContain(reason);
});
