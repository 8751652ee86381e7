import { StyleSheet, type TextProps } from 'react-native';
import { renderToStaticMarkup } from 'react-dom/server';
import { afterEach, expect, test, vi } from 'vitest';

// Each text renders as the name of its font family.
vi.mock('react-native', async (original) => ({
  ...(await original<object>()),
  Text: ({ style }: TextProps) => `${StyleSheet.flatten(style).fontFamily} `,
}));
vi.mock('react-native-safe-area-context', () => ({}));

afterEach(() => {
  vi.resetModules();
  vi.unstubAllGlobals();
});

test.each([
  ['ios', 'en', 'MirelSharp-Regular MirelSharp-Bold MirelSharp-Bold GESSTextMedium-Medium '],
  ['android', 'en', 'MirelSharp-Regular MirelSharp-Bold MirelSharp-Bold GESSTextMedium-Medium '],
  ['ios', 'ar', 'DroidArabicKufi DroidArabicKufi-Bold GESSTextBold-Bold DroidArabicKufi '],
  ['android', 'ar', 'DroidKufi-Regular DroidKufi-Bold GESSTextBold-Bold DroidKufi-Regular '],
  [
    'ios&brand=none',
    'ar',
    'GESSTextMedium-Medium GESSTextBold-Bold GESSTextBold-Bold GESSTextMedium-Medium ',
  ],
])(
  'on %s in %s, texts that are regular, bold by setting, always bold, or Arabic have the fonts %s',
  async (phone, language, families) => {
    const location = { search: `?phone=${phone}` };
    vi.stubGlobal('__DEV__', true);
    vi.stubGlobal('location', location);
    vi.stubGlobal('window', { location });
    vi.stubGlobal('localStorage', { getItem: () => language });
    await import('./fonts');
    const { BodyText_14, BodyText_14B, BoldTextContext } = await import('brisalde/theme/text');

    const drawn = renderToStaticMarkup(
      <>
        <BodyText_14 />
        <BoldTextContext value>
          <BodyText_14 />
        </BoldTextContext>
        <BodyText_14B />
        <BodyText_14>العربية</BodyText_14>
      </>,
    );
    expect(drawn).toBe(families);
  },
);
