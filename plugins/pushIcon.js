const { withDangerousMod } = require('expo/config-plugins');
const { writeFileSync } = require('node:fs');
const { join } = require('node:path');

const ALIAS = `<resources>
  <drawable name="ic_mirel_logo">@drawable/notification_icon</drawable>
</resources>
`;

/** The service that sends push messages names their icon. expo-notifications gives the picture another name. */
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
