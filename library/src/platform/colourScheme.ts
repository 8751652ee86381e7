import { Appearance, useColorScheme } from 'react-native';

export const isDarkScheme = () => Appearance.getColorScheme() === 'dark';
export const useDarkScheme = () => useColorScheme() === 'dark';
