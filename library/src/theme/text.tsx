import {
  Children,
  createContext,
  use,
  type ComponentProps,
  type ComponentPropsWithRef,
  type ReactNode,
} from 'react';
// eslint-disable-next-line no-restricted-imports
import { StyleSheet, Text, TextInput, View, type TextStyle } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { capitaliseWords, withSignsInPlace } from '../domain/texts';
import { t } from '../i18n';
import { AboveKeyboard } from '../platform/AboveKeyboard';
import { IS_IOS } from '../platform/device';
import { alignInputStart, alignStart, isRTL, numberKeyboard } from '../platform/direction';
import { FittedText } from '../platform/FittedText';
import { MAX_FONT_SCALE } from '../platform/phoneSize';
import { TextAncestorContext } from '../platform/textAncestor';
import { translatable } from '../platform/translatable';
import { fontResize, fonts, fontsArabic, sharedFonts } from './fonts';
import { lightTheme } from './palettes';

/** A part of a text: it looks like the text around it, except for its own style. */
export const TextPart = Text;

/** The phone's bold-text setting, provided by the root view. */
export const BoldTextContext = createContext(false);

/** `isBold` makes a text bold independently of the phone's setting. */
type Weighted<Props> = Props & { isBold?: boolean };

function facesAt(size: number | undefined, textAlign: TextStyle['textAlign']) {
  // Without a colour Android takes that of the system's theme: white in dark mode.
  const look = { fontSize: size && fontResize(size), textAlign, color: lightTheme.black };
  return StyleSheet.create({
    regular: { ...look, fontFamily: fonts.MirelSharpRegular },
    bold: { ...look, fontFamily: fonts.MirelSharpBold },
    alwaysBold: { ...look, fontFamily: sharedFonts.MirelSharpBold },
  });
}

const arabic = StyleSheet.create({
  regular: { fontFamily: fontsArabic.MirelSharpRegular },
  bold: { fontFamily: fontsArabic.MirelSharpBold },
});
const ARABIC_LETTER = /[\u0600-\u06ff]/;

/**
 * The Arabic font for a text with Arabic letters in the English app. The fonts of the English app lack these letters, so the
 * phone would use its default font.
 */
const arabicFontFor = (words: unknown, weight: keyof typeof arabic) =>
  !isRTL && ARABIC_LETTER.test(String(words)) && arabic[weight];

/** With this style an iPhone would write "Spf" for "SPF". There `written` changes the words themselves. */
const capitals = !IS_IOS && StyleSheet.create({ words: { textTransform: 'capitalize' } }).words;

/** Phones align a text like its first part, so a part has no alignment of its own. */
const { part } = StyleSheet.create({ part: { textAlign: undefined } });

const change = (words: ReactNode, by: (words: string) => string) =>
  Children.map(words, (part) => (typeof part === 'string' ? by(part) : part));

function written(words: ReactNode, isCapitalised?: boolean) {
  const cased = isCapitalised && IS_IOS ? change(words, capitaliseWords) : words;
  const inPlace = ARABIC_LETTER.test(String(cased)) ? change(cased, withSignsInPlace) : cased;
  return translatable(inPlace);
}

interface WordsProps extends ComponentProps<typeof Text> {
  /** Begins each word with a capital letter. */
  isCapitalised?: boolean;
}

interface TextProps extends Weighted<WordsProps> {
  /** Stays on one line and shrinks to fit. */
  isFitted?: boolean;
}

/** What all texts have in common. `face` is the font of this weight. */
function useTextProps(
  { isCapitalised, style, children, ...rest }: WordsProps,
  face: TextStyle,
  weight: keyof typeof arabic,
) {
  return {
    maxFontSizeMultiplier: MAX_FONT_SCALE,
    ...rest,
    style: [
      face,
      use(TextAncestorContext) && part,
      arabicFontFor(children, weight),
      isCapitalised && capitals,
      style,
    ],
    children: written(children, isCapitalised),
  };
}

