import { test } from '@playwright/test';
import { createRequire } from 'node:module';

const { changedSource } = createRequire(__filename)('./metro/sources') as {
  changedSource(platform: string): string | undefined;
};

const exports = { web: 'web', android: 'all --no-bytecode', ios: 'all --no-bytecode' };

/** Why the bundle in `dist` can't be tested. */
function faultOf(platform: string) {
  try {
    const file = changedSource(platform);
    return file && `${file} has changed since dist was built`;
  } catch {
    return platform === 'web'
      ? 'dist holds no build with the gallery'
      : `dist holds no build for ${platform}`;
  }
}

for (const [platform, options] of Object.entries(exports)) {
  test(`dist is up to date for ${platform}`, () => {
    const fault = faultOf(platform);
    if (fault) throw new Error(`${fault}. Run EXPO_PUBLIC_GALLERY=1 npx expo export --platform ${options}`);
  });
}
