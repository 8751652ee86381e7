const { withDangerousMod } = require('expo/config-plugins');
const { writeFileSync } = require('node:fs');
const { join } = require('node:path');

const ALIAS = `<resources>
  <drawable name="ic_mirel_logo">@drawable/notification_icon</drawable>
</resources>
`;

/**
 * The service that sends push messages names their icon `ic_mirel_logo`. expo-notifications stores the picture under
 * another name, so this adds an alias.
 */
module.exports = (app) =>
  withDangerousMod(app, [
    'android',
    (config) => {
      writeFileSync(
        join(config.modRequest.platformProjectRoot, 'app/src/main/res/values/drawables.xml'),
        ALIAS,
      );
      return config;
    },
  ]);
