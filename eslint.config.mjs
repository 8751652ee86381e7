import { readdirSync } from 'node:fs';
import expo from 'eslint-config-expo/flat.js';
import { missingBuiltIns } from './phone/hermes/missingBuiltIns.mjs';
import { stateWhileRendering } from './scripts/lint/stateWhileRendering.mjs';

// Both tables are in order, from the top down: each entry imports only from those below it.

/** The layers of the library. */
const LAYERS = [
  'pages.ts',
  'screens',
  'components',
  'views.ts',
  'variants.ts',
  'theme',
  'workflows',
  'services',
  'api',
  'navigation',
  'state',
  'i18n',
  'events.ts',
  'replaceable.ts',
  'platform',
  'domain',
];
/**
 * The services. A service can't import from those above it. Instead it dispatches an action, emits an event, or gets what
 * it needs as a parameter.
 */
const SERVICES = [
  'app',
  'login',
  'checkout',
  'orders',
  'payments',
  'loyalty',
  'stores.ts',
  'basket',
  'favourites',
  'reviews',
  'home.ts',
  'contentPages.ts',
  'analytics',
  'appointments',
  'addresses',
  'product.ts',
  'brands.ts',
  'search.ts',
  'contact.ts',
  'socialNetworks.ts',
  'errorNavigation.ts',
  'links.ts',
  'pageLinks.ts',
  'callNumber.ts',
  'account.ts',
  'showFailure.ts',
  'newVersion.ts',
  'paymentLabel.ts',
  'money.ts',
  'dates.ts',
];

function zonesOf(folder, kind, order) {
  const isListed = (name) => order.includes(name) || /\.(test|d)\./.test(name);
  const missing = readdirSync(folder).filter((name) => !isListed(name));
  if (missing.length) throw new Error(`The table of the ${kind}s lacks ${missing.join(', ')}`);
  return order.slice(1).map((name, above) => ({
    target: `${folder}/${name}`,
    from: order.slice(0, above + 1).map((upper) => `${folder}/${upper}`),
    message: `The ${kind} ${name} imports only from the ${kind}s below it.`,
  }));
}

/** Built-ins that the oldest browsers lack: Safari 15.6 and Chrome 109. */
const TOO_NEW = [
  ...['toReversed', 'toSorted', 'toSpliced', 'fromAsync', 'groupBy', 'getOrInsert', 'toBase64', 'toHex'],
  ...['union', 'intersection', 'difference', 'isSubsetOf', 'isSupersetOf', 'isDisjointFrom', 'toArray'],
  ...['withResolvers', 'canParse', 'isWellFormed', 'toWellFormed', 'requestSubmit'],
  ...['AbortSignal.timeout', 'AbortSignal.any', 'URL.parse', 'Promise.try', 'RegExp.escape'],
];

/** The folders of screens in the library and in the brand app, by feature. */
const SCREENS = ['./library/src/screens', './src/screens'];
const features = SCREENS.flatMap((folder) => readdirSync(folder).map((feature) => ({ folder, feature })));

const zones = [
  { target: './library', from: './src', message: 'The library never imports the brand app.' },
  { target: ['./library', './src'], from: './sandbox', message: 'The app never imports the sandbox.' },
  ...zonesOf('./library/src', 'layer', LAYERS),
  ...zonesOf('./library/src/services', 'service', SERVICES),
  ...features.flatMap(({ folder, feature }) =>
    SCREENS.map((from) => ({
      target: `${folder}/${feature}`,
      from,
      except: [`./${feature}`],
      message: 'Components that two features use belong in the folder components.',
    })),
  ),
];

