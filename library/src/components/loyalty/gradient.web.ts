import type { ViewStyle } from 'react-native';

export const gradient = (image: string) => ({ backgroundImage: image }) as ViewStyle;
