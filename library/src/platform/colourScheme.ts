import { useColorScheme } from 'react-native';

export const useDarkScheme = () => useColorScheme() === 'dark';
