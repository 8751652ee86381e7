import { fileURLToPath } from 'node:url';
import { defineConfig } from 'vitest/config';

const from = (path: string) => fileURLToPath(new URL(path, import.meta.url));

// Modules run as in a browser: with the same platform files and react-native-web.
export default defineConfig({
  resolve: {
    alias: [
      { find: /^brisalde\/(.*)$/, replacement: `${from('./library/src')}/$1` },
      { find: /^react-native$/, replacement: 'react-native-web' },
    ],
    extensions: ['.web.ts', '.web.tsx', '.web.js', '.ts', '.tsx', '.mjs', '.js', '.json'],
  },
  test: {
    include: ['{src,library,sandbox,scripts}/**/*.test.{ts,tsx}'],
    environment: 'node',
    setupFiles: 'scripts/testSetup.ts',
    restoreMocks: true,
    testTimeout: 20_000,
    expect: { poll: { timeout: 10_000 } },
    unstubGlobals: true,
  },
});
