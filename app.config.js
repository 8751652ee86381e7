const addressesIn = (...settings) => settings.filter(Boolean).map((address) => new URL(address));

/** Adds the links that phones hand to the app: those of the web shop, and those by which the pages for sign-in lead back. */
module.exports = ({ config }) => {
  const shops = addressesIn(...(process.env.EXPO_PUBLIC_SHOP ?? '').split(','));
  const backs = addressesIn(process.env.EXPO_PUBLIC_FACEBOOK_BACK, process.env.EXPO_PUBLIC_GOOGLE_BACK);

  config.scheme = [config.scheme, ...backs.map(({ protocol }) => protocol.slice(0, -1))];
  config.ios.associatedDomains = shops.map(({ hostname }) => `applinks:${hostname}`);
  for (const { hostname: host } of shops) {
    const data = [{ scheme: 'https', host }];
    const category = ['BROWSABLE', 'DEFAULT'];
    config.android.intentFilters.push({ action: 'VIEW', autoVerify: true, data, category });
  }
  return config;
};
