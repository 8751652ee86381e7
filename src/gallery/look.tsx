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
import { Fragment, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { say, type Shelf } from './shelf';

const isText = (entry: [string, unknown]): entry is [string, string] => typeof entry[1] === 'string';

/** One example for each entry of a table. */
const eachOf = (table: object, draw: (value: string, name: string) => ReactNode) =>
  Object.entries(table)
    .filter(isText)
    .map(([name, value]) => <Fragment key={name}>{draw(value, name)}</Fragment>);

const families = (table: object) =>
  eachOf(table, (fontFamily, name) => <BodyText_14 style={{ fontFamily }}>{name}</BodyText_14>);

function Palette({ colours }: { colours: object }) {
  const names: string[] = [];
  for (const name in colours) names.push(name); // also those that it has from another palette
  const table = Object.fromEntries(names.map((name) => [name, colours[name as keyof typeof colours]]));
  return (
    <View style={styles.palette}>
      {eachOf(table, (backgroundColor, name) => (
        <View role="img" aria-label={name} style={[styles.colour, { backgroundColor }]} />
      ))}
    </View>
  );
}

/** What the styles of all components are made of. */
export const look: Shelf = {
  fonts: () => ({
    fonts: families(fonts),
    fontsOrvi: families(fontsOrvi),
    fontsBv: families(fontsBv),
    fontsZr: families(fontsZr),
    brsdfonts: families(brsdfonts),
    fontsWeight: eachOf(fontsWeight, (weight, name) => (
      <BodyText_14 style={{ fontFamily: 'sans-serif', fontWeight: weight as 'bold' }}>{name}</BodyText_14>
    )),
  }),
  texts: () => ({
    sizes: (
      <>
        <BodyText_33>BodyText_33</BodyText_33>
        <BodyText_33B>BodyText_33B</BodyText_33B>
        <BodyText_8B>BodyText_8B</BodyText_8B>
        <HeadingLarge>HeadingLarge</HeadingLarge>
        <HeadingMedium>HeadingMedium</HeadingMedium>
        <Touch_13B role="button" onPress={say('Pressed')}>
          Touch_13B
        </Touch_13B>
      </>
    ),
  }),
  columns: () => ({
    all: (
      <Container>
        <Col_100>
          <BodyText_14>Col_100</BodyText_14>
        </Col_100>
        <Row>
          <Col_50>
            <BodyText_14>Col_50</BodyText_14>
          </Col_50>
          <Col_50_Left>
            <BodyText_14>Col_50_Left</BodyText_14>
          </Col_50_Left>
        </Row>
        <Row>
          <Col_50_Left>
            <BodyText_14>Col_50_Left</BodyText_14>
          </Col_50_Left>
          <Col_50_Right>
            <BodyText_14>Col_50_Right</BodyText_14>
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