export function text(size?: number) {
  const faces = facesAt(size, alignStart);
  return function BodyText({ isBold, isFitted, ...words }: TextProps) {
    const weight = use(BoldTextContext) || isBold ? 'bold' : 'regular';
    const Drawn = isFitted ? FittedText : Text;
    return <Drawn {...useTextProps(words, faces[weight], weight)} />;
  };
}

/** Always bold, in the font that all brand apps share. */
export function boldText(size?: number) {
  const { alwaysBold } = facesAt(size, alignStart);
  return function BodyTextBold(words: WordsProps) {
    return <Text {...useTextProps(words, alwaysBold, 'bold')} />;
  };
}

/** A field takes its direction from its text. Without `empty`, an Arabic placeholder would be set from left to right. */
const { field, empty, digits } = StyleSheet.create({
  field: { padding: 0 }, // Without a padding Android takes that of its theme, which cuts texts in small fields.
  empty: { writingDirection: isRTL ? 'rtl' : 'ltr' },
  digits: { writingDirection: 'ltr' },
});

function input(size: number) {
  const faces = facesAt(size, alignInputStart);
  return function InputText({ isBold, style, ...rest }: Weighted<ComponentPropsWithRef<typeof TextInput>>) {
    const weight = use(BoldTextContext) || isBold ? 'bold' : 'regular';
    const isNumber = rest.keyboardType === 'number-pad';
    return (
      <TextInput
        maxFontSizeMultiplier={MAX_FONT_SCALE}
        placeholderTextColor={lightTheme.light_gray}
        // iPhones have no return key on the number pad: this button takes its place. For "next" the phone has its own word.
        inputAccessoryViewButtonLabel={rest.returnKeyType === 'next' ? undefined : t('done')}
        {...rest}
        // On Android `numberKeyboard` is for telephone numbers: it would make the digits of a secret number visible.
        {...(isNumber && !rest.secureTextEntry && { keyboardType: numberKeyboard })}
        style={[
          field,
          faces[weight],
          arabicFontFor(rest.value, weight),
          rest.value ? isNumber && digits : empty,
          style,
        ]}
      />
    );
  };
}

export const BodyText_24 = text(24);
export const BodyText_24B = boldText(24);
export const BodyText_20 = text(20);
export const BodyText_20B = boldText(20);
export const BodyText_19 = text(19);
export const BodyText_18 = text(18);
export const BodyText_18B = boldText(18);
export const BodyText_17 = text(17);
export const BodyText_17B = boldText(17);
export const BodyText_16 = text(16);
export const BodyText_16B = boldText(16);
export const BodyText_15 = text(15);
export const BodyText_15B = boldText(15);
export const BodyText_14 = text(14);
export const BodyText_14B = boldText(14);
export const BodyText_13 = text(13);
export const BodyText_13B = boldText(13);
export const BodyText_12 = text(12);
export const BodyText_12B = boldText(12);
export const BodyText_11 = text(11);
export const BodyText_11B = boldText(11);
export const BodyText_10 = text(10);
export const BodyText_10B = boldText(10);
export const BodyText_9 = text(9);
export const BodyText_9B = boldText(9);
export const BodyText_8 = text(8);
export const InputText_14 = input(14);
export const InputText_16 = input(16);

const { screen, content } = StyleSheet.create({
  screen: { flex: 1, backgroundColor: lightTheme.app_background },
  content: { flex: 1 },
});

interface WrapperProps
  extends ComponentProps<typeof View>, Pick<ComponentProps<typeof SafeAreaView>, 'edges'> {
  /** The background of the whole screen. */
  colour?: string;
}

/**
 * The outer view of a screen. Neither the phone's bars nor the keyboard cover its content, not even views with an absolute
 * position.
 */
export function Wrapper({ edges, colour, style, ...rest }: WrapperProps) {
  return (
    <SafeAreaView edges={edges} style={[screen, colour && { backgroundColor: colour }]}>
      <AboveKeyboard {...rest} style={[content, style]} />
    </SafeAreaView>
  );
}

/** Like `Wrapper`, but without the safe area: for views around all screens. */
export function AppWrapperView({ style, ...rest }: ComponentProps<typeof View>) {
  return <View {...rest} style={[screen, style]} />;
}
