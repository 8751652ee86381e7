const { withEntitlementsPlist } = require('expo/config-plugins');

/** An iPhone lets the app pay only merchants that its entitlements name. These are fixed when the app is built. */
module.exports = (app) =>
  withEntitlementsPlist(app, (config) => {
    const merchant = process.env.EXPO_PUBLIC_APPLE_MERCHANT ?? `merchant.${app.ios.bundleIdentifier}`;
    config.modResults['com.apple.developer.in-app-payments'] = [merchant];
    return config;
  });
