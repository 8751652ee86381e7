import { test } from '@playwright/test';
import { faultOfBuild } from './metro/sources';

const commands = { web: 'npm run bundles web', android: 'npm run bundles', ios: 'npm run bundles' };

for (const [platform, command] of Object.entries(commands)) {
  test(`the build for ${platform} is up to date, and was made without settings`, () => {
    const fault = faultOfBuild(platform);
    if (fault) throw new Error(`${fault}. Run ${command}`);
  });
}
