import expo from 'eslint-config-expo/flat.js';

const room = (target, from, message) => ({ target, from, message });

export default [
  { ignores: ['dist', 'android', 'ios', 'node_modules', '.expo'] },
  ...expo,
  {
    files: ['**/*.{ts,tsx}'],
    languageOptions: { parserOptions: { projectService: true } },
    rules: {
      '@typescript-eslint/no-explicit-any': 'error',
      '@typescript-eslint/no-floating-promises': 'error',
      '@typescript-eslint/no-misused-promises': ['error', { checksVoidReturn: { attributes: false } }],
      'import/no-cycle': ['error', { ignoreExternal: true }],
      'import/no-restricted-paths': [
        'error',
        {
          zones: [
            room('./library', './src', 'The library never imports the brand app.'),
            room('./library/src/domain', './library/src/!(domain)/**', 'The rules import only themselves.'),
            room(
              './library/src/platform',
              './library/src/!(platform)/**',
              'The platform layer is the lowest.',
            ),
            room(
              './library/src/{services,state}',
              './library/src/{screens,components,workflows/!(engine).ts}/**',
              'Services and state know no screen and no workflow.',
            ),
          ],
        },
      ],
    },
  },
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
