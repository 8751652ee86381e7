import { t } from 'brisalde/i18n';
import { fonts } from 'brisalde/theme/fonts';
import { fontsOrvi } from 'brisalde/theme/fontsOrvi';
import { fontsZr } from 'brisalde/theme/fontsZr';
import { brsdfonts, fontsBv, fontsWeight } from 'brisalde/theme/otherFonts';
import { darkThemeCompact } from 'brisalde/theme/otherPalettes';
import {
  BodyText_33,
  BodyText_33B,
  BodyText_8B,
  Col_100,
  Col_50,
  Col_50_Left,
  Col_50_Right,
  Container,
  HeadingLarge,
  HeadingMedium,
  Row,
  Touch_13B,
} from 'brisalde/theme/otherTexts';
import { darkTheme, lightTheme, lightThemeCompact } from 'brisalde/theme/palettes';
import { BodyText_14 } from 'brisalde/theme/text';
import type { ReactNode } from 'react';
import { StyleSheet, View, type TextStyle } from 'react-native';
import { toastCallbackOf, type Shelf } from './shelf';

const sample = () => t('help');

/** The same text in each of these styles, by their names. */
const eachOf = (table: object, styleOf: (value: string) => TextStyle): Record<string, ReactNode> =>
  Object.fromEntries(
    Object.entries(table)
      .filter(([, value]) => typeof value === 'string')
      .map(([name, value]) => [
        name,
        <BodyText_14 key={name} style={styleOf(value)}>
          {sample()}
        </BodyText_14>,
      ]),
  );

const families = (table: object) => () => eachOf(table, (fontFamily) => ({ fontFamily }));

function Palette({ colours }: { colours: object }) {
  const names: string[] = [];
  for (const name in colours) names.push(name); // for…in, because one palette inherits colours from another
  return (
    <View style={styles.palette}>
      {names.map((name) => {
        const backgroundColor: unknown = colours[name as keyof typeof colours];
        return (
          typeof backgroundColor === 'string' && (
            <View key={name} role="img" aria-label={name} style={[styles.colour, { backgroundColor }]} />
          )
        );
      })}
    </View>
  );
}

/** The fonts, text components, columns and colours that all components share. */
export const look: Shelf = {
  fonts: families(fonts),
  fontsOrvi: families(fontsOrvi),
  fontsBv: families(fontsBv),
  fontsZr: families(fontsZr),
  brsdfonts: families(brsdfonts),
  fontsWeight: () =>
    eachOf(fontsWeight, (weight) => ({
      fontFamily: 'sans-serif',
      fontWeight: weight as TextStyle['fontWeight'],
    })),
  texts: () => ({
    BodyText_33: <BodyText_33>{sample()}</BodyText_33>,
    BodyText_33B: <BodyText_33B>{sample()}</BodyText_33B>,
    BodyText_8B: <BodyText_8B>{sample()}</BodyText_8B>,
    HeadingLarge: <HeadingLarge>{sample()}</HeadingLarge>,
    HeadingMedium: <HeadingMedium>{sample()}</HeadingMedium>,
    Touch_13B: (
      <Touch_13B role="button" onPress={() => toastCallbackOf('Pressed')()}>
        {sample()}
      </Touch_13B>
    ),
  }),
  columns: () => ({
    'whole, halves, halves at the edges': (
      <Container>
        <Col_100>
          <BodyText_14>{sample()}</BodyText_14>
        </Col_100>
        <Row>
          <Col_50>
            <BodyText_14>{sample()}</BodyText_14>
          </Col_50>
          <Col_50>
            <BodyText_14>{sample()}</BodyText_14>
          </Col_50>
        </Row>
        <Row>
          <Col_50_Left>
            <BodyText_14>{sample()}</BodyText_14>
          </Col_50_Left>
          <Col_50_Right>
            <BodyText_14>{sample()}</BodyText_14>
          </Col_50_Right>
        </Row>
      </Container>
    ),
  }),
  palettes: () => ({
    lightTheme: <Palette colours={lightTheme} />,
    lightThemeCompact: <Palette colours={lightThemeCompact} />,
    darkTheme: <Palette colours={darkTheme} />,
    darkThemeCompact: <Palette colours={darkThemeCompact} />,
  }),
};

const styles = StyleSheet.create({
  palette: { flexDirection: 'row', flexWrap: 'wrap' },
  colour: { width: 16, height: 16 },
});
