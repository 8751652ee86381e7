export const fontFiles = {
  latinLight: require('../../assets/fonts/latin-light.ttf'),
  latinRegular: require('../../assets/fonts/latin-regular.ttf'),
  latinBold: require('../../assets/fonts/latin-bold.ttf'),
  arabicRegular: require('../../assets/fonts/arabic-regular.ttf'),
  arabicBold: require('../../assets/fonts/arabic-bold.ttf'),
};
