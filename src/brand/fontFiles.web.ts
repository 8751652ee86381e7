// Fixed URLs, so that the HTML page can preload the fonts before the scripts have loaded.
export const fontFiles = {
  latinLight: '/fonts/latin-light.woff2',
  latinRegular: '/fonts/latin-regular.woff2',
  latinBold: '/fonts/latin-bold.woff2',
  arabicRegular: '/fonts/arabic-regular.woff2',
  arabicBold: '/fonts/arabic-bold.woff2',
};
