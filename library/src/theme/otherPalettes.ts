import { darkTheme, paletteOver } from './palettes';

/** `lightThemeCompact` in dark mode. Mirel's app doesn't load it. */
export const darkThemeCompact = paletteOver(darkTheme, { linkText: '#4e8abe', star_color: '#ffcc00' });
