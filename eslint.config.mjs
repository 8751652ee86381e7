import expo from 'eslint-config-expo/flat.js';

/** The rooms of the library, from the top floor down: each knows those below it. */
const FLOORS = ['screens', 'components', 'workflows', 'services', 'api', 'state', 'platform'];
const inLibrary = (room) => `./library/src/${room}`;

const zones = [
  { target: './library', from: './src', message: 'The library never imports the brand app.' },
  {
    target: inLibrary('domain'),
    from: [inLibrary('!(domain)/**')],
    message: 'The rules import only themselves.',
  },
  {
    target: inLibrary('platform'),
    from: [inLibrary('!(platform|domain)/**')],
    message: 'The platform layer is the lowest.',
  },
  ...FLOORS.slice(1).map((floor, above) => ({
    target: inLibrary(floor),
    from: FLOORS.slice(0, above + 1).map(inLibrary),
    message: `What stands in ${floor} knows only the rooms below it.`,
  })),
];

export default [
  { ignores: ['dist', 'android', 'ios', 'node_modules', '.expo'] },
  ...expo,
  {
    files: ['**/*.{ts,tsx}'],
    languageOptions: { parserOptions: { projectService: true } },
    rules: {
      // The brand's dictionary declares its keys in an interface of the library.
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
    files: ['e2e/**'],
    // The test runner wants to see that a fixture needs no other.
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
          ],
          paths: [
            'Alert',
            'Linking',
            'AppState',
            'BackHandler',
            'I18nManager',
            'Vibration',
            'Dimensions',
            'Image',
            'Pressable',
          ].map((name) => ({
            name: 'react-native',
            importNames: [name],
            message: 'It has a twin in the platform layer that works in a browser too.',
          })),
        },
      ],
      'no-restricted-syntax': [
        'error',
        {
          selector:
            'Property[key.name=/^(left|right|(margin|padding)(Left|Right)|border(Left|Right).*|border(Top|Bottom)(Left|Right)Radius)$/]',
          message: 'Layout follows the reading direction: start and end.',
        },
        {
          selector: 'Property[key.name="textAlign"][value.value=/left|right/]',
          message: 'Text starts where the language does; alignEnd of the platform layer is the other end.',
        },
      ],
    },
  },
];
