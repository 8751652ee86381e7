const { createHash } = require('node:crypto');

/** The icons of the first screen, as the code names them. */
const ICONS = /\/assets\/[\w/-]+\/images\/(bottomnavigation|search)\/[\w/.-]+\.png/g;

/**
 * Makes the page request the texts of the chosen language and the icons of the first screen at the same time as the main
 * script. Otherwise they are requested only after the main script has run: the first screen waits for its texts, and
 * appears without its icons.
 *
 * Measured with Expo SDK 58 and a latency of 120 ms: the first text comes 130 ms earlier, the home page 30 ms. With the
 * processor slowed four times there is no difference.
 */
exports.preload = function preload({ artifacts }) {
  if (!artifacts) return;
  const fileOf = (name) => artifacts.find(({ filename }) => filename.includes(`/${name}-`));
  const icons = fileOf('index').source.match(ICONS);
  const source = `{
    const preload = (link) =>
      document.head.append(Object.assign(document.createElement('link'), { rel: 'preload' }, link));
    const isArabic = localStorage.getItem('language') === 'ar';
    preload({ as: 'script', href: isArabic ? '/${fileOf('ar').filename}' : '/${fileOf('en').filename}' });
    // Otherwise the app begins with the choice of a market or the introduction.
    const showsTabs = localStorage.getItem('currencykey') !== null && localStorage.getItem('firstTime') !== 'true';
    const density = Math.min(Math.ceil(devicePixelRatio), 3);
    for (const icon of showsTabs ? ${JSON.stringify([...new Set(icons)])} : []) {
      const href = density > 1 ? icon.replace('.png', '@' + density + 'x.png') : icon;
      preload({ as: 'image', crossOrigin: '', fetchPriority: 'low', href }); // The same options as for images of masks.
    }
  }`;
  // The page loads this script at the same time as the main script, and runs it first.
  const filename = `_expo/static/js/web/preload-${createHash('md5').update(source).digest('hex')}.js`;
  artifacts.unshift({ ...fileOf('__expo-metro-runtime'), filename, source });
};
