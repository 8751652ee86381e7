/** The host in a setting such as "are=https://www.shop.ae|shop_ae". */
function hostOf(shop) {
  const [, address] = /^[a-z]{3}=(.+)\|.+$/.exec(shop) ?? [];
  if (!address) throw new Error(`EXPO_PUBLIC_SHOP names no market, address and code in "${shop}"`);
  return new URL(address).hostname;
}

/**
 * Adds the links that the phone opens in the app: those to the web shops, and those by which the sign-in pages of
 * Facebook and Google lead back.
 */
module.exports = ({ config }) => {
  const shops = process.env.EXPO_PUBLIC_SHOP?.split(',').filter(Boolean) ?? [];
  const hosts = [...new Set(shops.map(hostOf))];
  const backs = [process.env.EXPO_PUBLIC_FACEBOOK_BACK, process.env.EXPO_PUBLIC_GOOGLE_BACK].filter(Boolean);

  config.scheme = [config.scheme, ...backs.map((address) => new URL(address).protocol.slice(0, -1))];
  config.ios.associatedDomains = hosts.map((host) => `applinks:${host}`);
  for (const host of hosts) {
    const data = [{ scheme: 'https', host }];
    const category = ['BROWSABLE', 'DEFAULT'];
    config.android.intentFilters.push({ action: 'VIEW', autoVerify: true, data, category });
  }
  return config;
};
