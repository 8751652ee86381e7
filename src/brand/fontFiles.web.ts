// Their addresses are fixed, so that the page can ask for them before the code has come.
export const fontFiles = {
  latinLight: '/fonts/latin-light.woff2',
  latinRegular: '/fonts/latin-regular.woff2',
  latinBold: '/fonts/latin-bold.woff2',
  arabicRegular: '/fonts/arabic-regular.woff2',
  arabicBold: '/fonts/arabic-bold.woff2',
};