export default [
  { ignores: ['dist', 'android', 'ios', 'node_modules', '.expo'] },
  ...expo,
  {
    files: ['**/*.{ts,tsx}'],
    languageOptions: { parserOptions: { projectService: true } },
    rules: {
      // The library has empty interfaces that the brand app extends, such as the one for the keys of its dictionary.
      '@typescript-eslint/no-empty-object-type': ['error', { allowInterfaces: 'always' }],
      '@typescript-eslint/no-explicit-any': 'error',
      '@typescript-eslint/no-floating-promises': 'error',
      '@typescript-eslint/no-misused-promises': ['error', { checksVoidReturn: { attributes: false } }],
      'import/no-cycle': ['error', { ignoreExternal: true }],
      'import/no-restricted-paths': ['error', { zones }],
    },
  },
  { files: ['**/*.test.*'], rules: { 'import/no-restricted-paths': 'off' } },
  {
    files: ['e2e/**', '**/*.spec.ts'],
    // Playwright requires an object pattern as the first parameter of each fixture, even if it is empty.
    rules: { 'no-empty-pattern': ['error', { allowObjectPatternsAsParameters: true }] },
  },
  {
    files: ['src/**/*.{ts,tsx}', 'library/src/**/*.{ts,tsx}'],
    ignores: ['library/src/platform/**'],
    rules: {
      'no-restricted-imports': [
        'error',
        {
          patterns: [
            {
              group: [
                'expo',
                'expo-*',
                '!expo-image',
                '!expo-linear-gradient',
                '@react-native-*/*',
                'react-native-webview',
              ],
              message: 'Native modules are reached through the platform layer.',
            },
            {
              regex: '/platform/backButton$',
              importNames: ['onBackButton'],
              message: 'Use useBackButton: it leaves the button to the page in front.',
            },
          ],
          paths: [
            {
              name: 'react-native',
              importNames: ['Text', 'TextInput'],
              allowTypeImports: true,
              message:
                'Import it from theme/text: those texts keep their colour when Android is in dark mode.',
            },
            {
              name: 'react-native',
              importNames: [
                'Alert',
                'Linking',
                'AppState',
                'BackHandler',
                'I18nManager',
                'Vibration',
                'Dimensions',
                'Image',
                'Pressable',
              ],
              message: 'Import it from the platform layer: that version also works in browsers.',
            },
          ],
        },
      ],
      'no-restricted-syntax': [
        'error',
        {
          selector:
            'Property[key.name=/^(left|right|(margin|padding)(Left|Right)|border(Left|Right).*|border(Top|Bottom)(Left|Right)Radius)$/]',
          message: 'Use start and end instead of left and right: the layout follows the reading direction.',
        },
        {
          selector: 'Property[key.name="textAlign"][value.value=/left|right/]',
          message:
            'Text follows the reading direction. To align it at the other side, use alignEnd of the platform layer.',
        },
        {
          selector:
            'CallExpression[callee.property.name="catch"] > ArrowFunctionExpression[params.length=0][body.type!="BlockStatement"]',
          message: 'This hides errors in the code. Use orElse or reportFault, which report them.',
        },
        {
          selector: 'Literal[regex.pattern=/[(][?]<[=!]/]',
          message: 'The app would not start in Safari before version 16.4, which has no lookbehind.',
        },
      ],
    },
  },
  {
    files: ['src/**/*.{ts,tsx}', 'library/src/**/*.{ts,tsx}'],
    ignores: ['**/*.test.*'],
    rules: {
      'no-restricted-globals': [
        'error',
        { name: 'OffscreenCanvas', message: 'Safari before 16.4 lacks it.' },
      ],
      'no-restricted-properties': [
        'error',
        ...TOO_NEW.map((name) => {
          const [property, object] = name.split('.').reverse();
          return { object, property, message: 'The oldest browsers lack it: see TOO_NEW.' };
        }),
      ],
    },
  },
  {
    files: ['src/**/*.{ts,tsx}', 'library/src/**/*.{ts,tsx}'],
    ignores: ['**/*.web.*', '**/*.test.*', 'src/gallery/**'], // these run only in browsers and Node
    plugins: { phone: { rules: { missingBuiltIns } } },
    rules: { 'phone/missingBuiltIns': 'error' },
  },
  {
    files: ['src/**/*.{ts,tsx}', 'library/src/{components,screens}/**/*.{ts,tsx}'],
    plugins: { state: { rules: { stateWhileRendering } } },
    rules: { 'state/stateWhileRendering': 'error' },
  },
  {
    files: ['library/src/domain/**'],
    ignores: ['**/*.test.*'],
    rules: {
      'no-restricted-imports': [
        'error',
        {
          patterns: [
            {
              regex: '^(react|expo)',
              message: 'The modules in domain run without React and without a phone.',
            },
          ],
        },
      ],
    },
  },
];
